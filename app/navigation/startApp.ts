import { autorun, reaction, when } from 'mobx';
import { Platform } from 'react-native';
import { registerScreens } from '@/components/pages/hasScreen';
import { showWarning } from '@/components/sheets/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { setFirstWeekday } from '@/domain/basics/dates';
import type { Route } from '@/domain/catalogues/route';
import { launchRoute } from '@/domain/waysIn/launchRoute';
import { isDeleted } from '@/domain/plans/planList';
import { setDateOrderReader } from '@/i18n/dates';
import { sameId } from '@/domain/basics/same';
import { languageOf, languagesToCache } from '@/i18n/languages';
import { setSpanishDecimalPoint } from '@/i18n/numbers';
import translations, { chosenLanguage, loadRecordedLanguages } from '@/i18n/translations';
import { appState } from '@/platform/appState';
import { connectivity } from '@/platform/connectivity';
import { appBackground } from '@/platform/appBackground';
import { locale } from '@/platform/locale';
import { cacheAppFiles, persistStorage } from '@/platform/offlineApp';
import { userActivity } from '@/platform/userActivity';
import { screenFocus } from '@/platform/screenFocus';
import { touchTargets } from '@/platform/touchTargets';
import { browserBack } from '@/platform/browserBack';
import { reportError, startMonitoring } from '@/services/analytics';
import { connection } from '@/services/connection';
import { ConnectivityMonitor } from '@/services/connectivityMonitor';
import { appHooks, journal, session, sync } from '@/services/data';
import { removeSharedPictures } from '@/services/exports';
import { fitbitLogin } from '@/services/fitbit/FitbitLogin';
import { requestObserver } from '@/services/httpClient';
import { cancelLessonNotification } from '@/services/lessons';
import { notify } from '@/services/reminders/notify';
import { retryFailedReads } from '@/services/requestHelpers';
import { sendDueNow, sendSoon } from '@/services/sendSoon';
import { takeUnsavedPage } from '@/services/unsavedPage';
import { answerWatch } from '@/services/watchMessages';
import { storedProgress } from '@/services/wizardProgress';
import GlobalStore from '@/store/GlobalStore';
import { syncQuoteWidget } from '@/store/quoteWidget';
import { onRecordsChange } from '@/store/records';
import { storeShownLanguage } from '@/store/shownLanguage';
import { readStored } from '@/store/stored';
import { unitsOf } from '@/store/units';
import { prepareFirstStart } from './firstStart';
import { openTarget, openWaitingTargets, openWhenUnlocked } from './intents';
import { appClosedNotice } from './appClosedNotice';
import { autoRefresh } from './autoRefresh';
import { appLock } from './lock';
import { offerAppShortcuts } from './appShortcuts';
import { once, onceAsync } from './once';
import { claimJournal } from './claimJournal';
import { questions } from './questions';
import { routes, tabs } from './routes';
import { handleEndedLogin } from './signOut';
import { listenToStartSources } from './sources';

/**
 * Prepares everything for the first screen, and returns its route. Nothing is read, written, sent or shown
 * before the journal is loaded.
 */
export async function startApp(): Promise<Route> {
  await prepareApp();
  return findFirstRoute();
}

const prepareApp = onceAsync(async (): Promise<void> => {
  registerScreens([...tabs, ...routes]);
  await loadJournal();
  await prepareFirstStart().catch(reportError);
  await startStore();
  await appLock.start();
  watchPhone();
  // First, so that a notification that has started the app opens above this page.
  if (Platform.OS !== 'web') openTarget(await takeUnsavedPage().catch(() => null));
  void listenToStartSources().catch(reportError);
});

let resolveFirstScreen: () => void;
const firstScreenShown = new Promise<void>((resolve) => (resolveFirstScreen = resolve));

