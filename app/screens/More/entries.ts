import { observable, runInAction } from 'mobx';
import { hasScreen } from '@/components/pages/hasScreen';
import type { Navigation } from '@/components/pages/navigation';
import { openPage } from '@/components/pages/openPage';
import { recordPages, type ListedRecord } from '@/components/records/recordPages';
import { showToast } from '@/components/sheets/Toast';
import { moduleOfScreen, modules, type ModuleKey } from '@/domain/catalogues/modules';
import type { ScreenName, ScreenParams } from '@/domain/catalogues/route';
import { trackers } from '@/domain/catalogues/trackers';
import { approvedMembers, countPending } from '@/domain/records/careTeam';
import { languageOf } from '@/i18n/languages';
import { plural } from '@/i18n/plural';
import translations, { chosenLanguage, fill, type TextKey } from '@/i18n/translations';
import { displayUnit } from '@/i18n/units';
import { resourcePage } from '@/screens/Account/webPages';
import { isOwn, knownPharmacies } from '@/screens/Pharmacies/pharmacies';
import { remindersText } from '@/screens/Settings/choices';
import { toneText } from '@/screens/Settings/toneInUse';
import { followPages } from '@/screens/Providers/followPages';
import { listExports } from '@/services/exports';
import { forbiddenKinds } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { hasStore, rateApp } from '@/store/ownApp';

/** Made within the last hours: whoever left the export finds it here. */
const recentExports = observable.box(0);
const recent = 3 * 60 * 60 * 1000;

export async function countRecentExports(): Promise<void> {
  const made = (await listExports()).filter(({ madeAt }) => Date.now() - Number(madeAt) < recent);
  runInAction(() => recentExports.set(made.length));
}

/** A screen that opens without being told anything. */
type PlainScreen = { [Name in ScreenName]: undefined extends ScreenParams[Name] ? Name : never }[ScreenName];

/** A row of More. The page of modules and its confirmations name a module as its row does. */
export interface MoreEntry {
  name: TextKey;
  emoji: string;
  /** The row shows when the screen exists, and while its module is on. */
  route?: PlainScreen;
  /** In place of opening the screen. */
  open?: (navigation: Navigation) => unknown;
  /** Without it, or while it says so, the row isn't there. */
  isOffered?: () => boolean;
  /** Shown though its module is off. */
  isNeeded?: () => boolean;
  /** How things stand, in words. */
  state?: () => string | undefined;
  /** What waits for the person. */
  waiting?: () => number;
}

export interface MoreGroup {
  title?: TextKey;
  entries: readonly MoreEntry[];
}

const recordEntry = (kind: ListedRecord): MoreEntry => {
  const { title, emoji, route } = recordPages[kind];
  return { name: title, emoji, route };
};

const requests = (): number => countPending(GlobalStore.caregivers) + countPending(GlobalStore.dependents);

function teamText(): string {
  const people = approvedMembers([...GlobalStore.caregivers, ...GlobalStore.dependents]).length;
  if (people > 0) return plural('count_people', people);
  const waiting = requests();
  return waiting > 0 ? plural('careteam_waiting', waiting) : translations.team_nobody;
}

const trackersText = (): string =>
  fill(translations.trackers_in_use, {
    count: trackers.filter(({ moduleSwitch }) => GlobalStore[moduleSwitch]).length,
    all: trackers.length,
  });

/** Nothing comes in from there until the person has signed in on this phone. */
const appsText = (): string | undefined =>
  GlobalStore.isFitbitActive && (!GlobalStore.fitbit_token || forbiddenKinds(GlobalStore).length > 0)
    ? translations.fitbit_sign_in
    : undefined;

const settingsText = (): string =>
  [
    languageOf(chosenLanguage()).name,
    GlobalStore.isDark ? translations.look_dark : translations.look_light,
    displayUnit(GlobalStore.mesurementUnit),
  ].join(' · ');

/** The person's own pharmacy opens at once. */
function openPharmacy(navigation: Navigation): void {
  const saved = GlobalStore.isPharmacySaved;
  const all = saved.isSaved ? knownPharmacies() : [];
  // It may have moved since.
  const own = all?.find((one) => isOwn(one, saved)) ?? all?.findLast(({ name }) => name === saved.name);
  if (own) navigation.navigate('PharmacyDetail', { id: own.id, item: own });
  else navigation.navigate('Pharmacy');
}

