import { compareStructural, makeAutoObservable, observableStruct, reaction, runInAction } from 'mobx';
import { showToast } from '@/components/Toast';
import { dayIn, daysBetween, timeOf } from '@/domain/dates';
import { chosenOf, loggedDays } from '@/domain/logHistory/history';
import { historyKindNames } from '@/domain/logHistory/historyKinds';
import type { History, HistoryKind, LoggedDays } from '@/domain/logHistory/types';
import type { PlanListEntry } from '@/domain/plans/planList';
import type { Id } from '@/domain/records';
import { sameId } from '@/domain/same';
import translations from '@/i18n/translations';
import { logBook } from '@/services/logBook';
import GlobalStore from '@/store/GlobalStore';
import { longerRange, movedRange, rangeUpTo, usualRange, type DateRange } from './dateRange';

export interface ReportsParams {
  /** Whose logs to show, unless the person wants to see those of all plans. */
  plan_id?: Id;
  /** The last day to show. */
  endDate?: string;
  /** False when a check-in was just posted: it has been celebrated already. */
  isRatting?: boolean;
  /** Opens on the logs; there is nothing else to open on yet. */
  isLog?: boolean;
}

/** Filters are known to the other screens by these names. */
const filterNames: Partial<Record<HistoryKind, string>> = { sleepTracker: 'sleep', cycleTracker: 'cycle' };
const filterOf = (kind: HistoryKind): string => filterNames[kind] ?? kind;

/** What was logged, as the person has chosen to see it: from when to when, of which plan, which kinds. */
export class LogHistory {
  /** Without a choice, the last days. */
  private chosenRange: DateRange | null = null;
  private chosenPlan: Id | null = null;
  /** Part of an item's name; null while nobody searches. */
  search: string | null = null;
  isShown = false;
  /** The logs as they were when somebody last looked: a log made elsewhere must not wait for this list. */
  private version = 0;
  private fetches = 0;
  isRefreshing = false;
  /** An entry was opened from here to change it. */
  private isLeftToEdit = false;

  constructor(
    /** Called when the list begins anew with other days. */
    private readonly onOtherDays: () => void,
  ) {
    makeAutoObservable<this, 'chosenRange' | 'isLeftToEdit' | 'onOtherDays'>(
      this,
      { chosenRange: observableStruct, isLeftToEdit: false, onOtherDays: false },
      { deep: false, autoBind: true },
    );
  }

  /** Keeps up with the logs while the list is in sight; returns how to stop. */
  follow(): () => void {
    return reaction(
      () => (this.isShown ? GlobalStore.logsVersion : this.version),
      (version) => runInAction(() => (this.version = version)),
      { fireImmediately: true },
    );
  }

  setShown(isShown: boolean) {
    this.isShown = isShown;
  }

  /** Does what the screen that leads here asks for. */
  open({ plan_id: planId, endDate }: ReportsParams) {
    if (planId == null) return;
    const { range, isLeftToEdit } = this;
    const day = dayIn(endDate) ?? GlobalStore.today;
    this.chosenPlan = planId;
    this.isLeftToEdit = false;
    // Whoever has changed an entry finds the list as they left it, if the entry is still in it.
    if (isLeftToEdit && range.from <= day && day <= range.to) return;
    this.setRange(usualRange(day, GlobalStore.chart_duration));
    if (GlobalStore.filterValue === '') return;
    this.search = GlobalStore.filterValue;
    GlobalStore.setFilterValue('');
  }

  leaveToEdit() {
    this.isLeftToEdit = true;
  }

  // ---------------------------------------------------------------- from when to when

  get range(): DateRange {
    return this.chosenRange ?? usualRange(GlobalStore.today, GlobalStore.chart_duration);
  }

  get isUpToToday(): boolean {
    return this.range.to === GlobalStore.today;
  }

  /** A single day has no length to move by. */
  get canMove(): boolean {
    return this.range.from !== this.range.to;
  }

  setRange(range: DateRange) {
    this.onOtherDays();
    this.show(range);
  }

  private show(range: DateRange) {
    const usual = usualRange(GlobalStore.today, GlobalStore.chart_duration);
    // The usual days go on with the calendar.
    this.chosenRange = compareStructural(range, usual) ? null : range;
    const { from, to } = range;
    GlobalStore.setReportsDuration(daysBetween(from, to));
    void GlobalStore.findDataExistence(timeOf(from), timeOf(to));
    void this.fetchMissing(from, to);
  }

  move(direction: 1 | -1) {
    this.setRange(movedRange(this.range, direction));
  }

