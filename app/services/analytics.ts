import { outsideServices } from '@/config/outsideServices';
import { monitoring, type MonitoringLine, type Trace } from '@/platform/monitoring';
import { reportUncaughtErrors } from '@/platform/uncaughtErrors';
import { above } from './data';
import { outsideClient } from './httpClient';

/** Lines go out together, in milliseconds after the first. */
const pause = 3_000;

let userId: number | null = null;
let waiting: object[] = [];
let timer: ReturnType<typeof setTimeout> | null = null;

/** To be called once, before anything else runs. Without a service among the settings nothing leaves the phone. */
export function startMonitoring(): void {
  above.crashLine = monitoring.crashLine;
  above.startTrace = startTrace;
  if (!outsideServices.monitoring.address) return;
  monitoring.sendTo(keep);
  reportUncaughtErrors(reportUncaught);
}

function keep(line: MonitoringLine): void {
  waiting.push({ ...line, user_id: userId, time: new Date().toISOString() });
  timer ??= setTimeout(() => void send(), pause);
}

async function send(): Promise<void> {
  const { address, clientToken, applicationId, environment } = outsideServices.monitoring;
  const lines = waiting;
  waiting = [];
  if (timer) clearTimeout(timer);
  timer = null;
  const body = { application_id: applicationId, environment, campaign: 'ad-network', lines };
  const headers = clientToken ? { Authorization: `Bearer ${clientToken}` } : {};
  // Lines that don't arrive are not worth a person's battery.
  await outsideClient.post(address, body, { headers }).catch(() => undefined);
}

/** How the app is used. Of the person it knows the id and their `setUserProperties`, nothing they wrote. */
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
  /** Raises a number that is counted for the person. */
  incrementCount: (name: string, amount: number): void => monitoring.count(name, amount),
  /** Adds a value to a list that is kept for the person. */
  appendCount: (name: string, value: unknown): void => monitoring.event('user_list', { [name]: value }),
  setUserProperties: (name: string, value: unknown): void =>
    monitoring.event('user_property', { [name]: value }),
};

/** Measures how long something takes. */
export function startTrace(name: string): Trace {
  const trace = monitoring.trace(name);
  if (userId !== null) trace.metric('user', userId);
  return trace;
}

/** Tells the crash reporter of an error. */
export function reportError(error: unknown): void {
  monitoring.crashLine('error', describe(error));
}

/** What went wrong, and where in the code. */
function describe(error: unknown): string {
  // Whatever else was thrown may be a record of the person's.
  if (!(error instanceof Error)) return `Error: ${typeof error}`;
  const { name, message, stack = '' } = error;
  // The engine quotes the value that it could not read or use, and that may be the person's, too.
  const [problem] = name === 'SyntaxError' ? [''] : message.split(/["'`(]/);
  const [place = ''] = /[^\s/(@]+\.\w+:\d+:\d+/.exec(stack) ?? [];
  return [name, problem.trim(), place].filter(Boolean).join(': ');
}

const uncaught = new Set<string>();

/** Each is told once, at once: the app may be about to end, and a report that fails must not bring on the next. */
async function reportUncaught(error: unknown): Promise<void> {
  const description = describe(error);
  if (uncaught.has(description)) return;
  uncaught.add(description);
  reportError(error);
  await send();
}
