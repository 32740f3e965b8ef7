import type { TrackerColor } from '@/config/palette';
import type { TextKey } from '@/i18n/translations';
import { entriesOf, type CheckInEntry } from '../checkIn/checkIn';
import { checkInFrom, withoutNoticed } from '../checkIn/logs';
import { stepKinds } from '../logKinds/inLog';
import { isOfMeal } from '../logKinds/nutrition';
import { displayName } from '../catalogues/displayName';
import { valueIn } from '../catalogues/measuredUnits';
import { valueText } from '../catalogues/measuredValues';
import { amountText, doseAmount, shownAmount } from '../basics/doses';
import { dayOf } from '../basics/dates';
import { emoji } from '../basics/emoji';
import { logKindOf, logKinds, type LogKindName } from '../logKinds';
import { isOfWholeDay } from '../logKinds/asRead';
import { nightWords, noSleep } from '../logKinds/sleep';
import { hasStool, hasUrine, noMovement, stoolFactors, urineFactors } from '../logKinds/stool';
import type { HistoryRow } from '../logKinds/types';
import { firstTime, notesOf } from '../logKinds/wording';
import type { LogEntry, StoolItem, VitalField } from '../records/records';
import { severityTone, wellnessTone } from '../basics/severity';
import { trackerOfKind, trackers, type TrackerKind } from '../catalogues/trackers';
import { scales, vitalNamed, vitalOf, type ScaleSection, type Vital } from '../catalogues/vitals';
import { sectionNames } from './sectionNames';
import { recordKindNames, recordKinds, type RecordKindRow } from './recordKinds';
import * as summaries from '../logKinds/summaries';
import type { HistoryKind, OwnSection, RecordSection } from './types';
import type { HistoryUnits, HistoryWords } from '../logKinds/entryWords';

type LoggedSection = Exclude<HistoryKind, RecordSection>;

/** What a log holds of a kind. */
interface Held {
  /** Each entry at its place; nothing for one that says nothing, or that another kind shows. */
  read(log: LogEntry, units: HistoryUnits): (HistoryWords | undefined)[];
  /** The log without the entry at that place. All else in it stays as it is. */
  takeOut(log: LogEntry, place: number): LogEntry;
  /** Where the check-in shows the entry, when that is not the same place of the kind's own tracker. */
  stepOf?(log: LogEntry, place: number): StepPlace;
}

export interface StepPlace {
  tracker: TrackerKind;
  place: number;
}

/** Everything that tells one kind of what logs hold from another. */
export interface LoggedKindRow extends Held, HistoryRow {
  /** Its place among the sections is this tracker's, and its step of the check-in edits the entries. */
  tracker: TrackerKind;
  color: TrackerColor;
  icon: string;
  /** The built-in measurements that it shows. */
  vitals?: readonly Vital[];
}

/** A tracker's own section. */
const ofTracker = (tracker: TrackerKind) => {
  const { color, icon } = trackerOfKind(tracker);
  return { tracker, color, icon };
};

/** A built-in measurement's section. */
const ofVital = (title: TextKey, color: TrackerColor, icon: string) => ({
  title,
  label: title,
  tracker: 'measurement' as const,
  color,
  icon,
});

/** What a log says of a kind, place by place. */
function wordsFor(kind: LogKindName, log: LogEntry, units: HistoryUnits): (HistoryWords | undefined)[] {
  const { entriesIn, words, numbers } = logKindOf(kind);
  return entriesIn(log).map((entry) => {
    const said = words?.(entry, log, units);
    return said && numbers ? { ...said, numbers: numbers(entry, units) } : said;
  });
}

const entries = (kind: LogKindName): Held => ({
  read: (log, units) => wordsFor(kind, log, units),
  takeOut: (log, place) => logKindOf(kind).remove(log, (_, at) => at === place),
});

/** The check-in shows a factor with the entry that it was chosen for. */
const factors: Held = {
  ...entries('factor'),
  stepOf(log, place) {
    const factor = log.factorsArray![place];
    // Those of meals have no food to stand with.
    if (isOfMeal(factor)) return { tracker: 'nutrition', place: 0 };
    const { entries: steps } = checkInFrom(log);
    const holds = (entry: CheckInEntry) => entry === factor || Boolean(entry.factors?.includes(factor));
    const tracker = stepKinds.find((kind) => entriesOf({ entries: steps }, kind).some(holds)) ?? 'factor';
    return { tracker, place: Math.max(0, entriesOf({ entries: steps }, tracker).findIndex(holds)) };
  },
};

