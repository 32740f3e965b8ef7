import { makeAutoObservable, runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { daysIn, isIn, type DateRange } from '@/domain/basics/dateRange';
import { addDays, dayIn, dayOf, timeText } from '@/domain/basics/dates';
import { nameKey } from '@/domain/catalogues/displayName';
import { vitalOf } from '@/domain/catalogues/vitals';
import type { HistoryUnits } from '@/domain/logKinds/entryWords';
import { findRecordedCycles, minCycleLength, type RecordedCycle } from '@/domain/logs/cycles';
import { findLastUnits } from '@/domain/logs/findLastUnits';
import { othersPlans } from '@/domain/plans/persons';
import { planEntries, type PlanListEntry } from '@/domain/plans/planList';
import { dependentOf } from '@/domain/records/careTeam';
import { daysOutside, withDays } from '@/domain/records/knownDays';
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
import { askAgain } from '@/services/askAgain';
import { askForOthers } from '@/services/othersRecords';
import { timeAt } from './clocks';
import GlobalStore from './GlobalStore';
import type { ReportSource } from './ReportScope';

/** What was logged on one day may be of another one, so many days away. */
const aroundDay = 7;
/** A cycle lasts until the next one begins. */
const aroundCycle = { before: minCycleLength, after: 60 };

const widened = ({ from, to }: DateRange, before: number, after: number): DateRange => ({
  from: addDays(from, -before),
  to: addDays(to, after),
});

/**
 * What somebody has logged whom the person looks after. It is fetched by days, and there is no other place for it than
 * the pages that show it: nothing of it is stored, and it is gone with the last of them.
 */
export class OthersReports implements ReportSource {
  readonly logs = new LogBook(() => undefined);
  /** All that they tell beside their logs: whom each plan is for. */
  readonly records = {
    get: (key: string): any => (key === apiEndpoints.GET_PLAN_LIST_STACK ? this.planRows : undefined),
  };
  logsVersion = 0;
  private planRows: CarePlanSummary[] = [];
  reminders: RemindersPayload | undefined = undefined;
  /** They don't share their reports, or do so no more. */
  isRefused = false;
  /** The days whose logs are here, and those of them about which all is known. */
  private here: readonly DateRange[] = [];
  private known: readonly DateRange[] = [];
  private isOpen = false;
  /** What they had sent until then is here. The build drops a field without a value: nothing would follow it. */
  private sentUntil: string | undefined = undefined;
  /** In which somebody looked last. */
  private minute = '';
  private pages = 0;

  constructor(readonly userId: Id) {
    // The colours of what comes first stay when older days come later.
    this.logs.loadPast({}, {});
    makeAutoObservable<this, 'pages'>(
      this,
      { logs: false, records: false, userId: false, confirm: false, pages: false },
      { deep: false, autoBind: true },
    );
  }

  get plans(): readonly PlanListEntry[] {
    return planEntries(this.planRows);
  }

  /** As the person's care team has them. */
  get person(): CaregiverRecord | undefined {
    return dependentOf({ dependents: GlobalStore.dependents }, this.userId);
  }

  // ---------------------------------------------------------------- how they read it

  unitsOf(): HistoryUnits {
    void this.logsVersion;
    const { metric_unit } = this.person ?? {};
    const weight = metric_unit ? (Number(metric_unit) === 1 ? 'lbs' : 'kg') : GlobalStore.mesurementUnit;
    const present = new Map(findLastUnits(this.logs));
    // They may have changed it since they were weighed.
    if (metric_unit) present.delete(nameKey(vitalOf('weight').name));
    return { weight, isCelsius: weight === 'kg', present };
  }

  cyclesOf(plans: readonly PlanListEntry[], range: DateRange): RecordedCycle[] {
    void this.logsVersion;
    // Between days that aren't here, cycles may be missing.
    const last = range.to < GlobalStore.today ? range.to : GlobalStore.today;
    const days = this.here.find((one) => isIn(last, one)) ?? range;
    const logs = {
      daysWith: (item: string) => [...this.logs.daysWith(item)].filter((day) => isIn(day, days)),
      entriesOn: (day: string) => this.logs.entriesOn(day),
    };
    return plans.flatMap(({ key }) => findRecordedCycles(logs, { stack_id: key }));
  }

  // ---------------------------------------------------------------- what is here

  missingOf(range: DateRange): DateRange | undefined {
    return daysOutside(this.known, range);
  }

  today(): string {
    // At midnight, an open page goes on to the new day.
    void this.minute;
    return dayOf(timeAt(this.person?.time_zone) ?? GlobalStore.today);
  }

  /** Their phone may have had no connection since. The care team may know already that there is more. */
  toldUntil(): string | undefined {
    const sent = this.sentUntil ?? this.person?.last_synced;
    if (!sent) return undefined;
    const time = new Date(sent);
    return timeAt(this.person?.time_zone, time) ?? timeText(time);
  }

  now(): string | undefined {
    const { time_zone, arrived_on } = this.person ?? {};
    return this.today() === arrived_on ? undefined : timeAt(time_zone);
  }

  /** Nobody knows before they were asked for. */
  hasLogsBefore = () => true;

  async fetch(range: DateRange): Promise<void> {
    const isFirst = !this.isOpen;
    const sent = this.person?.last_synced;
    const found = await Promise.all([this.isOpen || this.open(), this.bring(range)]);
    if (found.includes(false)) return;
    runInAction(() => {
      if (isFirst) this.sentUntil = sent;
      this.known = withDays(this.known, range);
    });
  }

  /** The logs of these days, with what belongs to them and lies outside. */
  private async bring(range: DateRange): Promise<boolean> {
    if (!(await this.bringMissing(widened(range, aroundDay, aroundDay)))) return false;
    const hasFirstDay = daysIn(range).some((day) =>
      this.logs.entriesOn(day).some(({ cycle_data }) => dayIn(cycle_data?.start_date)),
    );
    if (!hasFirstDay) return true;
    return this.bringMissing(widened(range, aroundCycle.before, aroundCycle.after));
  }

  private async bringMissing({ from, to }: DateRange): Promise<boolean> {
    // Where they are, tomorrow may have begun.
    const last = addDays(GlobalStore.today, 1);
    const missing = daysOutside(this.here, { from, to: to < last ? to : last });
    return !missing || this.readLogs(missing);
  }

  /** Reads all anew that is here, and what has come since of the days that were asked for. False when that failed. */
  async refresh(): Promise<boolean> {
    const sent = this.person?.last_synced;
    const found = await Promise.all([
      this.open(),
      ...this.here.map((range) => this.readLogs(range)),
      ...this.known.map((range) => this.bring(range)),
    ]);
    if (found.includes(false)) return false;
    runInAction(() => (this.sentUntil = sent));
    return true;
  }

  // ---------------------------------------------------------------- what the service says

  private async open(): Promise<boolean> {
    // Their picture, units and latest data stand in the care team.
    void sync.refresh();
    const [plans, reminders] = await Promise.all([this.read('careplans'), this.read('reminders')]);
    if (!Array.isArray(plans) || !reminders) return false;
    runInAction(() => {
      this.planRows = plans;
      this.reminders = { ...reminders, others_plans: othersPlans(plans) };
      this.isOpen = true;
    });
    return true;
  }

  private async readLogs(range: DateRange): Promise<boolean> {
    const days = await this.read('log_data', rangeAsked(range));
    if (!Array.isArray(days)) return false;
    runInAction(() => {
      this.logs.replace(pagesOf(days, range, this.logs.days()));
      this.logsVersion++;
      this.here = withDays(this.here, range);
    });
    return true;
  }

  private async read(what: string, about?: object): Promise<any> {
    const asked = await askForOthers(what, this.userId, { ...about });
    if (asked.outcome === 'refused' && asked.status === 403) this.close();
    return asked.outcome === 'answered' && !this.isRefused ? asked.data : undefined;
  }

  /** Follows the clock and what they have sent since, and asks whether they still share it: that may end at any moment. */
  readonly confirm = askAgain(async () => {
    runInAction(() => (this.minute = timeText().slice(0, 16)));
    if (this.isRefused || !this.isOpen || !GlobalStore.isConnected) return;
    if (this.person?.last_synced === this.sentUntil) await this.askWhetherShared();
    else await this.refresh();
  });

  private async askWhetherShared(): Promise<void> {
    const dayToCome = addDays(GlobalStore.today, 2);
    await this.read('log_data', rangeAsked({ from: dayToCome, to: dayToCome }));
  }

  /** What they share no more is gone at once. */
  private close() {
    if (this.isRefused) return;
    this.isRefused = true;
    this.forget();
  }

  /** They may have changed their mind. */
  askAgain() {
    this.isRefused = false;
  }

  private forget() {
    this.logs.clear();
    this.logsVersion++;
    const nothing = {
      planRows: [],
      reminders: undefined,
      here: [],
      known: [],
      isOpen: false,
      sentUntil: undefined,
    };
    Object.assign(this, nothing);
  }

  // ---------------------------------------------------------------- as long as a page shows it

  /** For a page that shows it; returns what the page calls when it goes. */
  hold(): () => void {
    this.pages++;
    sources.set(String(this.userId), this);
    return () => {
      if (--this.pages > 0) return;
      sources.delete(String(this.userId));
      runInAction(() => this.forget());
    };
  }
}

const rangeAsked = ({ from, to }: DateRange) => ({ start: 0, from_date: from, to_date: addDays(to, 1) });

/** All days of the range, also those that have no logs any more. */
function pagesOf(days: LogDay[], range: DateRange, held: readonly string[]): Map<string, LogEntry[]> {
  const pages = new Map<string, LogEntry[]>(held.filter((day) => isIn(day, range)).map((day) => [day, []]));
  for (const entry of days.flatMap(({ entries }) => entries ?? [])) {
    const day = dayOf(entry.date_time);
    if (dayIn(day)) pages.set(day, [...(pages.get(day) ?? []), entry]);
  }
  pages.forEach((entries) => entries.sort(newestFirst));
  return pages;
}

const sources = new Map<string, OthersReports>();

/** Those of somebody whom the person looks after, by their account's number. Pages that are open together share them. */
export function othersReports(userId: Id | string): OthersReports {
  const source = sources.get(String(userId)) ?? new OthersReports(Number(userId));
  sources.set(String(userId), source);
  return source;
}
