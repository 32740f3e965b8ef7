import type { TrackerColor } from '@/config/palette';
import type { TextKey } from '@/i18n/translations';
import { entriesOf, type CheckInEntry } from '../checkIn/checkIn';
import { checkInFromLog, withoutFactorsOf } from '../checkIn/logs';
import { stepKinds } from '../logKinds/stepAccess';
import { isMealFactor } from '../logKinds/nutrition';
import { displayName } from '../catalogues/displayName';
import { convertValue } from '../catalogues/measurementUnits';
import { valueText } from '../catalogues/measurementValues';
import { amountText, parseAmount, shownAmount } from '../basics/doses';
import { dayOf } from '../basics/dates';
import { emoji } from '../basics/emoji';
import { logKindOf, logKinds, type LogKindName } from '../logKinds';
import { isWholeDayReading } from '../logKinds/importedEntries';
import { describeNight, createEmptyNight } from '../logKinds/sleep';
import { hasStool, hasUrine, noMovement, stoolFactorCategory, urineFactorCategory } from '../logKinds/stool';
import type { HistorySectionRules } from '../logKinds/types';
import { firstTime, describeNotes } from '../logKinds/descriptionParts';
import type { LogEntry, StoolItem, VitalField } from '../records/records';
import { severityTone, wellnessTone } from '../basics/severity';
import { trackerOfKind, trackers, type TrackerKind } from '../catalogues/trackers';
import { scaleVitals, findVital, vitalOf, type ScaleSection, type Vital } from '../catalogues/vitals';
import { sectionNames } from './sectionNames';
import { recordKindNames, recordKinds, type RecordKind } from './recordKinds';
import * as summaries from '../logKinds/summaries';
import type { HistoryKind, ExtraSection, RecordSection } from './types';
import type { HistoryUnits, EntryDescription } from '../logKinds/entryDescription';

type LoggedSection = Exclude<HistoryKind, RecordSection>;

/** What a log holds of a kind. */
interface KindEntries {
  /** Each entry at its place; nothing for one that says nothing, or that another kind shows. */
  read(log: LogEntry, units: HistoryUnits): (EntryDescription | undefined)[];
  /** The log without the entry at that place. All else in it stays as it is. */
  remove(log: LogEntry, place: number): LogEntry;
  /** Where the check-in shows the entry, when that is not the same place of the kind's own tracker. */
  findStep?(log: LogEntry, place: number): StepPlace;
}

export interface StepPlace {
  tracker: TrackerKind;
  place: number;
}

/** Everything that tells one kind of what logs hold from another. */
export interface LoggedKind extends KindEntries, HistorySectionRules {
  /** Its place among the sections is this tracker's, and its step of the check-in edits the entries. */
  tracker: TrackerKind;
  color: TrackerColor;
  icon: string;
  /** The built-in measurements that it shows. */
  vitals?: readonly Vital[];
}

/** A tracker's own section. */
const trackerLook = (tracker: TrackerKind) => {
  const { color, icon } = trackerOfKind(tracker);
  return { tracker, color, icon };
};

/** A built-in measurement's section. */
const vitalLook = (title: TextKey, color: TrackerColor, icon: string) => ({
  title,
  label: title,
  tracker: 'measurement' as const,
  color,
  icon,
});

/** What a log says of a kind, place by place. */
function describeEntries(
  kind: LogKindName,
  log: LogEntry,
  units: HistoryUnits,
): (EntryDescription | undefined)[] {
  const { entriesIn, describe, numbers } = logKindOf(kind);
  return entriesIn(log).map((entry) => {
    const said = describe?.(entry, log, units);
    return said && numbers ? { ...said, numbers: numbers(entry, units) } : said;
  });
}

const entriesOfKind = (kind: LogKindName): KindEntries => ({
  read: (log, units) => describeEntries(kind, log, units),
  remove: (log, place) => logKindOf(kind).remove(log, (_, at) => at === place),
});

/** The check-in shows a factor with the entry that it was chosen for. */
const factorEntries: KindEntries = {
  ...entriesOfKind('factor'),
  findStep(log, place) {
    const factor = log.factorsArray![place];
    // Those of meals have no food to stand with.
    if (isMealFactor(factor)) return { tracker: 'nutrition', place: 0 };
    const { entries: steps } = checkInFromLog(log);
    const holds = (entry: CheckInEntry) => entry === factor || Boolean(entry.factors?.includes(factor));
    const tracker = stepKinds.find((kind) => entriesOf({ entries: steps }, kind).some(holds)) ?? 'factor';
    return { tracker, place: Math.max(0, entriesOf({ entries: steps }, tracker).findIndex(holds)) };
  },
};

