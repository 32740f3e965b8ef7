import { activityList } from '@/i18n/lists/activities';
import { therapyList } from '@/i18n/lists/therapies';
import { addDays, dayOf, dayText } from '../basics/dates';
import { doseAmount } from '../basics/doses';
import { readsAs } from '../catalogues/displayName';
import { healthKinds, type HealthKind } from '../catalogues/healthKinds';
import { logKindOf } from '../logKinds';
import { metres } from '../logKinds/activity';
import { asRead } from '../logKinds/asRead';
import { isWater } from '../logKinds/fluid';
import { beginAndEnd } from '../logKinds/wording';
import { waterIn } from '../logs/water';
import { itemsOf } from '../planItems/itemViews';
import { isPutAway } from '../planItems/listedItems';
import type {
  ActivityLogItem,
  FluidLogItem,
  FromSource,
  LogEntry,
  PlanItem,
  SleepRecord,
  TherapyLogItem,
} from '../records/records';
import { addItems } from './itemChanges';
import { addFilledLog, changeLogIn, removeEntries, type ReadingName } from './logChanges';
import { addMeasurement, takeAverage, takeMeasured } from './measuredReadings';
import { logOfReading, namesOf, type Importing, type ReadLog } from './readings';
import type { Tap } from './tap';

/**
 * Takes what a source tells into the journal, as often as it is told: once it is there, only what the source has told
 * since changes it. What the person has corrected or deleted stays so.
 */
export function takeReading(tap: Tap, read: ReadLog, importing: Importing): void {
  const names = namesOf(read, importing);
  const given = [logOfReading(tap, read, names), names[0], importing] as const;
  if ('night' in read) takeNight(tap, read.night, ...given);
  else if ('total' in read) takeTotal(tap, read, ...given);
  else if ('average' in read) takeAverage(tap, read, ...given);
  else if ('value' in read) takeMeasured(tap, read, ...given);
  else takeExercise(tap, read, ...given);
}

/**
 * What the plan needs to have the kind logged. What it has already stays as it is. Of workouts, each that the person has
 * chosen is an activity of its own.
 */
export function addReadItems(
  tap: Tap,
  kind: HealthKind,
  importing: Importing,
  workouts: readonly string[] = [],
): void {
  const { planId, userId, now, againAt = dayText(now) } = importing;
  const { log } = healthKinds[kind];
  // The service makes it once for each key, also when it was deleted since.
  const keyOf = (what: string) => ['item', userId, planId, what, againAt].join('-');
  if (log.kind === 'measurement' || log.kind === 'pressure') return addMeasurement(tap, kind, importing);
  const add = (tracker: Moves, type_name: string, key: string) => {
    const isIt = (one: PlanItem) => !isPutAway(one) && readsAs(one.type_name, type_name);
    if ((itemsOf(tap, tracker, planId) as PlanItem[]).some(isIt)) return;
    addItems(tap, tracker, [{ stack_id: planId, type_name, ...iconOf(tracker, type_name) }], now, key);
  };
  if (log.kind === 'workout') for (const name of workouts) add('activity', name, keyOf(name));
  else if (log.kind === 'fluid') add('fluid', water, keyOf(kind));
  else if ('name' in log) add(log.kind, log.name, keyOf(kind));
}

type Moves = 'activity' | 'therapy' | 'fluid';

const water = 'backend_water';

function iconOf(tracker: Moves, name: string) {
  const lists = { activity: activityList, therapy: therapyList, fluid: () => [] };
  const icon_unicode = lists[tracker]('en').find((one) => one.name === name)?.icon_unicode;
  return { icon_unicode: icon_unicode ?? '', icon_type: icon_unicode ? 1 : 0 };
}

// ---------------------------------------------------------------- a day's total

/** How a log holds what adds up to a day's total. */
interface Counted<Entry extends FromSource> {
  kind: 'activity' | 'fluid';
  list: 'exercise_data' | 'fluids_data';
  isIt(entry: Entry): boolean;
  /** In the unit of the total. */
  amountOf(entry: Entry): number;
  withAmount(amount: number): Partial<Entry>;
}

function countedAs(kind: HealthKind): Counted<any> {
  const { log } = healthKinds[kind];
  if (log.kind !== 'activity')
    return {
      ...{ kind: 'fluid', list: 'fluids_data', isIt: isWater },
      amountOf: (drink: FluidLogItem) => waterIn([drink]),
      withAmount: (dose_quant): Partial<FluidLogItem> => ({ name: water, dose_quant, dose_unit: 'ml' }),
    };
  const { name: exercise, unit = '' } = log;
  // People log kilometres or miles, the phone counts metres.
  const perUnit: Record<string, number> = unit === 'm' ? metres : { [unit]: 1 };
  return {
    ...{ kind: 'activity', list: 'exercise_data' },
    isIt: (one: ActivityLogItem) => readsAs(one.exercise, exercise) && (one.distance_unit ?? '') in perUnit,
    amountOf: ({ quantity, distance_unit }: ActivityLogItem) =>
      Math.round(doseAmount(quantity) * perUnit[distance_unit ?? '']),
    withAmount: (quantity): Partial<ActivityLogItem> => ({ exercise, quantity, distance_unit: unit }),
  };
}

