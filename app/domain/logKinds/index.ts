import { dayOf } from '../dates';
import { doseAmount, doseText } from '../doses';
import { shortDuration } from '../durations';
import { isVital, vitalFields, vitalNames } from './logIndex';
import { moodOf, noSleep } from './logs';
import type {
  ActivityLogItem,
  AdherenceItem,
  CycleRecord,
  Factor,
  FluidLogItem,
  LogEntry,
  MeasurementValue,
  MoodRecord,
  NutritionLogItem,
  SleepRecord,
  StoolItem,
  SymptomItem,
  TherapyLogItem,
  WeatherItem,
} from '../records';
import { loggedLists, type LoggedRow } from './loggedLists';
import type { TrackerKind } from '../trackers';

/** A built-in measurement. The blood pressure has two values. */
interface VitalEntry {
  name: string;
  value: number | string | { top: number | string; bottom: number | string };
}

export type DiaryEntry = Pick<
  LogEntry,
  'msg' | 'diaryTitle' | 'diaryDate' | 'picture_url' | 'picture_caption'
>;

/** What can be logged, in the form in which a log keeps it. */
export interface LogEntries {
  medication: AdherenceItem;
  symptom: SymptomItem;
  measurement: MeasurementValue;
  vital: VitalEntry;
  assessment: MeasurementValue;
  activity: ActivityLogItem;
  nutrition: NutritionLogItem;
  therapy: TherapyLogItem;
  fluid: FluidLogItem;
  stool: StoolItem;
  weather: WeatherItem;
  factor: Factor;
  mood: MoodRecord;
  sleep: SleepRecord;
  cycle: CycleRecord;
  diary: DiaryEntry;
}

export type LogKindName = keyof LogEntries;

/** Everything that tells one kind of entry from another. */
interface LogKind<Entry> {
  /** What the log holds of the kind. */
  entriesIn(log: LogEntry): Entry[];
  /** The log with one entry more; a kind of which a log holds one takes the place of the one before. */
  add(log: LogEntry, entry: Entry): LogEntry;
  /** The log without these entries. All else in it stays as it is. */
  remove(log: LogEntry, isIt: (entry: Entry, place: number) => boolean): LogEntry;
  name(entry: Entry): string;
  /** What was logged, to read. */
  value(entry: Entry): string;
  /** "YYYY-MM-DD HH:mm:ss". Its day is the day of the log that the entry belongs in. */
  time(entry: Entry): string;
  /** The field with the answered reminder. Without one, the log as a whole names it. */
  reminder?: keyof Entry;
}

type Holding<Entry> = Pick<LogKind<Entry>, 'entriesIn' | 'add' | 'remove'>;

/** Entries that stand in a list of the log, which kinds may share. */
function inList<Entry>(
  list: keyof LogEntry,
  isOfKind: (item: Entry) => boolean = () => true,
): Holding<Entry> {
  const itemsOf = (log: LogEntry) => (log[list] ?? []) as Entry[];
  const entriesIn = (log: LogEntry) => itemsOf(log).filter(isOfKind);
  return {
    entriesIn,
    add: (log, entry) => ({ ...log, [list]: [...itemsOf(log), entry] }),
    remove(log, isIt) {
      const gone = new Set(entriesIn(log).filter(isIt));
      return { ...log, [list]: itemsOf(log).filter((item) => !gone.has(item)) };
    },
  };
}

/** A kind of which a log holds one entry. `write` gives the log's fields for it, and those of a log without one. */
function once<Entry>(
  read: (log: LogEntry) => Entry | 0 | null | undefined | false,
  write: (entry: Entry | undefined, log: LogEntry) => Partial<LogEntry>,
): Holding<Entry> {
  const entriesIn = (log: LogEntry) => {
    const entry = read(log);
    return entry ? [entry] : [];
  };
  return {
    entriesIn,
    add: (log, entry) => ({ ...log, ...write(entry, log) }),
    remove: (log, isIt) => (entriesIn(log).some(isIt) ? { ...log, ...write(undefined, log) } : log),
  };
}

/** What reminders and past entries know of a kind as well. */
function listed<Entry>(kind: TrackerKind, isOfKind?: (item: Entry) => boolean) {
  const row = loggedLists.find((one) => one.kind === kind)!;
  const text = (field: string) => (entry: Entry) => String((entry as LoggedRow)[field] ?? '');
  return {
    ...inList<Entry>(row.list, isOfKind),
    name: text(row.name),
    value: (entry: Entry) => row.value(entry as LoggedRow),
    time: text(row.time),
    reminder: row.reminder as keyof Entry,
  };
}

const isScore = ({ unit }: MeasurementValue): boolean => unit === 'score' || unit === 'sum';

