import { makeAutoObservable, reaction, runInAction } from 'mobx';
import { hasScreen } from '@/components/pages/hasScreen';
import { resetTo, type Navigation } from '@/components/pages/navigation';
import { toItemScreen, toNewItem } from '@/components/planItem/itemScreens';
import { switchReminders } from '@/components/schedule/reminderChanges';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import { showToast } from '@/components/sheets/Toast';
import { defaultRange } from '@/domain/basics/dateRange';
import { addDays, dayText } from '@/domain/basics/dates';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { planName, findPlanOrFirst, type PlanListEntry } from '@/domain/plans/planList';
import { listedKinds, itemsOnPage, type PlanView } from '@/domain/plans/planView';
import type { Id } from '@/domain/records/records';
import { tabsRoute, type ScreenName } from '@/domain/catalogues/route';
import { sameId } from '@/domain/basics/same';
import { trackerOfKind, type Tracker, type TrackerKind } from '@/domain/catalogues/trackers';
import { trendTypeOfTracker } from '@/domain/insights/trendTypes';
import { insightScreenOf } from '@/domain/waysIn/insightScreens';
import translations, { type TextKey } from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { offlineWrite } from '@/services/offlineWrite';
import { planItems } from '@/services/planItems';
import { templateOf } from '@/screens/Lessons/Course';
import GlobalStore from '@/store/GlobalStore';
import { planPage } from '@/store/planPage';
import { currentId } from '@/store/records';
import { removeFromPlan } from '@/store/removeItem';
import { filterReports } from '@/store/reportFilters';

export interface PlanPageParams {
  /** Without it, the current plan: that of the tab. */
  plan_id?: Id | string;
  /** Asks at once what to add: the plan has just been made or taken from the store. */
  showModal?: boolean;
  isFromStore?: boolean;
  isLesson?: boolean;
}

export interface PlanNavigation extends Pick<Navigation, 'navigate' | 'reset'> {
  addListener(event: 'focus' | 'tabPress', listener: () => void): () => void;
}

/** An item with its kind, for a list that holds several. */
export interface PageItem {
  kind: TrackerKind;
  item: ItemRow;
}

/** Said when an item is gone. */
const goneWords: Partial<Record<TrackerKind, TextKey>> = {
  medication: 'medicine_deleted',
  symptom: 'symptom_deleted',
  measurement: 'measurement_deleted',
  nutrition: 'nutrition_deleted',
  fluid: 'fluid_deleted',
  activity: 'activity_deleted',
  therapy: 'therapy_deleted',
};

/** A plan that has ended goes on by so many days. */
const extension = 90;

/** One care plan: what is in it, and what can be done with it. */
export class PlanPage {
  /** The item that the person is asked about, or was last: its name stays while the question goes down. */
  deleting: PageItem | null = null;
  asksToDelete = false;
  /** The section whose menu is open. */
  menuOf: Tracker | null = null;
  isAdding: boolean;
  isSettingsOpen = false;
  showsLessons: boolean;
  /** What was chosen in a sheet comes when that has gone. */
  private isGoingOn = false;
  /** The tab's plan when a sheet was opened over it. */
  private below: Id | null = null;
  /** A plan was just taken from the store: its first new item is a reason for confetti. */
  private isCelebrated: boolean;

  constructor(
    private readonly params: PlanPageParams,
    private readonly navigation: PlanNavigation,
  ) {
    this.isAdding = Boolean(params.showModal || params.isFromStore);
    this.showsLessons = Boolean(params.isLesson);
    this.isCelebrated = !params.isFromStore;
    makeAutoObservable<this, 'params' | 'navigation' | 'isCelebrated'>(
      this,
      { params: false, navigation: false, isCelebrated: false },
      { autoBind: true, deep: false },
    );
  }

  get isTab(): boolean {
    return this.params.plan_id === undefined;
  }

  get hasSheet(): boolean {
    const { isAdding, menuOf, isSettingsOpen, asksToDelete, isGoingOn } = this;
    return isAdding || menuOf !== null || isSettingsOpen || asksToDelete || isGoingOn;
  }

  /** An open sheet is about the plan below it, whichever becomes the current one on another phone. */
  get planId(): Id | undefined {
    const current = (this.hasSheet && this.below) || GlobalStore.user_default_plan;
    return currentId(Number(this.params.plan_id ?? current)) || undefined;
  }

