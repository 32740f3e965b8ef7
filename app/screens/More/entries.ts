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
import { isSavedPharmacy, findStoredPharmacies } from '@/screens/Pharmacies/pharmacies';
import { remindersText } from '@/screens/Settings/choices';
import { toneText } from '@/screens/Settings/toneInUse';
import { socialPages } from '@/screens/Providers/socialPages';
import { listExports } from '@/services/exports';
import { forbiddenKinds } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { hasStore, rateApp } from '@/store/ownApp';

/** The number of exports from the last hours, so that users who left the page of exports find them again. */
const recentExports = observable.box(0);
const recentPeriod = 3 * 60 * 60 * 1000;

/** Updates the badge with the number of recent exports. */
export async function countRecentExports(): Promise<void> {
  const made = (await listExports()).filter(({ madeAt }) => Date.now() - Number(madeAt) < recentPeriod);
  runInAction(() => recentExports.set(made.length));
}

/** The name of a screen that needs no parameters. */
type PlainScreen = { [Name in ScreenName]: undefined extends ScreenParams[Name] ? Name : never }[ScreenName];

/** A row of the More tab. The page of modules lists the same rows. */
export interface MoreEntry {
  name: TextKey;
  emoji: string;
  /** The screen to open. The row is hidden if this build doesn't have it, or if its module is off. */
  route?: PlainScreen;
  /** Replaces opening the screen. */
  open?: (navigation: Navigation) => unknown;
  /** False hides the row. */
  isOffered?: () => boolean;
  /** True shows the row although its module is off. */
  isNeeded?: () => boolean;
  /** Returns the second line, such as "5 reminders". */
  state?: () => string | undefined;
  /** Returns the number on the badge, such as unanswered requests. */
  countWaiting?: () => number;
}

export interface MoreGroup {
  title?: TextKey;
  entries: readonly MoreEntry[];
}

const createRecordEntry = (kind: ListedRecord): MoreEntry => {
  const { title, emoji, route } = recordPages[kind];
  return { name: title, emoji, route };
};

const countRequests = (): number =>
  countPending(GlobalStore.caregivers) + countPending(GlobalStore.dependents);

function teamText(): string {
  const people = approvedMembers([...GlobalStore.caregivers, ...GlobalStore.dependents]).length;
  if (people > 0) return plural('count_people', people);
  const waiting = countRequests();
  return waiting > 0 ? plural('careteam_waiting', waiting) : translations.team_nobody;
}

const trackersText = (): string =>
  fill(translations.trackers_in_use, {
    count: trackers.filter(({ moduleSwitch }) => GlobalStore[moduleSwitch]).length,
    all: trackers.length,
  });

/** Asks the user to sign in at Fitbit if its data can't be imported. */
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

/** Opens the user's own pharmacy if there is one, otherwise the list. */
function openPharmacy(navigation: Navigation): void {
  const saved = GlobalStore.isPharmacySaved;
  const pharmacies = saved.isSaved ? findStoredPharmacies() : [];
  // If the pharmacy has moved, find it by its name.
  const ownPharmacy =
    pharmacies?.find((pharmacy) => isSavedPharmacy(pharmacy, saved)) ??
    pharmacies?.findLast(({ name }) => name === saved.name);
  if (ownPharmacy) navigation.navigate('PharmacyDetail', { id: ownPharmacy.id, item: ownPharmacy });
  else navigation.navigate('Pharmacy');
}

/** Shares an invitation to the app. Phones and browsers that can't share copy it instead. */
async function shareApp(): Promise<void> {
  const shared = await GlobalStore.shareFromMore();
  if (shared === 'copied') showToast(translations.invitation_copied);
  if (shared === 'failed') showToast(translations.there_is_something_wrong, { kind: 'error' });
}

/** Sounds and quotes are only listed if this build has no page of pathways, which includes them. */
const isPathwaysMissing = (): boolean => !hasScreen('PathwaysHub');

/**
 * The groups of the More tab. The first one has the most frequent screens and fits on the screen without
 * scrolling.
 */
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
        countWaiting: countRequests,
        isNeeded: () => countRequests() > 0,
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
      ...(Object.keys(recordPages) as ListedRecord[]).map(createRecordEntry),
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
      { name: 'store_tab_soundscapes', emoji: '🎧', route: 'SoundScapes', isOffered: isPathwaysMissing },
      { name: 'show_quote', emoji: '💬', route: 'QuoteScreen', isOffered: isPathwaysMissing },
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
      {
        name: 'infopop_download_title',
        emoji: '📤',
        route: 'Downloads',
        countWaiting: () => recentExports.get(),
      },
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
        isOffered: () => socialPages.length > 0,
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
  const hasPage = !entry.route || hasScreen(entry.route);
  const isOn = !module || isModuleOn(module) || entry.isNeeded?.() === true;
  return hasPage && isOn && entry.isOffered?.() !== false;
}

/** Returns the rows whose modules can be switched on and off, without missing screens. */
export const moduleEntries = (): (MoreEntry & { module: ModuleKey })[] =>
  moreGroups
    .flatMap(({ entries }) => entries)
    .flatMap((entry) => {
      const module = moduleOf(entry);
      return module && hasScreen(entry.route!) ? [{ ...entry, module }] : [];
    });
