import { buildConstants } from '@/config/buildConstants';
import translations, { type TextKey } from '@/i18n/translations';
import type { NotificationTarget } from './notificationTargets';
import { lookUp } from '../basics/lookUp';
import { cleanPersonName } from '../basics/cleanPersonName';
import type { ParamsOf, ScreenName } from '../catalogues/route';
import { trackers } from '../catalogues/trackers';
import { parsePlanLink } from '../plans/planLinks';
import { shortcutRoutes } from '../catalogues/voiceShortcuts';

/** A request from outside that opens a screen, other than a notification. */
export interface Intent {
  source: 'link' | 'quickAction' | 'shortcut' | 'search';
  /**
   * The link, the type of the quick action, the target of the shortcut, or the identifier of the search
   * entry.
   */
  key: string;
  /** The care plan for which the shortcut was created. */
  planId?: number | string;
}

export interface Referral {
  link: string;
  refcode: string;
  rcode: string;
  planId: string;
  provider: string;
  /** The user who has shared the app, and from where. */
  sharedBy?: { id: string; source: string };
}

export type Target =
  | NotificationTarget
  | { act: 'contactSupport' }
  | { act: 'takeReferral'; referral: Referral }
  | { act: 'connectFitness'; link: string };

export interface LinkFacts {
  /** The beginnings of shared links: the link domain and the web service, both with a slash at the end. */
  origins: readonly string[];
  /** Returns the id of the user's copy of a plan from the store. */
  copyOf: (templateId: string) => number | undefined;
  canUsePharmacy: boolean;
}