/** The check-in lists measurements of both sorts together. */
const measuredAt = (log: LogEntry, isIt: (entry: CheckInEntry<'measurement'>) => boolean): StepPlace => ({
  tracker: 'measurement',
  place: Math.max(0, entriesOf(checkInFrom(log), 'measurement').findIndex(isIt)),
});

/** Scores of questionnaires stand behind the other measurements. */
const measurements: Held = {
  read: (log, units) => [...wordsFor('measurement', log, units), ...wordsFor('assessment', log, units)],
  takeOut(log, place) {
    const { length } = logKinds.measurement.entriesIn(log);
    return place < length
      ? entries('measurement').takeOut(log, place)
      : entries('assessment').takeOut(log, place - length);
  },
  stepOf(log, place) {
    const values = logKinds.measurement.entriesIn(log);
    return place < values.length
      ? measuredAt(log, (entry) => entry === values[place])
      : { tracker: 'assessment', place: place - values.length };
  },
};

/** Cloudy urine is noticed without an amount, too: then it has no entry but that of the movement, and goes with it. */
const wholeStool = (log: LogEntry, place: number): LogEntry =>
  entries('stool').takeOut(withoutNoticed(log, 'stool', place), place);

/** Stool and urine share an entry. What the other says stays. */
const stools: Held = {
  ...entries('stool'),
  takeOut(log, place) {
    const stool = log.stool_data?.[place];
    if (!stool || !hasUrine(stool)) return wholeStool(log, place);
    const left = withoutNoticed(log, 'stool', place, stoolFactors);
    return withStool(left, place, { s_type: noMovement, notes: '' });
  },
};

const urines: Held = {
  read: (log) =>
    (log.stool_data ?? []).map((entry) =>
      hasUrine(entry)
        ? {
            name: '',
            value: amountText(entry.urine_quant, 'ml'),
            time: firstTime(entry.start_time, log.date_time),
            ...(!hasStool(entry) && notesOf(entry.notes)),
            numbers: { ml: doseAmount(entry.urine_quant) },
          }
        : undefined,
    ),
  takeOut(log, place) {
    const entry = log.stool_data?.[place];
    if (!entry || !hasStool(entry)) return wholeStool(log, place);
    return withStool(withoutNoticed(log, 'stool', place, urineFactors), place, { urine_quant: '' });
  },
};

const withStool = (log: LogEntry, place: number, changes: Partial<StoolItem>): LogEntry => ({
  ...log,
  stool_data: log.stool_data?.map((entry, at) => (at === place ? { ...entry, ...changes } : entry)),
});

/** A night, and how it was: taken out with it or alone. */
const nights: Held = {
  read: (log, units) => nightWords(log.sleep_data, log, units),
  takeOut(log, place) {
    const unrated = { ...log, sleep_data: { ...log.sleep_data, feeling: null } };
    return place === 1 && logKinds.sleep.entriesIn(unrated).length > 0
      ? unrated
      : { ...withoutNoticed(log, 'sleep', 0), sleep_data: noSleep(log.date_time) };
  },
  stepOf: () => ({ tracker: 'sleep', place: 0 }),
};

type VitalWords = Pick<HistoryWords, 'value' | 'tone' | 'numbers'> & { name?: string };

/**
 * Built-in measurements. When one was taken and what was noted, the log may say itself, or the plan's measurement of
 * that name.
 */
