import { outsideServices } from '@/config/outsideServices';
import { monitoring, type MonitoringLine, type Trace } from '@/platform/monitoring';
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
  if (outsideServices.monitoring.address) monitoring.sendTo(keep);
}

function keep(line: MonitoringLine): void {
  waiting.push({ ...line, user_id: userId, time: new Date().toISOString() });
  timer ??= setTimeout(() => void send(), pause);
}

async function send(): Promise<void> {
  const { address, clientToken, applicationId, environment } = outsideServices.monitoring;
  const lines = waiting;
  waiting = [];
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

/** Tells the crash reporter of an error that was caught. */
export function reportError(error: unknown): void {
  const { name, message } = error instanceof Error ? error : { name: 'Error', message: String(error) };
  // A parser quotes what it could not read, and that may be the person's.
  monitoring.crashLine('error', name === 'SyntaxError' ? name : `${name}: ${message}`);
}
