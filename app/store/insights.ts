import { runInAction } from 'mobx';
import { defaultRange } from '@/domain/basics/dateRange';
import { addDays, possibleDays, dayOf, dayText, timeText } from '@/domain/basics/dates';
import { currentStreak, type Streak } from '@/domain/basics/streaks';
import { entriesOf } from '@/domain/checkIn/checkIn';
import { hasCallForHelp, isCallForHelp } from '@/domain/logs/callsForHelp';
import { hasActualEntries } from '@/domain/logs/logIndex';
import { markDaysKnown, findMissingDays } from '@/domain/records/knownDays';
import type { LogEntry } from '@/domain/records/records';
import { journal, sync } from '@/services/data';
import { logBook } from '@/services/logBook';
import type { GlobalStore } from './GlobalStore';
import { observeLogs, records } from './records';
import { writeStored } from './stored';

/** The kinds of data in a plan's sections, and the field of a log with their entries. */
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

/** Returns for each kind whether `hasKind` is true. */
const kindsWhere = (hasKind: (kind: DataKind) => boolean) =>
  Object.fromEntries(dataKinds.map((kind) => [kind, hasKind(kind)])) as Record<DataKind, boolean>;

/** Streaks, and which data there is. */
export class Insights {
  /** The days with entries, newest first. */
  logDates: readonly string[] = [];
  dayAskedFor = '';
  /** The first day that has a log. */
  leastLogsDate: string | null = null;
  /** The kinds that were logged in the range of the reports. */
  logsDataExist = kindsWhere(() => false);
  /**
   * The last day on which a questionnaire's answers showed thoughts of self-harm. Stored here, as the log
   * only has the score.
   */
  hardDay = '';

  /** The current streak. Depends on `today`, so that it is updated at midnight. */
  get currentStreak(): Streak {
    return currentStreak(this.logDates, (this as unknown as GlobalStore).today);
  }

  /**
   * False on a day on which the user has logged thoughts of self-harm, in any plan or in the diary, or
   * while the open check-in has them: don't show praise or success animations then. An evening lasts
   * until the morning. `saved` has the days of a log that was just saved.
   */
  mayCheer(this: GlobalStore, saved: readonly string[] = []): boolean {
    observeLogs();
    const days = [...possibleDays(this.today + timeText().slice(10)), ...saved];
    if (this.isCheckInHard || days.includes(this.hardDay)) return false;
    return !days.some((day) => logBook.entriesOn(day).some(isCallForHelp));
  }

  /**
   * True if the open check-in mentions self-harm. A getter of its own, so that typing in the diary doesn't
   * evaluate the day's logs again.
   */
  get isCheckInHard(): boolean {
    const { state } = (this as unknown as GlobalStore).checkIn;
    return hasCallForHelp(entriesOf(state, 'symptom'), entriesOf(state, 'diary'));
  }

  /** Stores that a questionnaire's answers showed thoughts of self-harm today. */
  async noteHardDay(this: GlobalStore): Promise<void> {
    this.hardDay = this.today;
    await writeStored('hardDay', this.hardDay);
  }

  /** The day before the current streak, if its logs may be missing on this phone. */
  get unknownDayBefore(): string | undefined {
    const { value, date } = this.currentStreak;
    const before = date && addDays(date, -value);
    return before ? findMissingDays(records, { from: before, to: before })?.from : undefined;
  }

  /**
   * Updates the days with entries, from which the streaks are computed, and asks the service whether the
   * streak is longer (`checkStreakStart`). Does nothing until all logs are loaded.
   */
  async calculateStreak(this: GlobalStore): Promise<void> {
    // Wait until all days are loaded, so that a long streak doesn't show as a short one at first.
    if (!logBook.hasAllDays) return;
    this.logDates = logBook.filledDays();
    await this.checkStreakStart();
  }

  /**
   * Asks the service whether there are logs of the day before the streak, if this phone may lack them. If
   * there are none, notes that day as complete. Never adds the logs to the journal.
   */
  async checkStreakStart(this: GlobalStore): Promise<void> {
    const day = this.unknownDayBefore;
    if (!day || day === this.dayAskedFor || !this.isConnected) return;
    this.dayAskedFor = day;
    const found = await sync.fetchLogs(day, day, false);
    if (!found) return runInAction(() => void (this.dayAskedFor = ''));
    const isOfDay = (entry: LogEntry) => dayOf(entry.date_time) === day && hasActualEntries(entry);
    if (found.some(({ entries }) => entries.some(isOfDay))) return;
    await journal.change('server', (tx) => markDaysKnown(tx, { from: day, to: day }));
    // Allow the next request for this day: a later full refresh replaces the known days, and may not include
    // it.
    runInAction(() => void (this.dayAskedFor = ''));
  }

  /** Updates `leastLogsDate`. Does nothing until all logs are loaded. */
  async findLeastLogsDate(): Promise<void> {
    if (!logBook.hasAllDays) return;
    this.leastLogsDate = logBook.days().at(-1) ?? null;
  }

  /**
   * Updates `logsDataExist`, which says for each kind whether it was logged in a range, or in the usual last
   * days of the reports.
   */
  async findDataExistence(this: GlobalStore, start?: Date | null, end?: Date | null): Promise<void> {
    const last = end ? dayText(end) : dayText();
    const first = start ? dayText(start) : defaultRange(last, this.chart_duration).from;
    const logs = logBook
      .days()
      .filter((day) => first <= day && day <= last)
      .flatMap((day) => logBook.entriesOn(day))
      .filter(({ stack_id }) => this.existing_plans.includes(String(stack_id)));
    this.logsDataExist = kindsWhere((kind) => logs.some((log) => log[listOfKind[kind]]?.length > 0));
  }
}
