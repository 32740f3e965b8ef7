import { makeAutoObservable, runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { daysIn, isInRange, type DateRange } from '@/domain/basics/dateRange';
import { addDays, dayIn, dayOf, timeText } from '@/domain/basics/dates';
import { nameKey } from '@/domain/catalogues/displayName';
import { vitalOf } from '@/domain/catalogues/vitals';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import { findRecordedCycles, minCycleLength, type RecordedCycle } from '@/domain/logs/cycles';
import { findLastUnits } from '@/domain/logs/findLastUnits';
import { findPlansForOthers } from '@/domain/plans/persons';
import { createPlanEntries, type PlanListEntry } from '@/domain/plans/planList';
import { findDependent } from '@/domain/records/careTeam';
import { findUncovered, withRange } from '@/domain/records/knownDays';
import type {
  CaregiverRecord,
  CarePlanSummary,
  Id,
  LogDay,
  LogEntry,
  RemindersPayload,
} from '@/domain/records/records';
import { sync } from '@/services/data';
import { LogBook, newestFirst } from '@/services/journal/LogBook';
import { coalesceRuns } from '@/services/coalesceRuns';
import { fetchSharedData } from '@/services/othersRecords';
import { timeAt } from './clocks';
import GlobalStore from './GlobalStore';
import type { ReportSource } from './ReportScope';

/** An entry may be about another day than its log, at most this many days away. */
const aroundDay = 7;
/** The days to fetch around a cycle's first day, to find its neighbours. */
const aroundCycle = { before: minCycleLength, after: 60 };

const widenRange = ({ from, to }: DateRange, daysBefore: number, daysAfter: number): DateRange => ({
  from: addDays(from, -daysBefore),
  to: addDays(to, daysAfter),
});

/**
 * The journal of somebody who shares it with the user, their caregiver. Fetched by days, never stored, and
 * released when the last page that shows it is closed.
 */
export class OthersReports implements ReportSource {
  readonly logs = new LogBook(() => undefined);
  /** Only the list of plans, which says for whom each plan is. */
  readonly records = {
    get: (key: string): any => (key === apiEndpoints.GET_PLAN_LIST_STACK ? this.planRows : undefined),
  };
  logsVersion = 0;
  private planRows: CarePlanSummary[] = [];
  reminders: RemindersPayload | undefined = undefined;
  /** True if the other user doesn't share their reports, or no longer does. */
  isRefused = false;
  /** The days whose logs are fetched, and those for which the surrounding days are fetched, too. */
  private fetchedDays: readonly DateRange[] = [];
  private completeDays: readonly DateRange[] = [];
  private hasPlans = false;
  /**
   * The time of the other phone's last synchronization that is included here. Keep the explicit `undefined`:
   * the build drops a field without an initializer, and MobX wouldn't observe it.
   */
  private includedSync: string | undefined = undefined;
  /** The current minute, to update `today`. */
  private minute = '';
  private openPages = 0;

  constructor(readonly userId: Id) {
    // Marks the log book as fully loaded, so that chart colours stay when older days are fetched later.
    this.logs.loadPast({}, {});
    makeAutoObservable<this, 'openPages'>(
      this,
      { logs: false, records: false, userId: false, confirm: false, openPages: false },
      { deep: false, autoBind: true },
    );
  }

  get plans(): readonly PlanListEntry[] {
    return createPlanEntries(this.planRows);
  }

  /** The other user's record in the care team. */
  get person(): CaregiverRecord | undefined {
    return findDependent({ dependents: GlobalStore.dependents }, this.userId);
  }

  // ---------------------------------------------------------------- units and cycles

  /** Returns the units in which the other user reads their logs, as far as they are known. */
  unitsOf(): HistoryUnits {
    void this.logsVersion;
    const { metric_unit } = this.person ?? {};
    const weight = metric_unit ? (Number(metric_unit) === 1 ? 'lbs' : 'kg') : GlobalStore.mesurementUnit;
    const byName = new Map(findLastUnits(this.logs));
    // Their current unit wins over that of their last weight.
    if (metric_unit) byName.delete(nameKey(vitalOf('weight').name));
    return { weight, isCelsius: weight === 'kg', byName };
  }

  /** Returns the plans' cycles in all fetched days around the range, also those before or after it. */
  cyclesOf(plans: readonly PlanListEntry[], range: DateRange): RecordedCycle[] {
    void this.logsVersion;
    // Only use one gapless range of days: cycles may be missing in the gaps.
    const last = range.to < GlobalStore.today ? range.to : GlobalStore.today;
    const days = this.fetchedDays.find((fetched) => isInRange(last, fetched)) ?? range;
    const logs = {
      daysWith: (item: string) => [...this.logs.daysWith(item)].filter((day) => isInRange(day, days)),
      entriesOn: (day: string) => this.logs.entriesOn(day),
    };
    return plans.flatMap(({ key }) => findRecordedCycles(logs, { stack_id: key }));
  }

  // ---------------------------------------------------------------- logs by day

  /** Returns the part of the range whose logs aren't fetched yet. */
  missingOf(range: DateRange): DateRange | undefined {
    return findUncovered(this.completeDays, range);
  }

  /** Returns today in the other user's time zone. */
  today(): string {
    // Read the minute, so that an open page changes to the new day at midnight.
    void this.minute;
    return dayOf(timeAt(this.person?.time_zone) ?? GlobalStore.today);
  }

  /**
   * Returns the last synchronization of the data shown here. The care team's record may already have a later
   * one.
   */
  syncedUntil(): string | undefined {
    const sent = this.includedSync ?? this.person?.last_synced;
    if (!sent) return undefined;
    const time = new Date(sent);
    return timeAt(this.person?.time_zone, time) ?? timeText(time);
  }

  /** Returns the other user's local time, or undefined if it isn't known, as on the day of a flight. */
  now(): string | undefined {
    const { time_zone, arrived_on } = this.person ?? {};
    return this.today() === arrived_on ? undefined : timeAt(time_zone);
  }

  /** Always true, as only a request can tell. */
  hasLogsBefore = () => true;

  /**
   * Fetches the missing logs of the range, and the plans at first. If that fails, `missingOf` still returns
   * the range.
   */
  async fetch(range: DateRange): Promise<void> {
    const isFirst = !this.hasPlans;
    const sent = this.person?.last_synced;
    const found = await Promise.all([this.hasPlans || this.fetchPlans(), this.fetchWithSurroundings(range)]);
    if (found.includes(false)) return;
    runInAction(() => {
      if (isFirst) this.includedSync = sent;
      this.completeDays = withRange(this.completeDays, range);
    });
  }

  /**
   * Fetches the missing logs of a range, and of the days around it that may contain entries or cycles of the
   * range. Resolves to false if that fails.
   */
  private async fetchWithSurroundings(range: DateRange): Promise<boolean> {
    if (!(await this.fetchMissingLogs(widenRange(range, aroundDay, aroundDay)))) return false;
    const hasFirstDay = daysIn(range).some((day) =>
      this.logs.entriesOn(day).some(({ cycle_data }) => dayIn(cycle_data?.start_date)),
    );
    if (!hasFirstDay) return true;
    return this.fetchMissingLogs(widenRange(range, aroundCycle.before, aroundCycle.after));
  }

  /**
   * Fetches those logs of a range that aren't here yet, up to tomorrow. Resolves to true if all are here, and
   * to false if the request failed.
   */
  private async fetchMissingLogs({ from, to }: DateRange): Promise<boolean> {
    // In the other user's time zone, tomorrow may have begun.
    const last = addDays(GlobalStore.today, 1);
    const missing = findUncovered(this.fetchedDays, { from, to: to < last ? to : last });
    return !missing || this.readLogs(missing);
  }

  /** Fetches everything again that is shown. Resolves to false if that failed. */
  async refresh(): Promise<boolean> {
    const sent = this.person?.last_synced;
    const found = await Promise.all([
      this.fetchPlans(),
      ...this.fetchedDays.map((range) => this.readLogs(range)),
      ...this.completeDays.map((range) => this.fetchWithSurroundings(range)),
    ]);
    if (found.includes(false)) return false;
    runInAction(() => (this.includedSync = sent));
    return true;
  }

  // ---------------------------------------------------------------- requests

  /** Fetches the plans and the reminders. Resolves to false if that fails. */
  private async fetchPlans(): Promise<boolean> {
    // Updates their record in the care team, with picture, units and last synchronization.
    void sync.refresh();
    const [plans, reminders] = await Promise.all([
      this.fetchShared('careplans'),
      this.fetchShared('reminders'),
    ]);
    if (!Array.isArray(plans) || !reminders) return false;
    runInAction(() => {
      this.planRows = plans;
      this.reminders = { ...reminders, others_plans: findPlansForOthers(plans) };
      this.hasPlans = true;
    });
    return true;
  }

  /** Fetches the logs of a range, and replaces the known ones. Resolves to false if that fails. */
  private async readLogs(range: DateRange): Promise<boolean> {
    const days = await this.fetchShared('log_data', rangeParams(range));
    if (!Array.isArray(days)) return false;
    runInAction(() => {
      this.logs.replace(groupByDay(days, range, this.logs.days()));
      this.logsVersion++;
      this.fetchedDays = withRange(this.fetchedDays, range);
    });
    return true;
  }

  /**
   * Requests shared data. Returns undefined if that fails. If the journal is no longer shared, deletes
   * the data.
   */
  private async fetchShared(dataName: string, params?: object): Promise<any> {
    const asked = await fetchSharedData(dataName, this.userId, { ...params });
    if (asked.outcome === 'refused' && asked.status === 403) this.handleSharingEnded();
    return asked.outcome === 'answered' && !this.isRefused ? asked.data : undefined;
  }

  /**
   * Updates the time, fetches data that the other phone has sent since, and checks that the journal is
   * still shared, which may end at any moment.
   */
  readonly confirm = coalesceRuns(async () => {
    runInAction(() => (this.minute = timeText().slice(0, 16)));
    if (this.isRefused || !this.hasPlans || !GlobalStore.isConnected) return;
    if (this.person?.last_synced === this.includedSync) await this.checkStillShared();
    else await this.refresh();
  });

  /** Sends a small request. If the service refuses it, the data is deleted. */
  private async checkStillShared(): Promise<void> {
    const dayToCome = addDays(GlobalStore.today, 2);
    await this.fetchShared('log_data', rangeParams({ from: dayToCome, to: dayToCome }));
  }

  /**
   * Deletes the data, and marks the journal as refused. Only call it after the service has refused a
   * request: it doesn't check whether the journal is still shared.
   */
  private handleSharingEnded() {
    if (this.isRefused) return;
    this.isRefused = true;
    this.clearData();
  }

  /** Allows requests again after a refusal, as the journal may be shared again. */
  askAgain() {
    this.isRefused = false;
  }

  /** Deletes the other user's data from memory. `isRefused` stays. */
  private clearData() {
    this.logs.clear();
    this.logsVersion++;
    const nothing = {
      planRows: [],
      reminders: undefined,
      fetchedDays: [],
      completeDays: [],
      hasPlans: false,
      includedSync: undefined,
    };
    Object.assign(this, nothing);
  }

  // ---------------------------------------------------------------- open pages

  /**
   * Keeps the data while a page shows it. Returns a function to call when the page is closed: with the
   * last page, the data is deleted.
   */
  hold(): () => void {
    this.openPages++;
    sources.set(String(this.userId), this);
    return () => {
      if (--this.openPages > 0) return;
      sources.delete(String(this.userId));
      runInAction(() => this.clearData());
    };
  }
}

const rangeParams = ({ from, to }: DateRange) => ({ start: 0, from_date: from, to_date: addDays(to, 1) });

/** Returns the logs by day, with empty lists for days whose logs were deleted. */
function groupByDay(days: LogDay[], range: DateRange, knownDays: readonly string[]): Map<string, LogEntry[]> {
  const entriesByDay = new Map<string, LogEntry[]>(
    knownDays.filter((day) => isInRange(day, range)).map((day) => [day, []]),
  );
  for (const entry of days.flatMap(({ entries }) => entries ?? [])) {
    const day = dayOf(entry.date_time);
    if (dayIn(day)) entriesByDay.set(day, [...(entriesByDay.get(day) ?? []), entry]);
  }
  entriesByDay.forEach((entries) => entries.sort(newestFirst));
  return entriesByDay;
}

const sources = new Map<string, OthersReports>();

/**
 * Returns the journal that an account shares with the user. Pages that are open at the same time get the same
 * object. Fetches nothing: call `fetch`, and `hold` while a page shows it.
 */
export function othersReports(userId: Id | string): OthersReports {
  const source = sources.get(String(userId)) ?? new OthersReports(Number(userId));
  sources.set(String(userId), source);
  return source;
}
