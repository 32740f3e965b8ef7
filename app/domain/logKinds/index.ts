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
 * What can be logged: a row for each kind, in the order in which the entries of a check-in find their log. Who knows
 * the kind only when running looks its row up with `logKindOf`.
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

/** The entries in the form in which a log keeps them. */
export type LogEntries = { [Kind in LogKindName]: ReturnType<(typeof logKinds)[Kind]['empty']> };

export const logKindOf = (kind: LogKindName): LogKind<any, any> => logKinds[kind];

export const logKindNames = Object.keys(logKinds) as LogKindName[];
