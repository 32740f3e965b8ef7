import { buildConstants } from '@/config/buildConstants';
import type { Id } from '../records/records';
import type { ParamsOf, ScreenName } from '../catalogues/route';
import type { TrackerKind } from '../catalogues/trackers';

/** The target of a link in a lesson: a screen of the app, or the check-in step of a tracker. */
type LessonLink = { route: ScreenName; params?: object } | { tracker: TrackerKind };

const toScreen = <Name extends ScreenName>(route: Name, ...[params]: ParamsOf<Name>): LessonLink => ({
  route,
  ...(params && { params }),
});

const trackerLinks: Record<string, TrackerKind> = {
  'activity-tracker': 'activity',
  'therapy-tracker': 'therapy',
  'nutrition-tracker': 'nutrition',
  'medication-tracker': 'medication',
  'symptom-tracker': 'symptom',
  'sleep-tracker': 'sleep',
  'stool-tracker': 'stool',
  'fluid-tracker': 'fluid',
  'weather-tracker': 'weather',
  'cycle-tracker': 'cycle',
  'mood-tracker': 'mood',
  'factors-tracker': 'factor',
  'measurements-tracker': 'measurement',
  diary: 'diary',
  journal: 'diary',
};

const screenLinks: Record<string, LessonLink> = {
  labs: toScreen('Labs'),
  planlist: toScreen('CarePlans'),
  'today-reminders': toScreen('Reminders'),
  today: toScreen('Reminders'),
  reminders: toScreen('ManageReminder'),
  pathways: toScreen('PathwaysHub'),
  integrations: toScreen('integrations'),
  modules: toScreen('AdvanceModule'),
  'appointments-module': toScreen('Appointments'),
  goals: toScreen('MyGoals'),
  conditions: toScreen('ConditionsSettingsScreen'),
  immunizations: toScreen('ImmunizationScreen'),
  'medication-library': toScreen('DrugSupplements', { drug_name: '' }),
  'exercise-library': toScreen('ExerciseLibrary'),
  'care-team': toScreen('Caregivers'),
  providers: toScreen('SpeakToScreen'),
};

interface LessonPlans {
  /** The plan whose lesson it is. */
  planId: Id;
  /** The plan that is chosen for charts and logs. */
  currentPlan: Id | null;
}

/**
 * Returns the screen or tracker to which a link in a lesson leads. Returns undefined for other addresses,
 * which the phone opens.
 */
export function findLessonLink(
  address: string,
  { planId, currentPlan }: LessonPlans,
): LessonLink | undefined {
  const { BASE_API_URL } = buildConstants;
  if (address.includes(`${BASE_API_URL}assessments`)) return assessmentLink(address);
  if (!address.startsWith(BASE_API_URL)) return undefined;
  const path = address.slice(BASE_API_URL.length);
  if (Object.hasOwn(trackerLinks, path)) return { tracker: trackerLinks[path] };
  if (Object.hasOwn(screenLinks, path)) return screenLinks[path];
  if (path === 'care-plan') return toScreen('CarePlanView', { plan_id: planId });
  if (path === 'charts') return toScreen('Reports', { plan_id: currentPlan, isChart: true });
  if (path === 'timeline') return toScreen('Reports', { plan_id: currentPlan, isLog: true });
  return undefined;
}

/** Returns the link to a questionnaire, whose number stands at the end of the address. */
function assessmentLink(address: string): LessonLink {
  const last = address.split('/').filter(Boolean).at(-1) ?? '';
  return toScreen('Questionnaire', { isNormal: true, ...(/^\d+$/.test(last) && { id: Number(last) }) });
}
