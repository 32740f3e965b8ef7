import { buildConstants } from '@/config/buildConstants';
import type { Id } from '../records/records';
import type { ParamsOf, ScreenName } from '../catalogues/route';
import type { TrackerKind } from '../catalogues/trackers';

/** Where a link in a lesson leads: a screen of the app, or a tracker to log with. */
type LessonLink = { route: ScreenName; params?: object } | { tracker: TrackerKind };

const screen = <Name extends ScreenName>(route: Name, ...[params]: ParamsOf<Name>): LessonLink => ({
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
  labs: screen('Labs'),
  planlist: screen('CarePlans'),
  'today-reminders': screen('Reminders'),
  today: screen('Reminders'),
  reminders: screen('ManageReminder'),
  pathways: screen('PathwaysHub'),
  integrations: screen('integrations'),
  modules: screen('AdvanceModule'),
  'appointments-module': screen('Appointments'),
  goals: screen('MyGoals'),
  conditions: screen('ConditionsSettingsScreen'),
  immunizations: screen('ImmunizationScreen'),
  'medication-library': screen('DrugSupplements', { drug_name: '' }),
  'exercise-library': screen('ExerciseLibrary'),
  'care-team': screen('Caregivers'),
  providers: screen('SpeakToScreen'),
};

interface LessonPlans {
  /** The plan that the lesson belongs to. */
  planId: Id;
  /** The one whose charts and entries are shown. */
  currentPlan: Id | null;
}

/** What the app has for a link in a lesson. Nothing for any other address: the phone opens that. */
export function lessonLink(address: string, { planId, currentPlan }: LessonPlans): LessonLink | undefined {
  const { BASE_API_URL } = buildConstants;
  if (address.includes(`${BASE_API_URL}assessments`)) return assessmentLink(address);
  if (!address.startsWith(BASE_API_URL)) return undefined;
  const path = address.slice(BASE_API_URL.length);
  if (Object.hasOwn(trackerLinks, path)) return { tracker: trackerLinks[path] };
  if (Object.hasOwn(screenLinks, path)) return screenLinks[path];
  if (path === 'care-plan') return screen('CarePlanView', { plan_id: planId });
  if (path === 'charts') return screen('Reports', { plan_id: currentPlan, isChart: true });
  if (path === 'timeline') return screen('Reports', { plan_id: currentPlan, isLog: true });
  return undefined;
}

function assessmentLink(address: string): LessonLink {
  const last = address.split('/').filter(Boolean).at(-1) ?? '';
  return screen('Questionnaire', { isNormal: true, ...(/^\d+$/.test(last) && { id: Number(last) }) });
}
