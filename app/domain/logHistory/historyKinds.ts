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
import {
  isAboutStool,
  hasUrine,
  noMovement,
  stoolFactorCategory,
  urineFactorCategory,
} from '../logKinds/stool';
import type { HistorySectionRules } from '../logKinds/types';
import { firstValidTime, describeNotes } from '../logKinds/descriptionParts';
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

/**
 * Reads and deletes the entries of a history section in a log. An entry is named by its index in the
 * list that `read` returns.
 */
interface SectionAccess {
  /**
   * Describes each entry. Undefined for entries without content, and for entries that belong to another
   * section.
   */
  read(log: LogEntry, units: HistoryUnits): (EntryDescription | undefined)[];
  /** Returns the log without the entry. Everything else in the log stays. */
  remove(log: LogEntry, place: number): LogEntry;
  /**
   * Finds the entry in the check-in. If missing, it has the same index in the step of the section's
   * tracker.
   */
  findStep?(log: LogEntry, place: number): StepPlace;
}

export interface StepPlace {
  tracker: TrackerKind;
  place: number;
}

/** A section of the log history whose entries are in logs. */
export interface LoggedKind extends SectionAccess, HistorySectionRules {
  /** The tracker that gives the section its position. Its check-in step edits the entries. */
  tracker: TrackerKind;
  color: TrackerColor;
  icon: string;
  vitals?: readonly Vital[];
}

const trackerStyle = (tracker: TrackerKind) => {
  const { color, icon } = trackerOfKind(tracker);
  return { tracker, color, icon };
};

const vitalStyle = (title: TextKey, color: TrackerColor, icon: string) => ({
  title,
  label: title,
  tracker: 'measurement' as const,
  color,
  icon,
});

/** Describes all entries of a kind in the log. Entries without content are undefined. */
function describeEntries(
  kind: LogKindName,
  log: LogEntry,
  units: HistoryUnits,
): (EntryDescription | undefined)[] {
  const { entriesIn, describe, numbers } = logKindOf(kind);
  return entriesIn(log).map((entry) => {
    const description = describe?.(entry, log, units);
    return description && numbers ? { ...description, numbers: numbers(entry, units) } : description;
  });
}

/** Creates the access to a section that shows exactly the entries of one kind. */
const createSectionAccess = (kind: LogKindName): SectionAccess => ({
  read: (log, units) => describeEntries(kind, log, units),
  remove: (log, place) => logKindOf(kind).remove(log, (_, at) => at === place),
});

/** Factors. The check-in shows each with the entry for which it was chosen. */
const factorAccess: SectionAccess = {
  ...createSectionAccess('factor'),
  findStep(log, place) {
    const factor = log.factorsArray![place];
    // Factors of meals belong to the whole step, not to a food.
    if (isMealFactor(factor)) return { tracker: 'nutrition', place: 0 };
    const { entries: steps } = checkInFromLog(log);
    const hasFactor = (entry: CheckInEntry) => entry === factor || Boolean(entry.factors?.includes(factor));
    const tracker = stepKinds.find((kind) => entriesOf({ entries: steps }, kind).some(hasFactor)) ?? 'factor';
    return { tracker, place: Math.max(0, entriesOf({ entries: steps }, tracker).findIndex(hasFactor)) };
  },
};

/** Finds a measurement in the check-in, which lists built-in and other measurements together. */
const findMeasurementStep = (
  log: LogEntry,
  isMatch: (entry: CheckInEntry<'measurement'>) => boolean,
): StepPlace => ({
  tracker: 'measurement',
  place: Math.max(0, entriesOf(checkInFromLog(log), 'measurement').findIndex(isMatch)),
});

