import { makeAutoObservable, runInAction } from 'mobx';
import { planText } from '@/components/pages/reportCaption';
import { showToast } from '@/components/sheets/Toast';
import type { ReportsParams } from '@/domain/catalogues/route';
import { historyKindsOfChart } from '@/domain/charts/historyKindsOfChart';
import { dayIn } from '@/domain/basics/dates';
import { findChartGoals } from '@/domain/plans/goals';
import { filterHistory, countEntries, collectLoggedDays } from '@/domain/logHistory/history';
import { historyKinds } from '@/domain/logHistory/historyKinds';
import type { History, HistoryKind, LoggedDays } from '@/domain/logHistory/types';
import type { Medicines } from '@/domain/logs/findMedication';
import type { MedicationReminder } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { chartLogs } from '@/store/chartScope';
import GlobalStore from '@/store/GlobalStore';
import type { ReportScope } from '@/store/ReportScope';

/** What was logged on the days that are looked at, as the person has chosen to see it. */
export class LogHistory {
  /** Part of an item's name; null while nobody searches. */
  search: string | null = null;
  isRefreshing = false;
  /** The sheet over the list. */
  sheet: 'summary' | 'export' | 'info' | null = null;
  /** What somebody else's logs are narrowed to. */
  private othersKinds: readonly HistoryKind[] = [];
  /** An entry was opened from here to change it. */
  isLeftToEdit = false;

  constructor(readonly scope: ReportScope) {
    makeAutoObservable(this, { scope: false, isLeftToEdit: false }, { deep: false, autoBind: true });
  }

  /** Does what the screen that leads here asks for. */
  open({ plan_id: planId, endDate, export: isExport, isLog, isPosted, hasOtherPlans }: ReportsParams) {
    if (isExport) this.showSheet('export');
    if (planId == null) return;
    const { scope, isLeftToEdit } = this;
    const day = dayIn(endDate) ?? scope.today;
    // What was just saved is in sight.
    scope.preferPlan(planId, hasOtherPlans);
    this.isLeftToEdit = false;
    // Whoever has changed an entry finds the list as they left it, if the entry is still in it.
    if (isLeftToEdit && scope.range.from <= day && day <= scope.range.to) return;
    scope.showUpTo(day);
    if (isPosted) this.showAll();
    if (!isLog && GlobalStore.filterValue === '') return;
    this.search = GlobalStore.filterValue || null;
    GlobalStore.setFilterValue('');
  }

  showSheet(sheet: LogHistory['sheet']) {
    this.sheet = sheet;
  }

  leaveToEdit() {
    this.isLeftToEdit = true;
  }

  /** Fetches what changed elsewhere, and the days that are missing here. */
  async refresh(): Promise<void> {
    if (!GlobalStore.isConnected) return showToast(translations.connect_to_the_internet, { kind: 'info' });
    this.isRefreshing = true;
    const isDone = await this.scope.refresh();
    runInAction(() => (this.isRefreshing = false));
    if (!isDone) showToast(translations.Oops_Something_Went, { kind: 'error' });
  }

  // ---------------------------------------------------------------- which entries

  get chosenKinds(): readonly HistoryKind[] {
    return this.scope.source.settings?.kinds ?? this.othersKinds;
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

  /** What the list is narrowed to, besides its days. */
  get filterWords(): string[] {
    const { scope } = this;
    // Where there are children, too, it says whose entries these are: a file goes to the doctor.
    const isSaid = scope.plan !== undefined || scope.leavesOutOthers;
    return [
      ...(isSaid ? [planText(scope)] : []),
      ...this.chosenKinds.map((kind) => translations[historyKinds[kind].title]),
      ...(this.searchText ? [`“${this.searchText}”`] : []),
    ];
  }

  get isNarrowed(): boolean {
    return this.chosenKinds.length > 0 || this.searchText !== '';
  }

  /** Chooses a kind, or takes it out again. */
  filter(kind: HistoryKind | '') {
    const chosen = this.chosenKinds;
    const others = chosen.filter((one) => one !== kind);
    if (!kind) this.showKinds([]);
    else this.showKinds(others.length === chosen.length ? [...chosen, kind] : others);
  }

  private showKinds(kinds: readonly HistoryKind[]) {
    const { settings } = this.scope.source;
    if (settings) settings.showKinds(kinds);
    else this.othersKinds = kinds;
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

  /** The entries that a chart is made of. */
  showChartEntries(chart: number) {
    this.showAll();
    historyKindsOfChart(chart).forEach((kind) => this.filter(kind));
  }

  // ---------------------------------------------------------------- what there is

  /** All that was logged on these days: put into words once, whatever somebody looks for in it. */
  get logged(): LoggedDays {
    const { scope } = this;
    const { units, source, plans } = scope;
    const planIds = plans.map(({ key }) => key);
    return collectLoggedDays(chartLogs(scope), {
      ...scope.range,
      missingDays: scope.incompleteRange,
      records: source.records,
      person: scope.person,
      visiblePlans: { plans, medicines: this.medicines, isOwn: scope.isOwn },
      order: source.settings?.trackerOrder,
      units: { ...units, sleepGoal: findChartGoals(source.records, units, planIds).sleep },
    });
  }

  /** Among which a dose finds its medication. */
  get medicines(): Medicines<MedicationReminder> {
    const { supp_reminders = [], others_plans } = this.scope.source.reminders ?? {};
    return { medications: supp_reminders, others_plans };
  }

  get history(): History {
    return filterHistory(this.logged, { kinds: this.chosenKinds, search: this.searchText });
  }

  /** How many entries a search or a filter has found; null while nothing narrows the list. */
  get foundCount(): number | null {
    return this.isNarrowed ? countEntries(this.history) : null;
  }
}
