import { autorun, reaction, when } from 'mobx';
import { Platform } from 'react-native';
import { registerScreens } from '@/components/pages/hasScreen';
import { showToast } from '@/components/sheets/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { beginWeeksWith } from '@/domain/basics/dates';
import type { Route } from '@/domain/catalogues/route';
import { launchRoute } from '@/domain/waysIn/launchRoute';
import { isDeleted } from '@/domain/plans/planList';
import { followDateOrder } from '@/i18n/dates';
import { sameId } from '@/domain/basics/same';
import { languageOf, languagesBehind } from '@/i18n/languages';
import { writeSpanishWithPoint } from '@/i18n/numbers';
import translations, { chosenLanguage, loadRecordedNames } from '@/i18n/translations';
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
import { retryFailedReads } from '@/services/requestHelpers';
import { sendNow, sendSoon } from '@/services/sendSoon';
import { answerWatch } from '@/services/watchMessages';
import { storedProgress } from '@/services/wizardProgress';
import GlobalStore from '@/store/GlobalStore';
import { syncQuoteWidget } from '@/store/quoteWidget';
import { withoutPlanKey } from '@/store/plans';
import { onRecordsChange } from '@/store/records';
import { storeShownLanguage } from '@/store/shownLanguage';
import { readStored } from '@/store/stored';
import { unitsOf } from '@/store/units';
import { mendFirstStart } from './firstStart';
import { openWaiting, openWhenUnlocked } from './intents';
import { keepOpen } from './keepOpen';
import { keepUpToDate } from './keepUpToDate';
import { appLock } from './lock';
import { offerWaysIn } from './offers';
import { once, untilDone } from './once';
import { ownJournal } from './ownJournal';
import { questions } from './questions';
import { routes, tabs } from './routes';
import { endedLogin } from './signOut';
import { placeLostPhoto } from './lostPhoto';
import { listenToSources } from './sources';

/**
 * Everything that happens before the first screen, in its order. Tells which screen that is. Nothing is read, written,
 * sent or shown before the journal is here.
 */
export const startApp = untilDone(async (): Promise<Route> => {
  registerScreens([...tabs, ...routes]);
  await loadJournal();
  await mendFirstStart().catch(reportError);
  await startStore();
  await appLock.start();
  followPhone();
  void listenToSources().catch(reportError);
  return decideLaunch();
});

let showFirstScreen: () => void;
const firstScreen = new Promise<void>((resolve) => (showFirstScreen = resolve));

/** What the first screen need not wait for. */
export const afterStart = once(() => {
  showFirstScreen();
  // All of them at once would hold up the first sign-in on a slow line.
  when(
    () => GlobalStore.hasRecords(),
    () => {
      autorun(() => cacheAppFiles(languagesBehind(chosenLanguage())));
      void loadRecordedNames().catch(() => undefined);
    },
  );
  offerWaysIn();
  syncQuoteWidget();
  void GlobalStore.countStart().catch(reportError);
  when(
    () => GlobalStore.hasRecords(),
    () => void GlobalStore.flushLegacyModuleSettings().catch(reportError),
  );
  void placeLostPhoto().catch(reportError);
  void removeSharedPictures().catch(reportError);
  // What waits from earlier is sent a while after the first screen.
  if (journal.queue.length > 0) sendSoon(sendAfterStart);
  keepUpToDate.atStart();
});

/** The store with all that rests on it, the notifications among them. */
export const startStore = untilDone(async (): Promise<typeof GlobalStore> => {
  await loadJournal();
  await GlobalStore.start();
  return GlobalStore;
});

/** Who is signed in, and their journal: enough to send and to write, without any screen. */
export const loadJournal = untilDone(async (): Promise<void> => {
  wire();
  await ownJournal();
  await GlobalStore.getCi_sessionKey();
  await journal.loadRecent();
});

