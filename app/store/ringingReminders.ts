import { computed } from 'mobx';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { countTimes, remindersByPlan } from '@/domain/reminders/reminderRows';
import GlobalStore from './GlobalStore';

const byPlan = computed(() => remindersByPlan(GlobalStore.responseArray, GlobalStore.responses.planlist));

/** The reminders of the plans whose reminders are on. */
const ringing = computed(() => byPlan.get().filter(({ isOn }) => isOn));

/** True if there are reminders, but all plans have them switched off. */
export const areAllRemindersOff = (): boolean => byPlan.get().length > 0 && ringing.get().length === 0;

/** Returns the number of reminder times in plans whose reminders are on. */
export const countActiveReminders = (): number => countTimes(ringing.get());

/** True if a plan whose reminders are on has a reminder of this kind. */
export const hasActiveReminder = (kind: TrackerKind): boolean =>
  ringing.get().some(({ rows }) => rows.some((row) => row.kind === kind));