const vitals: Holding<VitalEntry> = {
  entriesIn: (log) =>
    vitalFields
      .filter((field) => doseAmount(log[field]) > 0)
      .map((field) => ({
        name: vitalNames[field],
        value: field === 'bp_top' ? { top: log.bp_top, bottom: log.bp_bottom } : log[field],
      })),
  add(log, { name, value }) {
    if (typeof value === 'object') return { ...log, bp_top: value.top, bp_bottom: value.bottom };
    const field = vitalFields.find((one) => vitalNames[one] === name);
    return field ? { ...log, [field]: doseAmount(value) } : log;
  },
  remove(log, isIt) {
    const gone = vitals
      .entriesIn(log)
      .filter(isIt)
      .map(({ name }) => name);
    const isGone = (name: string) => gone.includes(name);
    const fields = vitalFields.filter((field) => isGone(vitalNames[field])).map((field) => [field, 0]);
    return {
      ...log,
      ...Object.fromEntries(fields),
      ...(isGone(vitalNames.bp_top) && { bp_bottom: 0 }),
      // The check-in lists them among the plan's measurements as well.
      custom_fields: log.custom_fields.filter(({ name }) => !isGone(name)),
    };
  },
};

const factors = inList<Factor>('factorsArray');

const diaryFields = ({
  msg,
  diaryTitle,
  diaryDate,
  picture_url,
  picture_caption,
}: DiaryEntry): DiaryEntry => ({
  msg,
  diaryTitle,
  diaryDate,
  picture_url,
  picture_caption,
});
const noDiary: DiaryEntry = {
  msg: '',
  diaryTitle: '',
  diaryDate: null,
  picture_url: '',
  picture_caption: '',
};

/** A row for each kind of entry. Who knows the kind only when running looks its row up with `logKindOf`. */
export const logKinds: { [Kind in LogKindName]: LogKind<LogEntries[Kind]> } = {
  medication: listed<AdherenceItem>('medication'),
  symptom: listed<SymptomItem>('symptom'),
  measurement: listed<MeasurementValue>('measurement', (item) => !isVital(item) && !isScore(item)),
  vital: {
    ...vitals,
    name: ({ name }) => name,
    value: ({ value }) => (typeof value === 'object' ? `${value.top}/${value.bottom}` : doseText(value)),
    time: () => '',
  },
  assessment: listed<MeasurementValue>('assessment', isScore),
  activity: listed<ActivityLogItem>('activity'),
  nutrition: listed<NutritionLogItem>('nutrition'),
  therapy: listed<TherapyLogItem>('therapy'),
  fluid: listed<FluidLogItem>('fluid'),
  stool: {
    ...inList<StoolItem>('stool_data'),
    name: () => '',
    value: ({ s_type }) => String(s_type),
    time: ({ start_time }) => start_time,
  },
  weather: {
    ...inList<WeatherItem>('weather_data'),
    name: ({ location }) => location,
    value: ({ temperature }) => (temperature ? `${temperature} °C` : ''),
    time: ({ start_date }) => start_date,
  },
  factor: {
    ...factors,
    // A log names a factor once.
    add: (log, factor) =>
      factors.add(
        factors.remove(log, ({ id }) => id != null && id === factor.id),
        factor,
      ),
    name: ({ name }) => name,
    value: () => '',
    time: ({ date_time }) => date_time ?? '',
    reminder: 'reminder_id',
  },
  mood: {
    ...once<MoodRecord>(
      (log) => moodOf(log),
      (mood) => ({ mood: mood ?? 0 }),
    ),
    name: () => '',
    value: ({ value }) => String(value),
    time: ({ moodDate }) => moodDate,
  },
  sleep: {
    ...once<SleepRecord>(
      ({ sleep_data: sleep }) => sleep?.value > 0 && sleep,
      (sleep, log) => ({ sleep_data: sleep ?? noSleep(log.date_time) }),
    ),
    name: () => '',
    value: ({ value }) => shortDuration(value),
    // A night belongs to the day on which it ends.
    time: ({ end_time }) => end_time,
  },
  cycle: {
    ...once<CycleRecord>(
      (log) => log.cycle_data,
      (cycle) => ({ cycle_data: cycle ?? null }),
    ),
    name: () => '',
    value: ({ notes }) => notes ?? '',
    time: ({ start_date }) => (start_date ? `${dayOf(start_date)} 00:00:00` : ''),
  },
  diary: {
    ...once<DiaryEntry>(
      (log) => Boolean(log.msg || log.diaryTitle || log.picture_url) && diaryFields(log),
      (diary) => (diary ? diaryFields(diary) : noDiary),
    ),
    name: ({ diaryTitle }) => diaryTitle ?? '',
    value: ({ msg }) => msg,
    time: ({ diaryDate }) => diaryDate ?? '',
  },
};

export const logKindOf = (kind: LogKindName): LogKind<any> => logKinds[kind];
