import type { HistoryUnits } from '@/domain/logKinds/entryWords';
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

/** What stands around a question. */
export interface QuestionWords {
  title?: string;
  /** What the answers do, in a verb. Without a word for no, it is "Cancel". */
  yes: string;
  no?: string;
  /** Yes can't be undone. */
  isDanger?: boolean;
}

/** What the services ask of the floors above them. `startApp` fills it in before anything runs. */
export const above = {
  loginFacts: (): LoginFacts => ({
    fcm_token: '',
    platform_type: '',
    metric_unit: 2,
    app_v: 0,
    time_zone: '',
    u_city: '',
    u_geo: '',
  }),
  /** How many writes are left of the run under way. */
  sendProgress: (_left: number, _isRunning: boolean): void => undefined,
  /** A line for the crash reporter: a tag and details, never what the person wrote. */
  crashLine: (_tag: string, _details: string): void => undefined,
  startTrace: monitoring.trace,
  /** Tells the team of a write or refresh that failed. */
  debugReport: (_request: FailedRequest): void => undefined,
  /** Until the person signs in again, nothing of theirs reaches the service. */
  loginEnded: (): void => undefined,
  /** The phone could not store what the person did: it is full. */
  notStored: (): void => undefined,
  /** Something that was stored on this phone can't be read by this app, and is kept aside. */
  notRead: (_what: StorageProblem): void => undefined,
  /** How the person reads what was logged. */
  units: (): HistoryUnits => ({ isCelsius: true, weight: 'kg' }),
  /** Puts a question with a yes and a no, which cannot be closed otherwise. */
  ask: async (_question: string, _words: QuestionWords): Promise<boolean> => false,
  /** "Who is it for?", asked of a plan: as its `dependent_id`, null for the person themselves. Nothing when they close it. */
  askWhom: async (_planName: string): Promise<Id | null | undefined> => undefined,
  /** Of whom another plan of that name is. Nothing when they close it. */
  askTheirName: async (_planName: string): Promise<string | undefined> => undefined,
  /** Tells something, and waits until it was read. */
  tell: async (_message: string, _title?: string): Promise<void> => undefined,
};

/** The one journal of this phone, its login and its traffic with the web service. */
export const journal = new Journal(storage, (what) => above.notRead(what));

export const session = new Session({
  journal,
  client: httpClient,
  secrets,
  loginFacts: () => above.loginFacts(),
  removeCopies: () => removeFiles('cache'),
  leaveOthers: () => fitbitLogin.end(),
  report: (problem) => above.crashLine('session_issue', problem),
});

export const sync = new Sync({
  journal,
  client: httpClient,
  isConnected: () => connectivity.current(),
  renewSession: async () => {
    const isRenewed = await session.renew();
    if (session.renewal === 'refused') above.loginEnded();
    return isRenewed;
  },
  onProgress: (left, isRunning) => above.sendProgress(left, isRunning),
  onRefused: (writes) => void above.tell(refusalText(writes, above.units())),
  onLost: (writes) => {
    const text = lostText(writes, above.units());
    if (text) void above.tell(text, translations.not_saved);
  },
  onFailedRequest: (request) => {
    above.crashLine('asynclooping_issue', `${request.path} ${request.problem}`);
    above.debugReport(request);
  },
  trace: (name) => above.startTrace(name),
});