/** Measurements, and then the scores of questionnaires. */
const measurementAccess: SectionAccess = {
  read: (log, units) => [
    ...describeEntries('measurement', log, units),
    ...describeEntries('assessment', log, units),
  ],
  remove(log, place) {
    const { length } = logKinds.measurement.entriesIn(log);
    return place < length
      ? createSectionAccess('measurement').remove(log, place)
      : createSectionAccess('assessment').remove(log, place - length);
  },
  findStep(log, place) {
    const values = logKinds.measurement.entriesIn(log);
    return place < values.length
      ? findMeasurementStep(log, (entry) => entry === values[place])
      : { tracker: 'assessment', place: place - values.length };
  },
};

/**
 * Removes a stool entry with all its factors, including those of urine: without an amount, urine has no
 * entry of its own.
 */
const withoutStoolEntry = (log: LogEntry, place: number): LogEntry =>
  createSectionAccess('stool').remove(withoutFactorsOf(log, 'stool', place), place);

/** Stool and urine share an entry, but have separate sections. Deleting one of them keeps the other. */
const stoolAccess: SectionAccess = {
  ...createSectionAccess('stool'),
  /** Deletes the stool. If the entry also has urine, that stays. */
  remove(log, place) {
    const stool = log.stool_data?.[place];
    if (!stool || !hasUrine(stool)) return withoutStoolEntry(log, place);
    const withoutFactors = withoutFactorsOf(log, 'stool', place, stoolFactorCategory);
    return changeStool(withoutFactors, place, { s_type: noMovement, notes: '' });
  },
};

const urineAccess: SectionAccess = {
  read: (log) =>
    (log.stool_data ?? []).map((entry) =>
      hasUrine(entry)
        ? {
            name: '',
            value: amountText(entry.urine_quant, 'ml'),
            time: firstValidTime(entry.start_time, log.date_time),
            ...(!isAboutStool(entry) && describeNotes(entry.notes)),
            numbers: { ml: parseAmount(entry.urine_quant) },
          }
        : undefined,
    ),
  /** Deletes the urine. If the entry also has a stool, that stays. */
  remove(log, place) {
    const entry = log.stool_data?.[place];
    if (!entry || !isAboutStool(entry)) return withoutStoolEntry(log, place);
    return changeStool(withoutFactorsOf(log, 'stool', place, urineFactorCategory), place, {
      urine_quant: '',
    });
  },
};

const changeStool = (log: LogEntry, place: number, changes: Partial<StoolItem>): LogEntry => ({
  ...log,
  stool_data: log.stool_data?.map((entry, at) => (at === place ? { ...entry, ...changes } : entry)),
});