interface Arrival {
  target: Target;
  /** The widget that was tapped, for analytics. */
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

/** Screens for pages of the web service and for shared links. */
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

/** The name of a picture on each system. */
type PhoneIcon = Record<'ios' | 'android', string>;

/**
 * The quick actions behind a long press on the app's icon. `action_…` are pictures of the Android build, see
 * app.json.
 */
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

/** Screens for entries of the phone's search, by identifier. See `deviceSearch`. */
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

/** Finds the screen or action for an intent. Returns undefined if it is unknown. */
export function findIntentTarget({ source, key, planId }: Intent, facts: LinkFacts): Arrival | undefined {
  const found = {
    link: () => findLinkTarget(key, facts),
    quickAction: () => lookUp(quickActions, key)?.target,
    shortcut: () => findShortcutTarget(key, planId),
    search: () => findSearchTarget(key, facts),
  }[source]();
  if (!found) return undefined;
  return 'target' in found ? found : { target: found };
}

/**
 * Finds what a voice shortcut opens, by its `navigate`. Trackers log for the shortcut's plan. Returns
 * undefined for unknown names.
 */
function findShortcutTarget(shortcutName: string, planId?: number | string): Target | undefined {
  if (shortcutName === 'Dependents') return screen('Caregivers', { showDependent: true });
  if (shortcutName === 'Exercise') return screen('ExerciseLibrary');
  const route = lookUp(shortcutRoutes, shortcutName);
  const tracker = trackers.find((shortcutTracker) => shortcutTracker.route === route);
  if (tracker) return { tracker: tracker.kind, planId };
  return route === undefined ? undefined : screen(route);
}

/**
 * Finds the target of an entry of the phone's search. Returns undefined for unknown entries, and for the
 * pharmacy if the user can't use it.
 */
function findSearchTarget(entryId: string, { canUsePharmacy }: LinkFacts): Target | undefined {
  if (entryId === '8')
    return screen('WebWrapper', { title: translations.speackwithadoctor, link: doctorPage });
  if (entryId === '18') return canUsePharmacy ? screen('Pharmacy') : undefined;
  if (entryId.startsWith('med_')) return { tracker: 'medication' };
  if (entryId.startsWith('store_')) return screen('CarePlanStore', { id: entryId.split('_')[1] });
  return lookUp(searchTargets, entryId);
}

/**
 * Finds the target of a link: from a widget, from the fitness tracker, from Android's health settings,
 * or to a page of the web service. Returns undefined for other links.
 */
function findLinkTarget(link: string, facts: LinkFacts): Target | Arrival | undefined {
  const [, scheme, rest] = /^([\w-]+):\/\/(.*)$/.exec(link) ?? [];
  if (scheme === 'widget-deeplink') return findWidgetTarget(rest);
  // Android opens this link from Health Connect, see `scripts/androidStart`.
  if (link === 'tovalune://privacy') return screen('PrivacyPolicy');
  if (scheme === 'tovalune') return isFitnessAnswer(rest) ? { act: 'connectFitness', link } : undefined;
  const origin = facts.origins.find((knownOrigin) => knownOrigin && link.startsWith(knownOrigin));
  return origin === undefined ? undefined : findPageTarget(link, link.slice(origin.length), facts);
}

/**
 * Finds what a widget opens, by the name in its link. Widgets on the lock screen add "Lock" to the name.
 * Returns undefined for unknown names.
 */
function findWidgetTarget(linkWithoutScheme: string): Arrival | undefined {
  const [, name, lock] = /^(\w+?)(Lock)?(?:[/?#]|$)/.exec(linkWithoutScheme) ?? [];
  const [to_screen, target] = lookUp(widgetTargets, name) ?? [];
  if (!target || !to_screen) return undefined;
  return { target, widget: { type: lock ? 'lock' : 'home', to_screen } };
}

/** True if the link comes back from signing in to the fitness tracker. Its `state` is checked later. */
const isFitnessAnswer = (linkWithoutScheme: string): boolean =>
  /^fit\/?\?(.*&)?state=/.test(linkWithoutScheme);

/**
 * Finds the target of a web page: a lesson, an invitation or a screen. Returns undefined for other
 * pages. `address` is the part of the link after its origin.
 */
function findPageTarget(link: string, address: string, facts: LinkFacts): Target | undefined {
  const [place, query] = address.split('#')[0].split('?');
  const parts = place.split('/').filter(Boolean);
  if (parts[0] === 'guide' && parts[1] === 'lesson') return findLessonTarget(parts.slice(2), facts);
  const referral = findReferral(link, parts, query);
  return referral ? { act: 'takeReferral', referral } : lookUp(pageTargets, parts.join('/'));
}

/** Decodes a part of an address: "Dr.%20M%C3%BCller" is "Dr. Müller". Invalid codes stay as they are. */
function decodePart(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
}

/** The `source` of links that invite to a care team. */
export const careTeamSource = 'sharecontact';

/**
 * Reads an invitation from a link: to the app, to a care provider or to a plan. `parts` are those of its
 * path. Returns undefined for any other page.
 */
function findReferral(link: string, parts: string[], query?: string): Referral | undefined {
  const fields = new URLSearchParams(query);
  const codes = { refcode: fields.get('refcode') ?? '', rcode: fields.get('rcode') ?? '' };
  const provider = cleanPersonName(decodePart(parts.at(-2) ?? ''));
  const planId = decodePart(parts.at(-1) ?? '');
  if (parts[0] === 'share') {
    if (!query) return undefined;
    const sharedBy = { id: fields.get('referral_id') ?? '', source: fields.get('source') ?? '' };
    return { link, ...codes, planId: '', provider: '', sharedBy };
  }
  if (parts[0] === 'referral' && parts.length > 2) return { link, ...codes, planId, provider };
  if (parsePlanLink(planId) !== undefined) return { link, ...codes, planId, provider: '' };
  if (parts[0] !== 'plan' || parts.length < 2) return undefined;
  // In a provider's link, the provider stands before the plan.
  const namesProvider = parts.length > 2 && link.includes('ref');
  return { link, ...codes, planId, provider: namesProvider ? provider : '' };
}

/**
 * Finds a lesson of a plan from the store. Returns undefined if the user has no copy of the plan, as
 * they can't read it.
 */
function findLessonTarget([templateId, day = '1']: string[], { copyOf }: LinkFacts): Target | undefined {
  const plan_id = copyOf(templateId);
  if (plan_id === undefined) return undefined;
  return screen('LessonDetails', { plan_id, parent_stack_id: templateId, lesson_number: Number(day) });
}