/** Where the phone has nothing to share with, the invitation is copied. */
async function shareApp(): Promise<void> {
  const shared = await GlobalStore.shareFromMore();
  if (shared === 'copied') showToast(translations.invitation_copied);
  if (shared === 'failed') showToast(translations.there_is_something_wrong, { kind: 'error' });
}

/** They lead to these. */
const hasNoPathways = (): boolean => !hasScreen('PathwaysHub');

/** What people look for first stands on top, in one look. */
export const moreGroups: readonly MoreGroup[] = [
  {
    entries: [
      { name: 'myreminder', emoji: '⏰', route: 'ManageReminder', state: remindersText },
      { name: 'notifications', emoji: '🔔', route: 'AlarmsNotification', state: toneText },
      { name: 'trackers_and_modules', emoji: '🧩', route: 'AdvanceModule', state: trackersText },
      {
        name: 'careteam',
        emoji: '🤝',
        route: 'Caregivers',
        state: teamText,
        waiting: requests,
        isNeeded: () => requests() > 0,
      },
      { name: 'settings', emoji: '⚙️', route: 'userSettings', state: settingsText },
      { name: 'more_help', emoji: '🛟', route: 'HelpCentre' },
    ],
  },
  {
    title: 'more_health',
    entries: [
      { name: 'mygoals', emoji: '🎯', route: 'MyGoals' },
      { name: 'mycareplans', emoji: '🗂️', route: 'CarePlans', isNeeded: () => !GlobalStore.isPlanTab },
      ...(Object.keys(recordPages) as ListedRecord[]).map(recordEntry),
      { name: 'find_provider', emoji: '🩺', route: 'SpeakToScreen' },
    ],
  },
  {
    title: 'more_libraries',
    entries: [
      { name: 'more_pathways', emoji: '🧭', route: 'PathwaysHub' },
      { name: 'medical_library', emoji: '📚', route: 'DrugSupplements' },
      { name: 'exerciselibrary', emoji: '🏋️', route: 'ExerciseLibrary' },
      {
        name: 'assesment',
        emoji: '📋',
        route: 'Questionnaire',
        open: (navigation) => navigation.navigate('Questionnaire', { isNormal: true }),
      },
      { name: 'store_tab_soundscapes', emoji: '🎧', route: 'SoundScapes', isOffered: hasNoPathways },
      { name: 'show_quote', emoji: '💬', route: 'QuoteScreen', isOffered: hasNoPathways },
      {
        name: 'resourcecenterheader',
        emoji: '📖',
        open: (navigation) => openPage(navigation, translations.resourcecenterheader, resourcePage()),
        isOffered: () => resourcePage() !== '',
      },
      {
        name: 'mypharmacy',
        emoji: '⚕️',
        route: 'Pharmacy',
        open: openPharmacy,
        state: () => GlobalStore.isPharmacySaved.name || undefined,
      },
    ],
  },
  {
    title: 'more_data',
    entries: [
      { name: 'connected_apps', emoji: '⌚️', route: 'integrations', state: appsText },
      { name: 'infopop_download_title', emoji: '📤', route: 'Downloads', waiting: () => recentExports.get() },
    ],
  },
  {
    title: 'this_app',
    entries: [
      { name: 'more_share', emoji: '💙', open: shareApp },
      { name: 'rate_app', emoji: '⭐', open: () => rateApp('inStore'), isOffered: hasStore },
      {
        name: 'followus',
        emoji: '👋',
        route: 'SocialLinks',
        isOffered: () => followPages.length > 0,
      },
      { name: 'Terms_of_Service', emoji: '📜', route: 'TermsOfService' },
      { name: 'privacypolicy', emoji: '🔏', route: 'PrivacyPolicy' },
    ],
  },
];

const moduleOf = ({ route }: MoreEntry): ModuleKey | undefined => route && moduleOfScreen(route);

export const isModuleOn = (key: ModuleKey): boolean => Boolean(GlobalStore[modules[key].field]);

export function isShown(entry: MoreEntry): boolean {
  const module = moduleOf(entry);
  const isBuilt = !entry.route || hasScreen(entry.route);
  const isUsed = !module || isModuleOn(module) || entry.isNeeded?.() === true;
  return isBuilt && isUsed && entry.isOffered?.() !== false;
}

/** Those that can be switched, as far as their screens exist. */
export const moduleEntries = (): (MoreEntry & { module: ModuleKey })[] =>
  moreGroups
    .flatMap(({ entries }) => entries)
    .flatMap((entry) => {
      const module = moduleOf(entry);
      return module && hasScreen(entry.route!) ? [{ ...entry, module }] : [];
    });