/** Gives the lower floors what they ask of the upper ones. */
const wire = once(() => {
  startMonitoring();
  appHooks.loginFacts = () => GlobalStore.loginFacts();
  appHooks.units = () => unitsOf();
  appHooks.ask = questions.ask;
  appHooks.tell = questions.tell;
  appHooks.askWhom = async (planName) => (await import('./askWhom')).askWhom(planName);
  appHooks.askTheirName = async (planName) => (await import('./askWhom')).askTheirName(planName);
  // A start reads the journal before it knows the person's language.
  appHooks.storageUnreadable = (what) =>
    void firstScreen.then(() => questions.tell(translations[`stored_${what}`]));
  appHooks.storageFailed = () => showToast(translations.phone_full, { kind: 'error' });
  fitbitLogin.onChange = (token) => GlobalStore.setFitbitToken(token);
  fitbitLogin.onRefused = () => GlobalStore.noteFitbitEnd(true);
  followDateOrder(() => GlobalStore.isUSDate);
  beginWeeksWith(locale.firstWeekday());
  writeSpanishWithPoint(locale.usesDecimalPoint());
  reaction(() => GlobalStore.user_id, questions.withdraw);
  appHooks.signInRequired = () => void endedLogin().catch(reportError);
  appHooks.debugReport = (request) => GlobalStore.handleSlackLogs(request);
  appHooks.sendProgress = (left, isRunning) => {
    GlobalStore.setAssyncInProgress(isRunning);
    GlobalStore.setSyncCount(left);
    GlobalStore.setSyncProgress(isRunning ? 1 : 0);
  };
  onRecordsChange((keys, source) => void GlobalStore.followRecords(keys, source).catch(reportError));
});

const followPhone = once(() => {
  connection.onChange = followConnection;
  requestObserver.onResult = connection.reportResult;
  const monitor = new ConnectivityMonitor(connection.setNetworkState);
  connectivity.watch((hasNetwork) => monitor.listener(hasNetwork));
  // The first screens need not wait until the network has found its feet.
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
  // Of an app that started in the background, nobody knows.
  if (appState.current() === 'foreground') keepOpen.start();
  reaction(
    () => GlobalStore.usePassword,
    () => void appLock.refresh(),
  );
  openWhenUnlocked();
  appState.watch((stage) => {
    appLock.follow(stage);
    GlobalStore.updateAppState(stage);
    if (stage === 'foreground') {
      keepOpen.start();
      connection.checkNow();
      keepUpToDate.onReturn();
    } else {
      if (appState.isOffScreen()) keepOpen.pause();
      void sendNow().catch(reportError);
    }
    openWaiting();
  });
  // Browsers have none, and don't even fetch its code.
  if (Platform.OS !== 'web')
    answerWatch({
      isDark: () => Boolean(GlobalStore.isDark),
      place: async () => (await import('@/store/places')).usualPlace(),
    });
});

let wasOffline = false;

/** What waited for a connection goes on when it is back. */
function followConnection(isConnected: boolean): void {
  GlobalStore.updateInternetStatus(isConnected);
  if (isConnected) void session.finishLogout().catch(reportError);
  if (isConnected && wasOffline) {
    sync.sender.resetRetryDelays();
    sendSoon(0);
    fitbitLogin.retryRevocations();
    void retryFailedReads().catch(reportError);
    // One that was chosen without a connection has no texts yet.
    translations.setLanguage(chosenLanguage());
  }
  wasOffline = !isConnected;
}

/** The first screens come before what waits from earlier, in milliseconds. */
const sendAfterStart = 25_000;

async function decideLaunch(): Promise<Route> {
  const plans = journal.get(apiEndpoints.GET_PLAN_LIST_STACK);
  return launchRoute({
    isKnownPhone: (await readStored('isNew')) !== undefined,
    userId: GlobalStore.hasRecords() ? GlobalStore.user_id : '',
    plans: plans?.filter((plan) => !isDeleted(plan)),
    wizards: await storedProgress(),
    goesWithoutPlan: sameId(await readStored(withoutPlanKey), GlobalStore.user_id),
    opensCheckIn: GlobalStore.initialRoute,
  });
}