  showUpToToday() {
    this.setRange(rangeUpTo(GlobalStore.today, this.range, GlobalStore.chart_duration));
  }

  /** Twice as many days. False when there are as many as the list takes. */
  loadOlderLogs(): boolean {
    const longer = longerRange(this.range);
    if (!longer) return false;
    this.show(longer);
    return true;
  }

  /** What is older than the phone's first log may still be at the service. */
  private async fetchMissing(from: string, to: string): Promise<void> {
    const { isConnected, leastLogsDate } = GlobalStore;
    if (!isConnected || !leastLogsDate || from >= leastLogsDate) return;
    this.fetches += 1;
    await GlobalStore.fetchLogEntriesFromServer(from, to < leastLogsDate ? to : leastLogsDate, true);
    runInAction(() => (this.fetches -= 1));
  }

  async refresh(): Promise<void> {
    if (!GlobalStore.isConnected) return showToast(translations.connect_to_the_internet);
    this.isRefreshing = true;
    await GlobalStore.getUpdatedData();
    runInAction(() => (this.isRefreshing = false));
  }

  // ---------------------------------------------------------------- which plan

  /** None for all plans. */
  get plan(): PlanListEntry | undefined {
    if (GlobalStore.reports_default_plan) return undefined;
    const wanted = this.chosenPlan ?? GlobalStore.user_default_plan;
    return GlobalStore.responses.planlist.find(({ key }) => sameId(key, wanted));
  }

  choosePlan(plan: Id | 'all') {
    const isAll = plan === 'all';
    if (plan !== 'all') this.chosenPlan = plan;
    if (GlobalStore.reports_default_plan !== isAll)
      void GlobalStore.updateEnableModule('reports_default_plan', isAll);
  }

  // ---------------------------------------------------------------- which entries

  get chosenKinds(): HistoryKind[] {
    const names = GlobalStore.filtersReportArray.map(({ name }) => name);
    return historyKindNames.filter((kind) => names.includes(filterOf(kind)));
  }

  /** The kinds to choose from. A chosen one stays, so that one can take it out again. */
  get offeredKinds(): HistoryKind[] {
    const { kindsWithData } = this.history;
    return [...kindsWithData, ...this.chosenKinds.filter((kind) => !kindsWithData.includes(kind))];
  }

  /** Apart from the field, which may stand open without a word in it. */
  get searchText(): string {
    return this.search?.trim() ?? '';
  }

  get isNarrowed(): boolean {
    return this.chosenKinds.length > 0 || this.searchText !== '';
  }

  /** Chooses a kind, or takes it out again. */
  filter(kind: HistoryKind | '') {
    const chosen = GlobalStore.filtersReportArray;
    const name = kind && filterOf(kind);
    const others = chosen.filter((filter) => filter.name !== name);
    GlobalStore.clearFiltersReportArray();
    if (!name) return;
    others.forEach((filter) => GlobalStore.updateFiltersReportArray(filter));
    if (others.length === chosen.length) GlobalStore.updateFiltersReportArray({ id: name, name });
  }

  setSearch(search: string | null) {
    this.search = search;
  }

  showAll() {
    this.filter('');
    this.search = null;
  }

  /** What else was logged of a kind, and under the same name. */
  showOnly(kind: HistoryKind, name: string) {
    this.showAll();
    this.filter(kind);
    if (name) this.search = name;
  }

  // ---------------------------------------------------------------- what there is

  /** All that was logged on these days: put into words once, whatever somebody looks for in it. */
  get logged(): LoggedDays {
    void this.version;
    return loggedDays(logBook, {
      ...this.range,
      planId: this.plan?.key ?? 'all',
      plans: GlobalStore.existing_plans,
      order: GlobalStore.trackerOrder,
      units: { isCelsius: GlobalStore.readsCelsius(), weight: GlobalStore.mesurementUnit },
    });
  }

  get history(): History {
    return chosenOf(this.logged, { kinds: this.chosenKinds, search: this.searchText });
  }

  /** How many entries a search or a filter has found; null while nothing narrows the list. */
  get foundCount(): number | null {
    if (!this.isNarrowed) return null;
    return this.history.summaries.reduce((sum, { count }) => sum + count, 0);
  }

  /** There are logs from before these days. */
  get hasOlder(): boolean {
    return GlobalStore.leastLogsDate !== null && GlobalStore.leastLogsDate < this.range.from;
  }

  /** Some of the days are still on their way. */
  get isLoading(): boolean {
    void this.version;
    return this.fetches > 0 || !logBook.knows(this.range.from);
  }
}