/** A night and its sleep quality. The quality can be deleted alone, and is deleted with the night. */
const nightAccess: SectionAccess = {
  read: (log, units) => describeNight(log.sleep_data, log, units),
  /** Deletes the night or, at index 1, only its sleep quality. */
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
 * Creates the access to built-in measurements. Their time and notes are in the log's own fields, or in
 * its list of measurements.
 */
const createVitalAccess = (
  fields: readonly VitalField[],
  describe: (value: number, log: LogEntry, units: HistoryUnits, field: VitalField) => VitalDescription,
): SectionAccess & { vitals: readonly Vital[] } => ({
  vitals: fields.map(vitalOf),
  read: (log, units) =>
    logKinds.vital.entriesIn(log).map(({ name }) => {
      const { field } = findVital(name)!;
      if (!fields.includes(field)) return undefined;
      const logFields = log as unknown as Record<string, unknown>;
      const prefix = field === 'bp_top' ? 'bp' : field;
      const listedValue = log.custom_fields.find((value) => value.name === name);
      const time = firstValidTime(logFields[`${prefix}_date_time`], listedValue?.start_time, log.date_time);
      return {
        name: '',
        ...describe(parseAmount(log[field]), log, units, field),
        time: listedValue && isWholeDayReading(listedValue, time) ? dayOf(time) : time,
        ...describeNotes(logFields[`${prefix}_notes`] || listedValue?.notes),
      };
    }),
  remove: (log, place) => logKinds.vital.remove(log, (_, at) => at === place),
  findStep(log, place) {
    const vital = logKinds.vital.entriesIn(log)[place];
    return findMeasurementStep(log, ({ name }) => name === vital.name);
  },
});

/** The sections of built-in measurements with a scale from 0 to 10. */
const scaleSections = Object.fromEntries(
  scaleVitals.map(({ field, section, title, color, icon_unicode, best }): [string, LoggedKind] => {
    const toneOf = best === 'high' ? wellnessTone : severityTone;
    const entries = createVitalAccess([field], (value) => ({
      value: shownAmount(value),
      tone: toneOf(value),
      numbers: { value },
    }));
    return [
      section,
      { ...vitalStyle(title, color, emoji(icon_unicode)), ...entries, summary: summaries.summarizeAverage },
    ];
  }),
) as Record<ScaleSection, LoggedKind>;

const weightAccess = createVitalAccess(['weight'], (_value, log, units) => {
  const entry = logKinds.vital.entriesIn(log).find(({ name }) => name === vitalOf('weight').name)!;
  const { value, unit } = convertValue(entry, units);
  return { value: valueText(value, unit), numbers: logKinds.vital.numbers!(entry) };
});

const pressureAccess = createVitalAccess(['bp_top'], (top, { bp_bottom }) => ({
  value: valueText({ top, bottom: parseAmount(bp_bottom) }, vitalOf('bp_top').unit),
  numbers: { top, bottom: parseAmount(bp_bottom) },
}));

const calorieAccess = createVitalAccess(
  ['calories_consumed', 'calories_burned'],
  (value, _log, _units, field) => ({
    name: displayName(vitalOf(field).name),
    value: summaries.energyText(value),
    numbers: { [field === 'calories_consumed' ? 'consumed' : 'burned']: value },
  }),
);

/** Trackers whose sections can't use `createSectionAccess`. */
const specialAccess: Partial<Record<TrackerKind, SectionAccess>> = {
  factor: factorAccess,
  measurement: measurementAccess,
  sleep: nightAccess,
  stool: stoolAccess,
};

const trackerSections = Object.fromEntries(
  stepKinds.flatMap((kind): [string, LoggedKind][] => {
    const { history } = logKindOf(kind);
    const name = (sectionNames as Partial<Record<TrackerKind, string>>)[kind] ?? kind;
    const section = {
      ...history!,
      ...trackerStyle(kind),
      ...(specialAccess[kind] ?? createSectionAccess(kind)),
    };
    return history ? [[name, section]] : [];
  }),
) as Record<Exclude<LoggedSection, ExtraSection>, LoggedKind>;

// prettier-ignore
export const loggedKinds: Readonly<Record<LoggedSection, LoggedKind>> = {
  ...trackerSections,
  ...scaleSections,
  weight: { ...vitalStyle('Weight', 'weight', '⚖️'), ...weightAccess, summary: summaries.summarizeWeights },
  bp: { ...vitalStyle('bloodpressure_1', 'bp', '💓'), ...pressureAccess, summary: summaries.summarizeBloodPressure },
  calories: { ...vitalStyle('calories', 'calories', '🔥'), ...calorieAccess, summary: summaries.summarizeCalories },
  urine: { title: 'factor_urine', label: 'factor_urine', ...trackerStyle('stool'), icon: '🚽', ...urineAccess, summary: summaries.summarizeUrine },
};

/** True if the entries are in logs. Others, such as appointments, are records of their own. */
export const isLoggedKind = (kind: HistoryKind): kind is LoggedSection => kind in loggedKinds;

export const historyKinds: Readonly<Record<HistoryKind, LoggedKind | RecordKind>> = {
  ...loggedKinds,
  ...recordKinds,
};

/** In the default order of trackers. Sections of the same tracker keep the order above. */
export const historyKindNames: readonly HistoryKind[] = [
  ...trackers.flatMap(({ kind }) =>
    (Object.keys(loggedKinds) as LoggedSection[]).filter((name) => loggedKinds[name].tracker === kind),
  ),
  ...recordKindNames,
];