function takeTotal(
  tap: Tap,
  { kind, day, total }: { kind: HealthKind; day: string; total: number },
  known: LogEntry | undefined,
  name: ReadingName,
  { planId, now, isFirst }: Importing,
): void {
  const { kind: tracker, list, isIt, amountOf, withAmount } = countedAs(kind);
  const countedIn = (log: LogEntry) => ((log[list] ?? []) as FromSource[]).filter(isIt);
  const own = known && countedIn(known)[0];
  if (known && own?.logged_as === undefined) return;
  const byHand = tap.logs
    .on(day)
    .filter((log) => log.log_id !== known?.log_id)
    .flatMap(countedIn)
    .reduce((sum, entry) => sum + amountOf(entry), 0);
  // Where two phones have counted, the one that was carried more is right.
  const source_total = Math.max(total, own?.source_total ?? 0);
  const amount = Math.max(0, Math.round(source_total - byHand));
  const logged_as = String(amount);
  const time = `${day} 00:00:00`;
  if (!known || !own) {
    if (amount === 0) return;
    const icon = tracker === 'activity' ? iconOf(tracker, withAmount(0).exercise) : {};
    const entry = {
      ...logKindOf(tracker).empty(time),
      ...icon,
      ...withAmount(amount),
      source_total,
      logged_as,
    };
    addFilledLog(tap, { planId, time }, (log) => logKindOf(tracker).add(log, entry), now, name);
  } else if (own.logged_as !== logged_as || own.source_total !== source_total) {
    // A correction stays: only what came since is added to it. Another source has counted otherwise, but nothing came.
    const came = isFirst && day < dayText(now) ? 0 : amount - Number(own.logged_as);
    const isCorrected = amountOf(own) !== Number(own.logged_as);
    const corrected = isCorrected ? Math.max(0, amountOf(own) + came) : amount;
    const next = { ...own, ...withAmount(corrected), source_total, logged_as };
    const entries = ((known[list] ?? []) as FromSource[]).map((one) => (one === own ? next : one));
    changeLogIn(tap, known.log_id, (log) => ({ ...log, [list]: entries }));
  }
}

// ---------------------------------------------------------------- workouts and mindful minutes

/** What somebody has logged with the same name from the same minute on is the same one. */
function takeExercise(
  tap: Tap,
  { kind, time, end, exercise, distance, calories }: Extract<ReadLog, { exercise: string }>,
  known: LogEntry | undefined,
  name: ReadingName,
  { planId, now }: Importing,
): void {
  const tracker = kind === 'mindfulness' ? 'therapy' : 'activity';
  const row = logKindOf(tracker);
  const isSame = (one: ActivityLogItem | TherapyLogItem) =>
    readsAs(row.name(one as never), exercise) && one.start_time.slice(0, 16) === time.slice(0, 16);
  const logged = tap.logs.on(dayOf(time)).flatMap((log) => row.entriesIn(log) as ActivityLogItem[]);
  if (known || logged.some(isSame)) return;
  const entry = {
    ...row.empty(time),
    ...beginAndEnd(time, end),
    ...iconOf(tracker, exercise),
    ...(tracker === 'therapy' ? { therapy: exercise } : { exercise }),
    ...(distance > 0 && { quantity: Math.round(distance), distance_unit: 'm' }),
    ...(calories > 0 && { calories: String(Math.round(calories)) }),
  };
  addFilledLog(tap, { planId, time }, (log) => row.add(log, entry as never), now, name);
}

// ---------------------------------------------------------------- a night

function takeNight(
  tap: Tap,
  night: SleepRecord,
  known: LogEntry | undefined,
  name: ReadingName,
  { planId, now }: Importing,
): void {
  const isSame = ({ sleep_data }: LogEntry) =>
    sleep_data?.value > 0 && sleep_data.start_time < night.end_time && sleep_data.end_time > night.start_time;
  const days = [-1, 0, 1].map((count) => addDays(dayOf(night.end_time), count));
  const same = days.flatMap((day) => tap.logs.on(day)).filter(isSame);
  const isRead = ({ sleep_data }: LogEntry) => sleep_data.source_total !== undefined;
  const isTheirs = ({ sleep_data }: LogEntry) => sleep_data.logged_as !== asRead(sleep_data);
  // What the person has noted or corrected holds. Two phones may have read the night differently.
  const held = same.find(isTheirs) ?? [...same].sort(byLength)[0];
  for (const log of same)
    if (log !== held && isRead(log)) removeEntries(tap, log.log_id, 'sleep', () => true);
  const read = { ...night, source_total: night.value, logged_as: asRead(night) };
  if (!held) {
    if (known) return;
    const fill = (log: LogEntry) => ({ ...log, sleep_data: read });
    addFilledLog(tap, { planId, time: night.end_time }, fill, now, name);
    return;
  }
  const { feeling, notes, sleepFactors, source_total = 0 } = held.sleep_data;
  if (isTheirs(held) || night.value <= source_total) return;
  const sleep_data = { ...read, feeling, sleepFactors, ...(notes && { notes }) };
  changeLogIn(tap, held.log_id, (log) => ({ ...log, sleep_data, date_time: night.end_time }));
}

/** The longest first; of equal ones the same on every phone. */
const byLength = (one: LogEntry, other: LogEntry): number =>
  (other.sleep_data.source_total ?? 0) - (one.sleep_data.source_total ?? 0) ||
  (one.cache_log_id ?? 0) - (other.cache_log_id ?? 0);
