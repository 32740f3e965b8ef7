import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import type { Id } from '@/domain/records/records';
import { connectivity } from '@/platform/connectivity';
import { monitoring } from '@/platform/monitoring';
import { storage } from '@/platform/storage';
import translations from '@/i18n/translations';
import { fitbitLogin } from './fitbit/FitbitLogin';
import { httpClient } from './httpClient';
import { Journal, type StorageProblem } from './journal/Journal';
import { Session, type LoginFacts } from './session';
import { removeFiles } from './removeFiles';
import { secrets } from './secrets';
import { lostText, refusalText } from './refusalText';
import type { FailedRequest } from './sync/WriteSender';
import { Sync } from './sync/Sync';

/** The texts around a yes-no question. */
export interface QuestionTexts {
  title?: string;
  /** Labels of the buttons, as verbs. The default of `no` is "Cancel". */
  yes: string;
  no?: string;
  /** True if "yes" can't be undone. */
  isDanger?: boolean;
}

/**
 * Callbacks into the store and the screens, which services can't import. `startApp` sets them before anything
 * else runs.
 */
export const appHooks = {
  loginFacts: (): LoginFacts => ({
    fcm_token: '',
    platform_type: '',
    metric_unit: 2,
    app_v: 0,
    time_zone: '',
    u_city: '',
    u_geo: '',
  }),
  /** Shows how many writes are left in the current run. */
  sendProgress: (_left: number, _isRunning: boolean): void => undefined,
  /** Adds a line to crash reports: a tag and details, but never the user's data. */
  logForCrashReport: (_tag: string, _details: string): void => undefined,
  startTrace: monitoring.trace,
  /** Reports a failed write or refresh to the developers. */
  debugReport: (_request: FailedRequest): void => undefined,
  /** Asks the user to sign in again. Until then, nothing reaches the service. */
  signInRequired: (): void => undefined,
  /** Tells the user that storage is full and a change wasn't stored. */
  storageFailed: (): void => undefined,
  /** Tells the user that stored data couldn't be read, and was quarantined. */
  storageUnreadable: (_what: StorageProblem): void => undefined,
  /** Returns the units in which the user reads their logs. */
  units: (): HistoryUnits => ({ isCelsius: true, weight: 'kg' }),
  /** Asks a yes-no question that can't be dismissed otherwise. */
  ask: async (_question: string, _words: QuestionTexts): Promise<boolean> => false,
  /**
   * Asks "Who is it for?" about a plan. Resolves to its `dependent_id`, null for the user themselves, and
   * undefined if they close the question.
   */
  askPlanPerson: async (_planName: string): Promise<Id | null | undefined> => undefined,
  /**
   * Asks for the person of another plan with the same name. Resolves to undefined if the user closes the
   * question.
   */
  askPersonName: async (_planName: string): Promise<string | undefined> => undefined,
  /** Shows a message, and resolves when the user has closed it. */
  tell: async (_message: string, _title?: string): Promise<void> => undefined,
};

export const journal = new Journal(storage, (what) => appHooks.storageUnreadable(what));

export const session = new Session({
  journal,
  client: httpClient,
  secrets,
  loginFacts: () => appHooks.loginFacts(),
  removeCopies: () => removeFiles('cache'),
  signOutOfOthers: () => fitbitLogin.signOut(),
  report: (problem) => appHooks.logForCrashReport('session_issue', problem),
});

export const sync = new Sync({
  journal,
  client: httpClient,
  isConnected: () => connectivity.current(),
  renewSession: async () => {
    const isRenewed = await session.renew();
    if (session.lastRenewal === 'refused') appHooks.signInRequired();
    return isRenewed;
  },
  onProgress: (left, isRunning) => appHooks.sendProgress(left, isRunning),
  onRefused: (writes) => void appHooks.tell(refusalText(writes, appHooks.units())),
  onLost: (writes) => {
    const text = lostText(writes, appHooks.units());
    if (text) void appHooks.tell(text, translations.not_saved);
  },
  onFailedRequest: (request) => {
    appHooks.logForCrashReport('asynclooping_issue', `${request.path} ${request.problem}`);
    appHooks.debugReport(request);
  },
  trace: (name) => appHooks.startTrace(name),
});
