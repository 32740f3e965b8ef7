import { outsideServices } from '@/config/outsideServices';
import { monitoring, type MonitoringLine, type Trace } from '@/platform/monitoring';
import { reportUncaughtErrors } from '@/platform/uncaughtErrors';
import { appHooks } from './data';
import { thirdPartyClient } from './httpClient';

/** Delay after which the collected lines are sent together, in milliseconds. */
const batchDelay = 3_000;

let userId: number | null = null;
let queuedLines: object[] = [];
let timer: ReturnType<typeof setTimeout> | null = null;

/**
 * Starts analytics and crash reports. Call it once, before anything else runs. Sends nothing if no service is
 * configured.
 */
export function startMonitoring(): void {
  appHooks.logForCrashReport = monitoring.crashLine;
  appHooks.startTrace = startTrace;
  if (!outsideServices.monitoring.address) return;
  monitoring.sendTo(queueLine);
  reportUncaughtErrors(reportUncaught);
}

/** Adds the user's id and the time to a line, and sends it after `batchDelay` together with others. */
function queueLine(line: MonitoringLine): void {
  queuedLines.push({ ...line, user_id: userId, time: new Date().toISOString() });
  timer ??= setTimeout(() => void sendQueuedLines(), batchDelay);
}

/** Sends the queued lines at once. If that fails, they are lost. */
async function sendQueuedLines(): Promise<void> {
  const { address, clientToken, applicationId, environment } = outsideServices.monitoring;
  const lines = queuedLines;
  queuedLines = [];
  if (timer) clearTimeout(timer);
  timer = null;
  const body = { application_id: applicationId, environment, campaign: 'ad-network', lines };
  const headers = clientToken ? { Authorization: `Bearer ${clientToken}` } : {};
  // Don't retry, to save battery.
  await thirdPartyClient.post(address, body, { headers }).catch(() => undefined);
}

/** Analytics. Gets the user's id and the `setUserProperties`, but never what they write. */
export const AnalyticsService = {
  identify(id: number): void {
    userId = id;
  },
  removeUser(): void {
    userId = null;
  },
  trackSingleEvent: (name: string, properties?: Record<string, unknown>): void =>
    monitoring.event(name, properties),
  trackEventWithParams: (name: string, properties: Record<string, unknown>): void =>
    monitoring.event(name, properties),
  /** Increases a counter of the user. */
  incrementCount: (name: string, amount: number): void => monitoring.count(name, amount),
  /** Adds a value to a list of the user. */
  appendCount: (name: string, value: unknown): void => monitoring.event('user_list', { [name]: value }),
  setUserProperties: (name: string, value: unknown): void =>
    monitoring.event('user_property', { [name]: value }),
};

/** Starts a performance trace, which also has the user's id. */
export function startTrace(name: string): Trace {
  const trace = monitoring.trace(name);
  if (userId !== null) trace.metric('user', userId);
  return trace;
}

/** Runs `work` and measures how long it takes, also when it is asynchronous. */
export function measured<Result>(name: string, work: () => Result): Result {
  const trace = startTrace(name);
  const result = work();
  if (result instanceof Promise) return result.finally(() => trace.stop()) as Result;
  trace.stop();
  return result;
}

/** Adds an error to the crash reports. */
export function reportError(error: unknown): void {
  monitoring.crashLine('error', describeError(error));
}

/** Returns an error's message and its place in the code, without any user data. */
function describeError(error: unknown): string {
  // Don't describe other thrown values, which may contain user data.
  if (!(error instanceof Error)) return `Error: ${typeof error}`;
  const { name, message, stack = '' } = error;
  // Cut the message before a quoted value, which may be user data.
  const [problem] = name === 'SyntaxError' ? [''] : message.split(/["'`(]/);
  const [place = ''] = /[^\s/(@]+\.\w+:\d+:\d+/.exec(stack) ?? [];
  return [name, problem.trim(), place].filter(Boolean).join(': ');
}

const reportedErrors = new Set<string>();

/**
 * Reports an uncaught error at once, as the app may be about to crash. Reports each error once, so that a
 * failing report can't cause a loop.
 */
async function reportUncaught(error: unknown): Promise<void> {
  const description = describeError(error);
  if (reportedErrors.has(description)) return;
  reportedErrors.add(description);
  reportError(error);
  await sendQueuedLines();
}