/** The check-in lists measurements of both sorts together. */
const findMeasurementStep = (
  log: LogEntry,
  isMatch: (entry: CheckInEntry<'measurement'>) => boolean,
): StepPlace => ({
  tracker: 'measurement',
  place: Math.max(0, entriesOf(checkInFromLog(log), 'measurement').findIndex(isMatch)),
});

/** Scores of questionnaires stand behind the other measurements. */
const measurementEntries: KindEntries = {
  read: (log, units) => [
    ...describeEntries('measurement', log, units),
    ...describeEntries('assessment', log, units),
  ],
  remove(log, place) {
    const { length } = logKinds.measurement.entriesIn(log);
    return place < length
      ? entriesOfKind('measurement').remove(log, place)
      : entriesOfKind('assessment').remove(log, place - length);
  },
  findStep(log, place) {
    const values = logKinds.measurement.entriesIn(log);
    return place < values.length
      ? findMeasurementStep(log, (entry) => entry === values[place])
      : { tracker: 'assessment', place: place - values.length };
  },
};

/** Cloudy urine is noticed without an amount, too: then it has no entry but that of the movement, and goes with it. */
const withoutStoolEntry = (log: LogEntry, place: number): LogEntry =>
  entriesOfKind('stool').remove(withoutFactorsOf(log, 'stool', place), place);

/** Stool and urine share an entry. What the other says stays. */
const stoolEntries: KindEntries = {
  ...entriesOfKind('stool'),
  remove(log, place) {
    const stool = log.stool_data?.[place];
    if (!stool || !hasUrine(stool)) return withoutStoolEntry(log, place);
    const left = withoutFactorsOf(log, 'stool', place, stoolFactorCategory);
    return changeStool(left, place, { s_type: noMovement, notes: '' });
  },
};

const urineEntries: KindEntries = {
  read: (log) =>
    (log.stool_data ?? []).map((entry) =>
      hasUrine(entry)
        ? {
            name: '',
            value: amountText(entry.urine_quant, 'ml'),
            time: firstTime(entry.start_time, log.date_time),
            ...(!hasStool(entry) && describeNotes(entry.notes)),
            numbers: { ml: parseAmount(entry.urine_quant) },
          }
        : undefined,
    ),
  remove(log, place) {
    const entry = log.stool_data?.[place];
    if (!entry || !hasStool(entry)) return withoutStoolEntry(log, place);
    return changeStool(withoutFactorsOf(log, 'stool', place, urineFactorCategory), place, {
      urine_quant: '',
    });
  },
};

const changeStool = (log: LogEntry, place: number, changes: Partial<StoolItem>): LogEntry => ({
  ...log,
  stool_data: log.stool_data?.map((entry, at) => (at === place ? { ...entry, ...changes } : entry)),
});

/** A night, and how it was: taken out with it or alone. */
const nightEntries: KindEntries = {
  read: (log, units) => describeNight(log.sleep_data, log, units),
  remove(log, place) {
    const unrated = { ...log, sleep_data: { ...log.sleep_data, feeling: null } };
    return place === 1 && logKinds.sleep.entriesIn(unrated).length > 0
      ? unrated
      : { ...withoutFactorsOf(log, 'sleep', 0), sleep_data: createEmptyNight(log.date_time) };
  },
  findStep: () => ({ tracker: 'sleep', place: 0 }),
};

type VitalDescription = Pick<EntryDescription, 'value' | 'tone' | 'numbers'> & { name?: string };

/**
 * Built-in measurements. When one was taken and what was noted, the log may say itself, or the plan's measurement of
 * that name.
 */