/** Runs everything that the first screen doesn't need. */
export const runAfterStart = once(() => {
  resolveFirstScreen();
  // Wait for the sign-in, which these downloads would delay on slow connections.
  when(
    () => GlobalStore.hasRecords(),
    () => {
      autorun(() => cacheAppFiles(languagesToCache(chosenLanguage())));
      void loadRecordedLanguages().catch(() => undefined);
    },
  );
  offerAppShortcuts();
  syncQuoteWidget();
  void GlobalStore.countStart().catch(reportError);
  when(
    () => GlobalStore.hasRecords(),
    () => void GlobalStore.flushLegacyModuleSettings().catch(reportError),
  );
  // Browsers lose no photos, and don't even fetch the code for it.
  if (Platform.OS !== 'web')
    void import('./restoreLostPhoto').then(({ restoreLostPhoto }) => restoreLostPhoto()).catch(reportError);
  void removeSharedPictures().catch(reportError);
  // Send older writes later than the requests of the first screen.
  if (journal.queue.length > 0) sendSoon(sendDelay);
  autoRefresh.start();
});

/** Loads the journal and starts the store, including notifications. */
export const startStore = onceAsync(async (): Promise<typeof GlobalStore> => {
  await loadJournal();
  await GlobalStore.start();
  return GlobalStore;
});

/** Loads the signed-in user and their journal. That is enough to write and send, without any screen. */
export const loadJournal = onceAsync(async (): Promise<void> => {
  connectHooks();
  await claimJournal();
  await GlobalStore.getCi_sessionKey();
  await journal.loadRecent();
});

/**
 * Warns that storage is full. Nobody sees the screen after "Mark as taken" on a notification, so the warning is a
 * notification, too: without a connection, the dose is lost when the phone ends the app.
 */
function warnOfFullPhone(): void {
  showWarning(translations.phone_full);
  if (!appState.isOffScreen()) return;
  void notify({
    id: 'phone_full',
    title: translations.keep_open_title,
    body: translations.phone_full,
    at: Date.now() + 1000,
    data: { type: 'nudge', screen: 'launchApp' },
  }).catch(reportError);
}

/** Sets the callbacks through which lower layers, such as `services`, reach the store and the screens. */
const connectHooks = once(() => {
  startMonitoring();
  appHooks.loginFacts = () => GlobalStore.loginFacts();
  appHooks.units = () => unitsOf();
  appHooks.ask = questions.ask;
  appHooks.tell = questions.tell;
  appHooks.askPlanPerson = async (planName) => (await import('./askPlanPerson')).askPlanPerson(planName);
  appHooks.askPersonName = async (planName) => (await import('./askPlanPerson')).askPersonName(planName);
  // Wait for the first screen, because the language isn't known earlier.
  appHooks.storageUnreadable = (what) =>
    void firstScreenShown.then(() => questions.tell(translations[`stored_${what}`]));
  appHooks.storageFailed = warnOfFullPhone;
  fitbitLogin.onChange = (token) => GlobalStore.setFitbitToken(token);
  fitbitLogin.onRefused = () => GlobalStore.noteFitbitEnd(true);
  setDateOrderReader(() => GlobalStore.isUSDate);
  setFirstWeekday(locale.firstWeekday());
  setSpanishDecimalPoint(locale.usesDecimalPoint());
  reaction(() => GlobalStore.user_id, questions.closeAll);
  appHooks.signInRequired = () => void handleEndedLogin().catch(reportError);
  appHooks.debugReport = (request) => GlobalStore.handleSlackLogs(request);
  appHooks.sendProgress = (left, isRunning) => {
    GlobalStore.setAssyncInProgress(isRunning);
    GlobalStore.setSyncCount(left);
    GlobalStore.setSyncProgress(isRunning ? 1 : 0);
  };
  onRecordsChange((keys, source) => void GlobalStore.followRecords(keys, source).catch(reportError));
});

