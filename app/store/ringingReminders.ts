import { computed } from 'mobx';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { countTimes, remindersByPlan } from '@/domain/reminders/reminderRows';
import GlobalStore from './GlobalStore';

/** The reminders of all plans that aren't switched off, as the page of reminders lists them. */
const ringing = computed(() =>
  remindersByPlan(GlobalStore.responseArray, GlobalStore.responses.planlist).filter(({ isOn }) => isOn),
);

export const countRinging = (): number => countTimes(ringing.get());

export const rings = (kind: TrackerKind): boolean =>
  ringing.get().some(({ rows }) => rows.some((row) => row.kind === kind));
