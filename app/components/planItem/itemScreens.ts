import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import type { Route } from '@/domain/basics/route';
import { planName, type PlanListEntry } from '@/domain/plans/planList';
import type { Id } from '@/domain/records/records';
import type { ReminderRow } from '@/domain/reminders/reminderRows';
import { trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';

/** Where an item of each kind is made, and where its reminders are changed. */
export const itemScreens: Record<TrackerKind, { add: string; edit: string }> = {
  medication: { add: 'AddSupplement', edit: 'AddSupplement' },
  nutrition: { add: 'AddNutrition', edit: 'AddNutrition' },
  activity: { add: 'AddActivity', edit: 'AddActivity' },
  therapy: { add: 'AddTherapy', edit: 'AddTherapy' },
  fluid: { add: 'AddFluid', edit: 'AddFluid' },
  symptom: { add: 'AddSymptoms', edit: 'EditSymptoms' },
  measurement: { add: 'AddMeasurement', edit: 'MeasurementReminders' },
  cycle: { add: 'CycleSettings', edit: 'CycleTracker' },
  ...builtIn('diary', 'factor', 'sleep', 'stool', 'weather', 'mood', 'assessment'),
};

function builtIn<Kind extends TrackerKind>(...kinds: Kind[]) {
  const screen = { add: 'TrackersReminder', edit: 'TrackersReminder' };
  return Object.fromEntries(kinds.map((kind) => [kind, screen])) as Record<Kind, typeof screen>;
}

export const screenToAdd = (kind: TrackerKind): string => itemScreens[kind].add;

/** Opens an item of a plan. The screen reads the item itself. */
export const toItemScreen = (kind: TrackerKind, plan_id: Id, item: ItemRow, plan_name: string): Route => ({
  name: itemScreens[kind].edit,
  params: {
    plan_id,
    plan_name,
    tracker_id: item[formOf(kind).id],
    type: trackerOfKind(kind).itemType,
    type_id: Number(item.type_id) || 0,
    title: item.type_name || item.name || item.ele_name || item.med_name,
  },
});

/** Opens the item that a reminder belongs to. */
export const toItem = ({ kind, planId, itemId, name, item }: ReminderRow, plan_name: string): Route => {
  const route = toItemScreen(kind, planId, item, plan_name);
  return { ...route, params: { ...route.params, tracker_id: itemId, title: name } };
};

/** What a reminder of a factor or a self-assessment is about. */
export interface Subject {
  id: Id;
  name: string;
}

/** Opens what adds a reminder of the kind to a plan. */
export const toNewItem = (kind: TrackerKind, plan: PlanListEntry, subject?: Subject): Route => ({
  name: screenToAdd(kind),
  params: {
    plan_id: plan.key,
    plan_name: planName(plan),
    type: trackerOfKind(kind).itemType,
    type_id: subject?.id ?? 0,
    title: subject?.name ?? (trackerOfKind(kind).builtIn ? `backend_${kind}` : undefined),
  },
});
