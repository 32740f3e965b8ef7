import { buildConstants } from '@/config/buildConstants';
import translations, { type TextKey } from '@/i18n/translations';
import type { NotificationTarget } from './notificationTargets';
import { own } from '../basics/own';
import { personName } from '../basics/personName';
import type { ParamsOf, ScreenName } from '../catalogues/route';
import { trackers } from '../catalogues/trackers';
import { linkedPlan } from '../plans/planLinks';
import { shortcutRoutes } from '../catalogues/voiceShortcuts';

/** What opens the app, or calls it while it runs, and is not a notification. */
export interface Intent {
  source: 'link' | 'quickAction' | 'shortcut' | 'search';
  /** The link itself, the type of the action, the shortcut's target, the identifier of the search entry. */
  key: string;
  /** The care plan that a shortcut was made for. */
  planId?: number | string;
}

export interface Referral {
  link: string;
  refcode: string;
  rcode: string;
  planId: string;
  provider: string;
  /** Who shared the app, and where. */
  sharedBy?: { id: string; source: string };
}

export type Target =
  | NotificationTarget
  | { act: 'contactSupport' }
  | { act: 'takeReferral'; referral: Referral }
  | { act: 'connectFitness'; link: string };

export interface LinkFacts {
  /** The addresses of shared links: the link domain and the web service, each with its last slash. */
  origins: readonly string[];
  /** The person's copy of a plan from the store. */
  copyOf: (templateId: string) => number | undefined;
  canUsePharmacy: boolean;
}

interface Arrival {
  target: Target;
  /** For the count of opened widgets. */
  widget?: { type: 'home' | 'lock'; to_screen: string };
}

const screen = <Name extends ScreenName>(route: Name, ...[params]: ParamsOf<Name>): Target => ({
  route,
  ...(params && { params }),
});

/** What widgets open, by the name in their links. */
const widgetTargets: Record<string, [toScreen: string, target: Target]> = {
  Reminders: ['module_reminders', screen('Reminders')],
  Today: ['nav_today', screen('Reminders')],
  Plan: ['nav_plan', screen('Care Plans')],
  CheckIn: ['nav_checkin', screen('Check-In')],
  Reports: ['nav_reports', screen('Reports')],
  ManageReminders: ['module_reminders', screen('ManageReminder')],
  Quotes: ['pathways_quote', screen('QuoteScreen')],
  Diary: ['tracker_journal', { tracker: 'diary' }],
  Factors: ['tracker_factor', { tracker: 'factor' }],
  Medication: ['tracker_medication', { tracker: 'medication' }],
  Symptom: ['tracker_symptom', { tracker: 'symptom' }],
  Measurement: ['tracker_measurement', { tracker: 'measurement' }],
  Activity: ['tracker_activity', { tracker: 'activity' }],
  Therapy: ['tracker_therapy', { tracker: 'therapy' }],
  Nutrition: ['tracker_nutrition', { tracker: 'nutrition' }],
  Fluid: ['tracker_fluid', { tracker: 'fluid' }],
  Sleep: ['tracker_sleep', { tracker: 'sleep' }],
  Stool: ['tracker_stool', { tracker: 'stool' }],
  Mood: ['tracker_mood', { tracker: 'mood' }],
  Weather: ['tracker_weather', { tracker: 'weather' }],
  Questionnaeir: ['tracker_assessment', { tracker: 'assessment' }],
  Cycle: ['tracker_cycle', { tracker: 'cycle' }],
};

/** Pages of the web service and of shared links that the app has too. */
const pageTargets: Record<string, Target> = {
  'logs/create': screen('Check-In'),
  'check-in': screen('Check-In'),
  'log/group_logs/all': screen('Reports'),
  insights: screen('Reports'),
  reports: screen('Reports'),
  'manage-reminders': screen('ManageReminder'),
  reminders: screen('ManageReminder'),
  careplan: screen('Care Plans'),
  caregivers: screen('Caregivers'),
  goals: screen('MyGoals'),
  modules: screen('AdvanceModule'),
  integrations: screen('integrations'),
  'user_settings/conditions': screen('ConditionsSettingsScreen'),
  pathways: screen('CarePlanStore'),
  explore: screen('CarePlanStore'),
  store: screen('CarePlanStore'),
};

/** What each kind of phone calls a picture. */
type PhoneIcon = Record<'ios' | 'android', string>;

/** What a long press on the app's icon offers: `action_…` are pictures of Android's build, see app.json. */
export const quickActions: Record<string, { title: TextKey; icon: PhoneIcon; target: Target }> = {
  'Check-in': {
    title: 'checkintab',
    icon: { ios: 'symbol:checkmark', android: 'action_checkin' },
    target: screen('Check-In'),
  },
  Today: {
    title: 'today',
    icon: { ios: 'symbol:calendar', android: 'action_today' },
    target: screen('Reminders'),
  },
  Reports: {
    title: 'reports',
    icon: { ios: 'symbol:chart.bar', android: 'action_reports' },
    target: screen('Reports'),
  },
  ContactUs: {
    title: 'contactsupport',
    icon: { ios: 'symbol:questionmark.circle', android: 'action_help' },
    target: { act: 'contactSupport' },
  },
};