  get plan(): PlanListEntry | undefined {
    const { planlist } = GlobalStore.responses;
    if (this.params.plan_id === undefined) return findPlanOrFirst(planlist, this.planId);
    return planlist.find(({ key }) => sameId(key, this.planId));
  }

  /** A plan from the store may have lessons: those of the template that it was copied from. */
  get templateId(): Id | undefined {
    return templateOf(this.plan?.key);
  }

  show(view: 'plan' | 'lessons') {
    this.showsLessons = view === 'lessons';
  }

  get name(): string {
    return this.plan ? planName(this.plan) : translations.careplan;
  }

  get page(): PlanView {
    return planPage(this.planId, GlobalStore);
  }

  get isCurrent(): boolean {
    return sameId(this.planId, GlobalStore.user_default_plan);
  }

  /** The kinds that the person uses, in their order. */
  get kinds(): Tracker[] {
    return GlobalStore.trackersArray
      .flatMap(({ id }) => usedTracker(id))
      .filter(({ moduleSwitch }) => GlobalStore[moduleSwitch]);
  }

  itemsOf(kind: TrackerKind): ItemRow[] {
    return itemsOnPage(this.page, kind);
  }

  has(route: ScreenName): boolean {
    return hasScreen(route);
  }

  canAdd({ kind }: Tracker): boolean {
    return this.plan !== undefined && this.has(toNewItem(kind, this.plan).name);
  }

  private goOn(next: () => void) {
    this.isGoingOn = true;
    sheetFlow.afterwards(() =>
      runInAction(() => {
        next();
        this.isGoingOn = false;
      }),
    );
  }

  fromMenu(next: () => void) {
    this.menuOf = null;
    this.goOn(next);
  }

  chooseToAdd(tracker: Tracker) {
    this.isAdding = false;
    this.goOn(() => this.add(tracker));
  }

  add({ kind }: Tracker) {
    if (!this.plan) return;
    const { name, params } = toNewItem(kind, this.plan);
    this.navigation.navigate(name, params);
    if (!this.isCelebrated) this.celebrateAfterwards();
  }

  private celebrateAfterwards() {
    this.isCelebrated = true;
    const stop = this.navigation.addListener('focus', () => {
      stop();
      GlobalStore.setLoadConfetti(true);
    });
  }

  setAdding(isAdding: boolean) {
    this.isAdding = isAdding;
  }

  /** Opens the item's editor; nothing while that isn't built. */
  opener({ kind, item }: PageItem): (() => void) | undefined {
    const route = toItemScreen(kind, this.planId!, item, this.name);
    return this.has(route.name) ? () => this.navigation.navigate(route.name, route.params) : undefined;
  }

  /** Whether there is something to look back at. */
  hasLogs({ kind }: Tracker): boolean {
    return this.has('Reports') && GlobalStore.logsDataExist[kind as keyof typeof GlobalStore.logsDataExist];
  }

  showLogs({ kind }: Tracker) {
    filterReports(kind);
    this.navigation.navigate('Reports', { plan_id: this.planId, isLog: true });
  }

  hasCharts(tracker: Tracker): boolean {
    return this.hasLogs(tracker) && tracker.chart !== null;
  }

  showCharts({ chart }: Tracker) {
    this.navigation.navigate('Reports', { plan_id: this.planId, chart });
  }

  hasInsights(tracker: Tracker): boolean {
    const route = insightScreenOf(tracker.kind);
    const isWatched =
      tracker.kind === 'sleep' &&
      GlobalStore.isOwnPlan(this.planId) &&
      GlobalStore.healthSource('sleep') !== null;
    return route !== undefined && (isWatched || this.hasLogs(tracker)) && this.has(route);
  }

  showInsights({ kind }: Tracker) {
    const days = defaultRange(GlobalStore.today, GlobalStore.chart_duration);
    this.navigation.navigate(insightScreenOf(kind)!, { ...days, plan_id: this.planId });
  }

  hasTrends(tracker: Tracker): boolean {
    return trendTypeOfTracker(tracker.kind) !== undefined && this.hasLogs(tracker);
  }

