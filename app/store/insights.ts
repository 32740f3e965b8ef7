import { runInAction } from 'mobx';
import { usualRange } from '@/domain/basics/dateRange';
import { addDays, dayAndEvening, dayOf, dayText, timeText } from '@/domain/basics/dates';
import { currentStreak, type Streak } from '@/domain/basics/streaks';
import { entriesOf } from '@/domain/checkIn/checkIn';
import { hasCallForHelp, isCallForHelp } from '@/domain/logs/callsForHelp';
import { hasUserEntries } from '@/domain/logs/logIndex';
import { knowDays, missingDays } from '@/domain/records/knownDays';
import type { LogEntry } from '@/domain/records/records';
import { journal, sync } from '@/services/data';
import { logBook } from '@/services/logBook';
import type { GlobalStore } from './GlobalStore';
import { followLogs, records } from './records';
import { writeStored } from './stored';

/** The kinds of data that a plan's sections lead to, and the list of a log that holds each. */
const listOfKind = {
  medication: 'adherence',
  nutrition: 'nutrition_data',
  activity: 'exercise_data',
  fluid: 'fluids_data',
  therapy: 'therapy_data',
  measurement: 'custom_fields',
  symptom: 'symptoms',
} as const;
type DataKind = keyof typeof listOfKind;
const dataKinds = Object.keys(listOfKind) as DataKind[];

const kindsWhere = (isIt: (kind: DataKind) => boolean) =>
  Object.fromEntries(dataKinds.map((kind) => [kind, isIt(kind)])) as Record<DataKind, boolean>;

/** What the journal adds up to. */
export class Insights {
  /** Days on which something was logged, newest first. */
  logDates: readonly string[] = [];
  dayAskedFor = '';
  /** The first day that has a log. */
  leastLogsDate: string | null = null;
  /** The kinds that were logged in the range of the reports. */
  logsDataExist = kindsWhere(() => false);
  /** The last day on which a questionnaire's answers said that somebody feels like hurting themselves: its score doesn't tell. */
  hardDay = '';

  /** It counts up to today, also when midnight passes with the app in front. */
  get currentStreak(): Streak {
    return currentStreak(this.logDates, (this as unknown as GlobalStore).today);
  }

  /**
   * Nobody is cheered on a day on which somebody has felt like hurting themselves, in whichever plan that stands, or wrote so in
   * the diary. The evening lasts through the night. `saved` are the days of what was just logged.
   */
  mayCheer(this: GlobalStore, saved: readonly string[] = []): boolean {
    followLogs();
    const days = [...dayAndEvening(this.today + timeText().slice(10)), ...saved];
    if (this.isCheckInHard || days.includes(this.hardDay)) return false;
    return !days.some((day) => logBook.entriesOn(day).some(isCallForHelp));
  }

  /** So says the open check-in. It is asked with each letter of the diary, for which the day's logs needn't be read again. */
  get isCheckInHard(): boolean {
    const { state } = (this as unknown as GlobalStore).checkIn;
    return hasCallForHelp(entriesOf(state, 'symptom'), entriesOf(state, 'diary'));
  }

  async noteHardDay(this: GlobalStore): Promise<void> {
    this.hardDay = this.today;
    await writeStored('hardDay', this.hardDay);
  }

  /** The day before the current streak, where this phone can't tell whether something was logged on it. */
  get unknownDayBefore(): string | undefined {
    const { value, date } = this.currentStreak;
    const before = date && addDays(date, -value);
    return before ? missingDays(records, { from: before, to: before })?.from : undefined;
  }

  /** Takes up the days that have logs now; the streaks follow from them. */
  async calculateStreak(this: GlobalStore): Promise<void> {
    // They may reach back further than what a start reads first, and must not begin with a wrong number.
    if (!logBook.isWhole) return;
    this.logDates = logBook.filledDays();
    await this.askBeforeStreak();
  }

  /** Asks the service about that day, until it has answered. The streak may go on before it: not all of it is fetched. */
  async askBeforeStreak(this: GlobalStore): Promise<void> {
    const day = this.unknownDayBefore;
    if (!day || day === this.dayAskedFor || !this.isConnected) return;
    this.dayAskedFor = day;
    const found = await sync.fetchLogs(day, day, false);
    if (!found) return runInAction(() => void (this.dayAskedFor = ''));
    const isOfDay = (entry: LogEntry) => dayOf(entry.date_time) === day && hasUserEntries(entry);
    if (found.some(({ entries }) => entries.some(isOfDay))) return;
    await journal.change('server', (changes) => knowDays(changes, { from: day, to: day }));
    // A whole answer of the service that comes later says nothing of that day, and it has to be asked for again.
    runInAction(() => void (this.dayAskedFor = ''));
  }

  async findLeastLogsDate(): Promise<void> {
    if (!logBook.isWhole) return;
    this.leastLogsDate = logBook.days().at(-1) ?? null;
  }

  /** Looks through the plans that Reports show; without a range, through its usual last days. */
  async findDataExistence(this: GlobalStore, start?: Date | null, end?: Date | null): Promise<void> {
    const last = end ? dayText(end) : dayText();
    const first = start ? dayText(start) : usualRange(last, this.chart_duration).from;
    const logs = logBook
      .days()
      .filter((day) => first <= day && day <= last)
      .flatMap((day) => logBook.entriesOn(day))
      .filter(({ stack_id }) => this.existing_plans.includes(String(stack_id)));
    this.logsDataExist = kindsWhere((kind) => logs.some((log) => log[listOfKind[kind]]?.length > 0));
  }
}