const vitals = (
  fields: readonly VitalField[],
  say: (value: number, log: LogEntry, units: HistoryUnits, field: VitalField) => VitalWords,
): Held & { vitals: readonly Vital[] } => ({
  vitals: fields.map(vitalOf),
  read: (log, units) =>
    logKinds.vital.entriesIn(log).map(({ name }) => {
      const { field } = vitalNamed(name)!;
      if (!fields.includes(field)) return undefined;
      const own = log as unknown as Record<string, unknown>;
      const prefix = field === 'bp_top' ? 'bp' : field;
      const listed = log.custom_fields.find((one) => one.name === name);
      const time = firstTime(own[`${prefix}_date_time`], listed?.start_time, log.date_time);
      return {
        name: '',
        ...say(doseAmount(log[field]), log, units, field),
        time: listed && isOfWholeDay(listed, time) ? dayOf(time) : time,
        ...notesOf(own[`${prefix}_notes`] || listed?.notes),
      };
    }),
  takeOut: (log, place) => logKinds.vital.remove(log, (_, at) => at === place),
  stepOf(log, place) {
    const vital = logKinds.vital.entriesIn(log)[place];
    return measuredAt(log, ({ name }) => name === vital.name);
  },
});

/** The measurements from 0 to 10. */
const scaleSections = Object.fromEntries(
  scales.map(({ field, section, title, color, icon_unicode, best }): [string, LoggedKindRow] => {
    const toneOf = best === 'high' ? wellnessTone : severityTone;
    const held = vitals([field], (value) => ({
      value: shownAmount(value),
      tone: toneOf(value),
      numbers: { value },
    }));
    return [section, { ...ofVital(title, color, emoji(icon_unicode)), ...held, summary: summaries.average }];
  }),
) as Record<ScaleSection, LoggedKindRow>;

const weight = vitals(['weight'], (_value, log, units) => {
  const entry = logKinds.vital.entriesIn(log).find(({ name }) => name === vitalOf('weight').name)!;
  const { value, unit } = valueIn(entry, units);
  return { value: valueText(value, unit), numbers: logKinds.vital.numbers!(entry) };
});

const pressure = vitals(['bp_top'], (top, { bp_bottom }) => ({
  value: valueText({ top, bottom: doseAmount(bp_bottom) }, vitalOf('bp_top').unit),
  numbers: { top, bottom: doseAmount(bp_bottom) },
}));

const energies = vitals(['calories_consumed', 'calories_burned'], (value, _log, _units, field) => ({
  name: displayName(vitalOf(field).name),
  value: summaries.energyText(value),
  numbers: { [field === 'calories_consumed' ? 'consumed' : 'burned']: value },
}));

/** Kinds whose entries the history reads or takes out in a way of their own. */
const heldApart: Partial<Record<TrackerKind, Held>> = {
  factor: factors,
  measurement: measurements,
  sleep: nights,
  stool: stools,
};

/** The sections of the trackers themselves. */
const ownSections = Object.fromEntries(
  stepKinds.flatMap((kind): [string, LoggedKindRow][] => {
    const { history } = logKindOf(kind);
    const name = (sectionNames as Partial<Record<TrackerKind, string>>)[kind] ?? kind;
    const row = { ...history!, ...ofTracker(kind), ...(heldApart[kind] ?? entries(kind)) };
    return history ? [[name, row]] : [];
  }),
) as Record<Exclude<LoggedSection, OwnSection>, LoggedKindRow>;

/** A row for each kind that logs hold. */
// prettier-ignore
export const loggedKinds: Readonly<Record<LoggedSection, LoggedKindRow>> = {
  ...ownSections,
  ...scaleSections,
  weight: { ...ofVital('Weight', 'weight', '⚖️'), ...weight, summary: summaries.weights },
  bp: { ...ofVital('bloodpressure_1', 'bp', '💓'), ...pressure, summary: summaries.pressures },
  calories: { ...ofVital('calories', 'calories', '🔥'), ...energies, summary: summaries.energies },
  urine: { title: 'factor_urine', label: 'factor_urine', ...ofTracker('stool'), icon: '🚽', ...urines, summary: summaries.urineAmounts },
};

/** Whether logs hold it; else it is a record of its own. */
export const isLogged = (kind: HistoryKind): kind is LoggedSection => kind in loggedKinds;

/** A row for each kind. */
export const historyKinds: Readonly<Record<HistoryKind, LoggedKindRow | RecordKindRow>> = {
  ...loggedKinds,
  ...recordKinds,
};

/** In the order of trackers. Those of one tracker stand on a day's card in the order above. */
export const historyKindNames: readonly HistoryKind[] = [
  ...trackers.flatMap(({ kind }) =>
    (Object.keys(loggedKinds) as LoggedSection[]).filter((name) => loggedKinds[name].tracker === kind),
  ),
  ...recordKindNames,
];