  showTrends({ kind }: Tracker) {
    const days = defaultRange(GlobalStore.today, GlobalStore.chart_duration);
    const selectedType = trendTypeOfTracker(kind);
    this.navigation.navigate('Trends', { ...days, plan_id: this.planId, selectedType });
  }

  sort({ kind }: Tracker) {
    if (this.itemsOf(kind).length < 2) return showToast(translations.custom_order_message, { kind: 'info' });
    this.navigation.navigate('SortScreen', { plan_id: this.planId!, type: kind });
  }

  setMenu(tracker: Tracker | null) {
    this.menuOf = tracker;
  }

  askToDelete(item: PageItem) {
    this.deleting = item;
    this.asksToDelete = true;
  }

  keep() {
    this.asksToDelete = false;
  }

  async remove(): Promise<void> {
    if (!this.deleting) return;
    const { kind, item } = this.deleting;
    const removed = removeFromPlan(kind, item);
    showToast(translations[goneWords[kind]!]);
    await removed;
  }

  // ---------------------------------------------------------------- settings

  openSettings() {
    this.isSettingsOpen = true;
  }

  closeSettings() {
    this.isSettingsOpen = false;
  }

  get isOnlyPlan(): boolean {
    return GlobalStore.responses.planlist.length < 2;
  }

  /** Its page is the tab from then on. Switched off, the first other plan takes its place, one's own if there is any. */
  async makeCurrent(isCurrent: boolean): Promise<void> {
    const other = GlobalStore.plansToTurnTo.find(({ key }) => !sameId(key, this.planId));
    const planId = isCurrent ? this.planId : other?.key;
    if (planId === undefined) return;
    this.isSettingsOpen = false;
    await GlobalStore.turnToPlan(planId);
    if (!isCurrent || this.isTab || !GlobalStore.isPlanTab) return;
    sheetFlow.afterwards(() => resetTo(this.navigation, tabsRoute('Care Plans')));
  }

  async switchReminders(isOn: boolean): Promise<void> {
    if (this.planId !== undefined) await switchReminders(this.planId, this.name, isOn);
  }

  edit() {
    this.isSettingsOpen = false;
    this.goOn(() => this.navigation.navigate('EditPlanScreen', { plan_id: this.planId! }));
  }

  /** The trackers to choose from are switched on there. */
  get canChooseTrackers(): boolean {
    return this.has('AdvanceModule');
  }

  chooseTrackers() {
    this.isAdding = false;
    sheetFlow.afterwards(() => this.navigation.navigate('AdvanceModule'));
  }

  /** Every plan has the built-in measurements. One that has ended goes on: nobody stops taking pills for that. */
  async putRight(): Promise<void> {
    const { planId, plan } = this;
    if (planId === undefined || !plan || !this.page.fullResponce) return;
    await planItems.addVitals(planId, GlobalStore.mesurementUnit);
    const { plan_expiry } = this.page;
    if (!this.isCurrent || !plan_expiry || plan_expiry >= dayText()) return;
    const data = { stack_id: planId, end_date: addDays(dayText(), extension) };
    await offlineWrite({ request: { path: 'api/stacks/update_careplan_info', data } });
  }

  /** As a tab, the page turns from plan to plan. The result ends it. */
  follow(): () => void {
    if (this.params.showModal && !this.params.isFromStore)
      GlobalStore.updateLastWizard('8-add-treatment-triggered');
    const stops = [
      reaction(
        () => this.page.fullResponce && this.planId,
        () => void this.putRight().catch(reportError),
        { fireImmediately: true },
      ),
      reaction(
        () => (this.hasSheet ? this.below : GlobalStore.user_default_plan),
        (planId) => void (this.below = Number(planId) || null),
        { fireImmediately: true },
      ),
    ];
    return () => stops.forEach((stop) => stop());
  }
}

/** One made on this phone may have got its number from the service since. */
export const isOwnPlan = (planId: Id | string): boolean =>
  GlobalStore.existing_plans.includes(String(currentId(Number(planId))));

const usedTracker = (id: number): Tracker[] => {
  const tracker = trackersById.get(id);
  return tracker ? [tracker] : [];
};
const trackersById = new Map(
  listedKinds.map((kind) => {
    const tracker = trackerOfKind(kind);
    return [tracker.id, tracker];
  }),
);

export const keyOfItem = ({ kind, item }: PageItem): string => `${kind} ${item[formOf(kind).id]}`;
