import { activity } from './activity';
import { assessment } from './assessment';
import { cycle } from './cycle';
import { diary } from './diary';
import { factor } from './factor';
import { fluid } from './fluid';
import { measurement } from './measurement';
import { medication } from './medication';
import { mood } from './mood';
import { nutrition } from './nutrition';
import { sleep } from './sleep';
import { stool } from './stool';
import { symptom } from './symptom';
import { therapy } from './therapy';
import type { TrackerKind } from '../catalogues/trackers';
import type { LogKind } from './types';
import { vital } from './vital';
import { weather } from './weather';

/**
 * All kinds of log entries. In this order, a check-in assigns its entries to logs. If the kind is known only
 * at runtime, use `logKindOf`.
 */
export const logKinds = {
  medication,
  symptom,
  activity,
  therapy,
  stool,
  weather,
  mood,
  nutrition,
  fluid,
  factor,
  measurement,
  vital,
  assessment,
  sleep,
  cycle,
  diary,
} satisfies Record<TrackerKind | 'vital', LogKind<any, any>>;

export type LogKindName = keyof typeof logKinds;

/** The types of the entries, as logs store them. */
export type LogEntries = { [Kind in LogKindName]: ReturnType<(typeof logKinds)[Kind]['empty']> };

export const logKindOf = (kind: LogKindName): LogKind<any, any> => logKinds[kind];

export const logKindNames = Object.keys(logKinds) as LogKindName[];