/** Entries of the phone's search, by their identifiers; see `deviceSearch`. */
const searchTargets: Record<string, Target> = {
  ...Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 19, 20, 21, 22, 23, 25].map((id) => [id, screen('Check-In')])),
  9: screen('Caregivers'),
  10: screen('ManageReminder'),
  11: screen('Appointments'),
  12: screen('MyGoals'),
  13: screen('ConditionsSettingsScreen'),
  14: screen('integrations'),
  15: screen('DrugSupplements'),
  16: screen('ImmunizationScreen'),
  17: screen('Care Plans'),
};

const doctorPage = `${buildConstants.BASE_API_URL}pages/visit-doc`;

/** Where an intent leads. Nothing for what names no target. */
export function intentTarget({ source, key, planId }: Intent, facts: LinkFacts): Arrival | undefined {
  const found = {
    link: () => linkTarget(key, facts),
    quickAction: () => own(quickActions, key)?.target,
    shortcut: () => shortcutTarget(key, planId),
    search: () => searchTarget(key, facts),
  }[source]();
  if (!found) return undefined;
  return 'target' in found ? found : { target: found };
}

function shortcutTarget(key: string, planId?: number | string): Target | undefined {
  if (key === 'Dependents') return screen('Caregivers', { showDependent: true });
  if (key === 'Exercise') return screen('ExerciseLibrary');
  const route = own(shortcutRoutes, key);
  const tracker = trackers.find((one) => one.route === route);
  if (tracker) return { tracker: tracker.kind, planId };
  return route === undefined ? undefined : screen(route);
}

function searchTarget(key: string, { canUsePharmacy }: LinkFacts): Target | undefined {
  if (key === '8') return screen('WebWrapper', { title: translations.speackwithadoctor, link: doctorPage });
  if (key === '18') return canUsePharmacy ? screen('Pharmacy') : undefined;
  if (key.startsWith('med_')) return { tracker: 'medication' };
  if (key.startsWith('store_')) return screen('CarePlanStore', { id: key.split('_')[1] });
  return own(searchTargets, key);
}

function linkTarget(link: string, facts: LinkFacts): Target | Arrival | undefined {
  const [, scheme, rest] = /^([\w-]+):\/\/(.*)$/.exec(link) ?? [];
  if (scheme === 'widget-deeplink') return widgetTarget(rest);
  // Android leads there from Health Connect, see `scripts/androidStart`.
  if (link === 'tovalune://privacy') return screen('PrivacyPolicy');
  if (scheme === 'tovalune') return isFitnessAnswer(rest) ? { act: 'connectFitness', link } : undefined;
  const origin = facts.origins.find((one) => one && link.startsWith(one));
  return origin === undefined ? undefined : pageTarget(link, link.slice(origin.length), facts);
}

/** A widget of the lock screen adds "Lock" to the name. */
function widgetTarget(address: string): Arrival | undefined {
  const [, name, lock] = /^(\w+?)(Lock)?(?:[/?#]|$)/.exec(address) ?? [];
  const [to_screen, target] = own(widgetTargets, name) ?? [];
  if (!target || !to_screen) return undefined;
  return { target, widget: { type: lock ? 'lock' : 'home', to_screen } };
}

/** The way back from the sign-in at the fitness tracker. Whether we asked for it, the `state` tells. */
const isFitnessAnswer = (address: string): boolean => /^fit\/?\?(.*&)?state=/.test(address);

function pageTarget(link: string, address: string, facts: LinkFacts): Target | undefined {
  const [place, query] = address.split('#')[0].split('?');
  const parts = place.split('/').filter(Boolean);
  if (parts[0] === 'guide' && parts[1] === 'lesson') return lessonTarget(parts.slice(2), facts);
  const referral = referralIn(link, parts, query);
  return referral ? { act: 'takeReferral', referral } : own(pageTargets, parts.join('/'));
}

/** "Dr. Müller" for "Dr.%20M%C3%BCller"; what an address can't have written stays as it is. */
function readable(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
}

/** An invitation to a care team says so. */
export const careTeamSource = 'sharecontact';

/** What an invitation offers; nothing for any other page. */
function referralIn(link: string, parts: string[], query?: string): Referral | undefined {
  const fields = new URLSearchParams(query);
  const codes = { refcode: fields.get('refcode') ?? '', rcode: fields.get('rcode') ?? '' };
  const provider = personName(readable(parts.at(-2) ?? ''));
  const planId = readable(parts.at(-1) ?? '');
  if (parts[0] === 'share') {
    if (!query) return undefined;
    const sharedBy = { id: fields.get('referral_id') ?? '', source: fields.get('source') ?? '' };
    return { link, ...codes, planId: '', provider: '', sharedBy };
  }
  if (parts[0] === 'referral' && parts.length > 2) return { link, ...codes, planId, provider };
  if (linkedPlan(planId) !== undefined) return { link, ...codes, planId, provider: '' };
  if (parts[0] !== 'plan' || parts.length < 2) return undefined;
  // A provider's link names the provider before the plan.
  const namesProvider = parts.length > 2 && link.includes('ref');
  return { link, ...codes, planId, provider: namesProvider ? provider : '' };
}

/** A lesson of a plan from the store. Only who has copied the plan can read it. */
function lessonTarget([templateId, day = '1']: string[], { copyOf }: LinkFacts): Target | undefined {
  const plan_id = copyOf(templateId);
  if (plan_id === undefined) return undefined;
  return screen('LessonDetails', { plan_id, parent_stack_id: templateId, lesson_number: Number(day) });
}