/** Follows the state of the phone, such as its connection and whether the app is in the foreground. */
const watchPhone = once(() => {
  connection.onChange = handleConnectionChange;
  requestObserver.onResult = connection.reportResult;
  const monitor = new ConnectivityMonitor(connection.setNetworkState);
  connectivity.watch((hasNetwork) => monitor.listener(hasNetwork));
  // Don't wait for the network state.
  void connectivity.current().then(connection.setNetworkState);
  browserBack.start();
  screenFocus.start();
  userActivity.start();
  touchTargets.start();
  when(() => GlobalStore.user_id !== '', persistStorage);
  reaction(
    () => GlobalStore.existing_plans.join(),
    () =>
      void cancelLessonNotification((planId) => !GlobalStore.existing_plans.includes(String(planId))).catch(
        reportError,
      ),
  );
  autorun(() => appBackground.set(GlobalStore.APP_COLORS.BACKGROUND_COLOR, Boolean(GlobalStore.isDark)));
  storeShownLanguage();
  autorun(() => locale.setPageLanguage(languageOf(translations.getLanguage()).dateLocale));
  // An app that was started in the background has no user to call back.
  if (appState.current() === 'foreground') {
    appClosedNotice.start();
    // The phone may have ended the app after the user had left it.
    void GlobalStore.cancelUnfinishedNotice().catch(reportError);
  }
  reaction(
    () => GlobalStore.usePassword,
    () => void appLock.refresh(),
  );
  openWhenUnlocked();
  appState.watch((stage) => {
    appLock.handleStage(stage);
    GlobalStore.updateAppState(stage);
    if (stage === 'foreground') {
      appClosedNotice.start();
      // The user may have freed storage, which was too full for earlier changes.
      void journal.store({}).catch(() => undefined);
      connection.checkNow();
      autoRefresh.onReturn();
    } else {
      if (appState.isOffScreen()) appClosedNotice.pause();
      void sendDueNow().catch(reportError);
    }
    openWaitingTargets();
  });
  // Only store the draft: the user may stay, as after a tap on an email address.
  appState.beforeLeaving(() => {
    const { checkIn } = GlobalStore;
    if (checkIn.hasUnsavedEdit()) void checkIn.persist().catch(reportError);
  });
  // Browsers have no watch, and shouldn't download its code.
  if (Platform.OS !== 'web')
    answerWatch({
      isDark: () => Boolean(GlobalStore.isDark),
      // Wait for the reminders: the watch may have started the app.
      updateReminders: () =>
        GlobalStore.notificationsStart.then(() => GlobalStore.calculateTodaysTotalReminders()),
      place: async () => (await import('@/store/places')).usualPlace(),
    });
});

let wasOffline = false;

/**
 * Notes whether the phone is connected. When it is again, continues everything that waited for a
 * connection.
 */
function handleConnectionChange(isConnected: boolean): void {
  GlobalStore.updateInternetStatus(isConnected);
  if (isConnected) void session.finishLogout().catch(reportError);
  if (isConnected && wasOffline) {
    sync.sender.resetRetryDelays();
    sendSoon(0);
    fitbitLogin.retryRevocations();
    void retryFailedReads().catch(reportError);
    // Load the texts of a language that was chosen while offline.
    translations.setLanguage(chosenLanguage());
  }
  wasOffline = !isConnected;
}

/** How long writes from an earlier session wait after the start, in milliseconds. */
const sendDelay = 25_000;

/** Returns the route of the first screen, such as the sign-in, the wizard or the tabs. */
async function findFirstRoute(): Promise<Route> {
  const plans = journal.get(apiEndpoints.GET_PLAN_LIST_STACK);
  return launchRoute({
    isKnownPhone: (await readStored('isNew')) !== undefined,
    userId: GlobalStore.hasRecords() ? GlobalStore.user_id : '',
    plans: plans?.filter((plan) => !isDeleted(plan)),
    wizards: await storedProgress(),
    goesWithoutPlan: sameId(await readStored('withoutPlan'), GlobalStore.user_id),
    opensCheckIn: GlobalStore.initialRoute,
  });
}
