import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import type { ItemParams, ItemScreen, Route } from '@/domain/catalogues/route';
import { planName, type PlanListEntry } from '@/domain/plans/planList';
import type { Id } from '@/domain/records/records';
import type { ReminderRow } from '@/domain/reminders/reminderRows';
import { trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';

type ItemOptions = Pick<ItemParams, 'forReminder'>;

/** The screens that only edit items. These items are added on another screen. */
type EditScreen = 'EditSymptoms' | 'MeasurementReminders' | 'CycleTracker';

/** The screens that add and edit an item of each kind. The second one also has its reminders. */
export const itemScreens: Record<TrackerKind, { add: ItemScreen; edit: ItemScreen | EditScreen }> = {
  medication: { add: 'AddSupplement', edit: 'AddSupplement' },
  nutrition: { add: 'AddNutrition', edit: 'AddNutrition' },
  activity: { add: 'AddActivity', edit: 'AddActivity' },
  therapy: { add: 'AddTherapy', edit: 'AddTherapy' },
  fluid: { add: 'AddFluid', edit: 'AddFluid' },
  symptom: { add: 'AddSymptoms', edit: 'EditSymptoms' },
  measurement: { add: 'AddMeasurement', edit: 'MeasurementReminders' },
  cycle: { add: 'CycleSettings', edit: 'CycleTracker' },
  ...createReminderOnlyScreens('diary', 'factor', 'sleep', 'stool', 'weather', 'mood', 'assessment'),
};

/**
 * Returns the screens of kinds without items of their own, such as sleep: they only have a page for
 * reminders.
 */
function createReminderOnlyScreens<Kind extends TrackerKind>(...kinds: Kind[]) {
  const screen = { add: 'TrackersReminder', edit: 'TrackersReminder' } as const;
  return Object.fromEntries(kinds.map((kind) => [kind, screen])) as Record<Kind, typeof screen>;
}

export const screenToAdd = (kind: TrackerKind): ItemScreen => itemScreens[kind].add;

/**
 * Returns the parameters of an item's screen. They only identify the item: the screen reads it from the
 * records.
 */
const itemParams = (kind: TrackerKind, plan_id: Id, item: ItemRow, plan_name: string) => ({
  plan_id,
  plan_name,
  tracker_id: item[formOf(kind).id]!,
  type: trackerOfKind(kind).itemType,
  type_id: Number(item.type_id) || 0,
  title: item.type_name || item.name || item.ele_name || item.med_name,
});

/** Returns the route of the screen that edits a plan's item. */
export const itemRoute = (
  kind: TrackerKind,
  planId: Id,
  item: ItemRow,
  planName: string,
  options?: ItemOptions,
): Route => ({
  name: itemScreens[kind].edit,
  params: { ...itemParams(kind, planId, item, planName), ...options },
});

/** Returns the route of the screen that edits the item of a reminder. */
export const reminderItemRoute = (
  { kind, planId, itemId, name, item }: ReminderRow,
  planName: string,
): Route => {
  const params = { ...itemParams(kind, planId, item, planName), tracker_id: itemId, title: name };
  return { name: itemScreens[kind].edit, params };
};

/** What a reminder of a factor or a self-assessment is about. */
export interface Subject {
  id: Id;
  name: string;
}

/**
 * Returns the route of the screen that adds an item to a plan. Kinds without items, such as sleep, get a
 * reminder there.
 */
export const newItemRoute = (
  kind: TrackerKind,
  plan: PlanListEntry,
  subject?: Subject,
  options?: ItemOptions,
): Route => {
  const params = {
    plan_id: plan.key,
    plan_name: planName(plan),
    type: trackerOfKind(kind).itemType,
    type_id: subject?.id ?? 0,
    title: subject?.name ?? (trackerOfKind(kind).builtIn ? `backend_${kind}` : undefined),
    ...options,
  };
  return { name: screenToAdd(kind), params };
};