const createVitalEntries = (
  fields: readonly VitalField[],
  describe: (value: number, log: LogEntry, units: HistoryUnits, field: VitalField) => VitalDescription,
): KindEntries & { vitals: readonly Vital[] } => ({
  vitals: fields.map(vitalOf),
  read: (log, units) =>
    logKinds.vital.entriesIn(log).map(({ name }) => {
      const { field } = findVital(name)!;
      if (!fields.includes(field)) return undefined;
      const own = log as unknown as Record<string, unknown>;
      const prefix = field === 'bp_top' ? 'bp' : field;
      const listedValue = log.custom_fields.find((value) => value.name === name);
      const time = firstTime(own[`${prefix}_date_time`], listedValue?.start_time, log.date_time);
      return {
        name: '',
        ...describe(parseAmount(log[field]), log, units, field),
        time: listedValue && isWholeDayReading(listedValue, time) ? dayOf(time) : time,
        ...describeNotes(own[`${prefix}_notes`] || listedValue?.notes),
      };
    }),
  remove: (log, place) => logKinds.vital.remove(log, (_, at) => at === place),
  findStep(log, place) {
    const vital = logKinds.vital.entriesIn(log)[place];
    return findMeasurementStep(log, ({ name }) => name === vital.name);
  },
});

/** The measurements from 0 to 10. */
const scaleSections = Object.fromEntries(
  scaleVitals.map(({ field, section, title, color, icon_unicode, best }): [string, LoggedKind] => {
    const toneOf = best === 'high' ? wellnessTone : severityTone;
    const entries = createVitalEntries([field], (value) => ({
      value: shownAmount(value),
      tone: toneOf(value),
      numbers: { value },
    }));
    return [
      section,
      { ...vitalLook(title, color, emoji(icon_unicode)), ...entries, summary: summaries.summarizeAverage },
    ];
  }),
) as Record<ScaleSection, LoggedKind>;

const weightEntries = createVitalEntries(['weight'], (_value, log, units) => {
  const entry = logKinds.vital.entriesIn(log).find(({ name }) => name === vitalOf('weight').name)!;
  const { value, unit } = convertValue(entry, units);
  return { value: valueText(value, unit), numbers: logKinds.vital.numbers!(entry) };
});

const pressureEntries = createVitalEntries(['bp_top'], (top, { bp_bottom }) => ({
  value: valueText({ top, bottom: parseAmount(bp_bottom) }, vitalOf('bp_top').unit),
  numbers: { top, bottom: parseAmount(bp_bottom) },
}));

const calorieEntries = createVitalEntries(
  ['calories_consumed', 'calories_burned'],
  (value, _log, _units, field) => ({
    name: displayName(vitalOf(field).name),
    value: summaries.energyText(value),
    numbers: { [field === 'calories_consumed' ? 'consumed' : 'burned']: value },
  }),
);

/** Kinds whose entries the history reads or takes out in a way of their own. */
const specialEntries: Partial<Record<TrackerKind, KindEntries>> = {
  factor: factorEntries,
  measurement: measurementEntries,
  sleep: nightEntries,
  stool: stoolEntries,
};

/** The sections of the trackers themselves. */
const trackerSections = Object.fromEntries(
  stepKinds.flatMap((kind): [string, LoggedKind][] => {
    const { history } = logKindOf(kind);
    const name = (sectionNames as Partial<Record<TrackerKind, string>>)[kind] ?? kind;
    const row = { ...history!, ...trackerLook(kind), ...(specialEntries[kind] ?? entriesOfKind(kind)) };
    return history ? [[name, row]] : [];
  }),
) as Record<Exclude<LoggedSection, ExtraSection>, LoggedKind>;

/** A row for each kind that logs hold. */
// prettier-ignore
export const loggedKinds: Readonly<Record<LoggedSection, LoggedKind>> = {
  ...trackerSections,
  ...scaleSections,
  weight: { ...vitalLook('Weight', 'weight', '⚖️'), ...weightEntries, summary: summaries.summarizeWeights },
  bp: { ...vitalLook('bloodpressure_1', 'bp', '💓'), ...pressureEntries, summary: summaries.summarizeBloodPressure },
  calories: { ...vitalLook('calories', 'calories', '🔥'), ...calorieEntries, summary: summaries.summarizeCalories },
  urine: { title: 'factor_urine', label: 'factor_urine', ...trackerLook('stool'), icon: '🚽', ...urineEntries, summary: summaries.summarizeUrine },
};

/** Whether logs hold it; else it is a record of its own. */
export const isLoggedKind = (kind: HistoryKind): kind is LoggedSection => kind in loggedKinds;

/** A row for each kind. */
export const historyKinds: Readonly<Record<HistoryKind, LoggedKind | RecordKind>> = {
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
