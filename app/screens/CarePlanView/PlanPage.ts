import { makeAutoObservable, reaction, runInAction } from 'mobx';
import type { RecordListHandle } from '@/components/lists/RecordList';
import { hasScreen } from '@/components/pages/hasScreen';
import { resetTo, type Navigation } from '@/components/pages/navigation';
import { itemRoute, newItemRoute } from '@/components/planItem/itemScreens';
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
import { findTemplateId } from '@/screens/Lessons/Course';
import GlobalStore from '@/store/GlobalStore';
import { planPage } from '@/store/planPage';
import { currentId } from '@/store/records';
import { removeFromPlan } from '@/store/removeItem';
import { filterReports } from '@/store/reportFilters';

export interface PlanPageParams {
  /** Missing in the tab, which shows the default plan. */
  plan_id?: Id | string;
  /** Opens the sheet "Add" at once, as the plan has just been created or started from the store. */
  showModal?: boolean;
  isFromStore?: boolean;
  isLesson?: boolean;
}

export interface PlanNavigation extends Pick<Navigation, 'navigate' | 'reset'> {
  addListener(event: 'focus' | 'tabPress', listener: () => void): () => void;
}

/** An item with its kind, for lists with items of several kinds. */
export interface PageItem {
  kind: TrackerKind;
  item: ItemRow;
}

/** The toasts after an item was deleted. */
const deletedTexts: Partial<Record<TrackerKind, TextKey>> = {
  medication: 'medicine_deleted',
  symptom: 'symptom_deleted',
  measurement: 'measurement_deleted',
  nutrition: 'nutrition_deleted',
  fluid: 'fluid_deleted',
  activity: 'activity_deleted',
  therapy: 'therapy_deleted',
};

/** By how many days a plan is extended if it has ended. */
const extensionDays = 90;

/** The page of one of the user's care plans: its items, its open sheets and its actions. */
export class PlanPage {
  /**
   * The item that the user is asked about before it is deleted. It is kept while the question slides
   * out, which still shows its name.
   */
  itemToDelete: PageItem | null = null;
  isAskingToDelete = false;
  /** The section whose menu is open. */
  menuTracker: Tracker | null = null;
  isAdding: boolean;
  isSettingsOpen = false;
  showsLessons: boolean;
  /** True from a choice in a sheet until its action has run, which waits until the sheet has closed. */
  private isSheetClosing = false;
  /** The default plan as it was when a sheet was opened. */
  private planBelowSheet: Id | null = null;
  /**
   * False for a plan that was just started from the store: its first new item is celebrated with
   * confetti.
   */
  private hasCelebrated: boolean;

  constructor(
    private readonly params: PlanPageParams,
    private readonly navigation: PlanNavigation,
    private readonly list: React.RefObject<Pick<RecordListHandle, 'toEnd' | 'reveal'> | null>,
  ) {
    this.isAdding = Boolean(params.showModal || params.isFromStore);
    this.showsLessons = Boolean(params.isLesson);
    this.hasCelebrated = !params.isFromStore;
    makeAutoObservable<this, 'params' | 'navigation' | 'list' | 'hasCelebrated'>(
      this,
      { params: false, navigation: false, list: false, hasCelebrated: false },
      { autoBind: true, deep: false },
    );
  }

  get isTab(): boolean {
    return this.params.plan_id === undefined;
  }

  /** True while a sheet is open, or closing before its action runs. */
  get hasSheet(): boolean {
    const { isAdding, menuTracker, isSettingsOpen, isAskingToDelete, isSheetClosing } = this;
    return isAdding || menuTracker !== null || isSettingsOpen || isAskingToDelete || isSheetClosing;
  }

  /**
   * The plan on the page. The tab doesn't change it while a sheet is open, even if another phone chooses
   * another default plan.
   */
  get planId(): Id | undefined {
    const defaultPlanId = (this.hasSheet && this.planBelowSheet) || GlobalStore.user_default_plan;
    return currentId(Number(this.params.plan_id ?? defaultPlanId)) || undefined;
  }

  get plan(): PlanListEntry | undefined {
    const { planlist } = GlobalStore.responses;
    if (this.params.plan_id === undefined) return findPlanOrFirst(planlist, this.planId);
    return planlist.find(({ key }) => sameId(key, this.planId));
  }

  /** The store's template from which the plan has its lessons; undefined for a plan without lessons. */
  get templateId(): Id | undefined {
    return findTemplateId(this.plan?.key);
  }

  /** Switches between the tabs "plan" and "lessons". */
  showView(view: 'plan' | 'lessons') {
    this.showsLessons = view === 'lessons';
  }

  get name(): string {
    return this.plan ? planName(this.plan) : translations.careplan;
  }

  get view(): PlanView {
    return planPage(this.planId, GlobalStore);
  }

  get isDefault(): boolean {
    return sameId(this.planId, GlobalStore.user_default_plan);
  }

  /** The trackers that are switched on, in the user's order. */
  get trackers(): Tracker[] {
    return GlobalStore.trackersArray
      .flatMap(({ id }) => findListedTracker(id))
      .filter(({ moduleSwitch }) => GlobalStore[moduleSwitch]);
  }

  itemsOf(kind: TrackerKind): ItemRow[] {
    return itemsOnPage(this.view, kind);
  }

  hasRoute(route: ScreenName): boolean {
    return hasScreen(route);
  }

  /** True if the plan exists and the app has the page to add such an item. */
  canAdd({ kind }: Tracker): boolean {
    return this.plan !== undefined && this.hasRoute(newItemRoute(kind, this.plan).name);
  }

  /** Runs the action once the open sheet has closed. The caller has to close it. */
  private runAfterSheet(action: () => void) {
    this.isSheetClosing = true;
    sheetFlow.afterwards(() =>
      runInAction(() => {
        action();
        this.isSheetClosing = false;
      }),
    );
  }

  /** Closes the menu of a section, and then runs the action. */
  runFromMenu(action: () => void) {
    this.menuTracker = null;
    this.runAfterSheet(action);
  }

  /** Closes the sheet, and opens the page to add an item of the chosen kind. */
  addFromSheet(tracker: Tracker) {
    this.isAdding = false;
    this.runAfterSheet(() => {
      // The sheet's button is at the end of the list. A new item moves it below the toast.
      this.runOnReturn(() => setTimeout(() => this.list.current?.toEnd(), 200));
      this.openNewItem(tracker);
    });
  }

  /** Opens the page to add an item of this kind. */
  openNewItem({ kind }: Tracker) {
    if (!this.plan) return;
    const { name, params } = newItemRoute(kind, this.plan);
    this.navigation.navigate(name, params);
    this.showNewItemOnReturn(kind);
    if (!this.hasCelebrated) this.celebrateOnReturn();
  }

  /** Runs the action once, when the user comes back to this page. */
  private runOnReturn(action: () => void) {
    const stop = this.navigation.addListener('focus', () => {
      stop();
      action();
    });
  }

  /** Scrolls to the item that the user adds on the page that has just opened. */
  private showNewItemOnReturn(kind: TrackerKind) {
    const getKeys = () => this.itemsOf(kind).map((item) => keyOfItem({ kind, item }));
    const keysBefore = getKeys();
    const showNewItem = () => {
      const newKey = getKeys().find((key) => !keysBefore.includes(key));
      if (newKey) this.list.current?.reveal(newKey);
    };
    // Waits until the list has rendered the item.
    this.runOnReturn(() => setTimeout(showNewItem, 300));
  }

  /** Shows confetti once, when the user comes back from the page that adds the first item. */
  private celebrateOnReturn() {
    this.hasCelebrated = true;
    this.runOnReturn(() => GlobalStore.setLoadConfetti(true));
  }

  /** Opens or closes the sheet that asks which kind of item to add. */
  setAdding(isAdding: boolean) {
    this.isAdding = isAdding;
  }

  /** Returns a function that opens the item's editor; undefined if the app doesn't have that screen. */
  createItemOpener({ kind, item }: PageItem): (() => void) | undefined {
    const route = itemRoute(kind, this.planId!, item, this.name);
    return this.hasRoute(route.name) ? () => this.navigation.navigate(route.name, route.params) : undefined;
  }

  /**
   * True if the menu offers the logs: the app has their screen, and the user has logged anything for the
   * tracker.
   */
  canShowLogs({ kind }: Tracker): boolean {
    return (
      this.hasRoute('Reports') && GlobalStore.logsDataExist[kind as keyof typeof GlobalStore.logsDataExist]
    );
  }

  /** Opens the logs, filtered by the tracker. */
  showLogs({ kind }: Tracker) {
    filterReports(kind);
    this.navigation.navigate('Reports', { plan_id: this.planId, isLog: true });
  }

  /** True if the menu offers charts: the tracker has some, and the user has logged anything for it. */
  canShowCharts(tracker: Tracker): boolean {
    return this.canShowLogs(tracker) && tracker.chart !== null;
  }

  /** Opens the reports with the tracker's chart. */
  showCharts({ chart }: Tracker) {
    this.navigation.navigate('Reports', { plan_id: this.planId, chart });
  }

  /** True if the menu offers insights. For sleep, data from a health source is enough, without logs. */
  canShowInsights(tracker: Tracker): boolean {
    const route = insightScreenOf(tracker.kind);
    const isWatched =
      tracker.kind === 'sleep' &&
      GlobalStore.isOwnPlan(this.planId) &&
      GlobalStore.healthSource('sleep') !== null;
    return route !== undefined && (isWatched || this.canShowLogs(tracker)) && this.hasRoute(route);
  }

  /** Opens the tracker's insights, for as many days as the user has chosen for charts. */
  showInsights({ kind }: Tracker) {
    const days = defaultRange(GlobalStore.today, GlobalStore.chart_duration);
    this.navigation.navigate(insightScreenOf(kind)!, { ...days, plan_id: this.planId });
  }

  /** True if the menu offers trends: the tracker has some, and the user has logged anything for it. */
  canShowTrends(tracker: Tracker): boolean {
    return trendTypeOfTracker(tracker.kind) !== undefined && this.canShowLogs(tracker);
  }

  /** Opens the tracker's trends, for as many days as the user has chosen for charts. */
  showTrends({ kind }: Tracker) {
    const days = defaultRange(GlobalStore.today, GlobalStore.chart_duration);
    const selectedType = trendTypeOfTracker(kind);
    this.navigation.navigate('Trends', { ...days, plan_id: this.planId, selectedType });
  }

  /** Opens the page to sort the section's items. With fewer than two, shows a toast instead. */
  openSorting({ kind }: Tracker) {
    if (this.itemsOf(kind).length < 2) return showToast(translations.custom_order_message, { kind: 'info' });
    this.navigation.navigate('SortScreen', { plan_id: this.planId!, type: kind });
  }

  setMenu(tracker: Tracker | null) {
    this.menuTracker = tracker;
  }

  askToDelete(item: PageItem) {
    this.itemToDelete = item;
    this.isAskingToDelete = true;
  }

  cancelDeletion() {
    this.isAskingToDelete = false;
  }

  /** Deletes the item that the user was asked about. */
  async deleteItem(): Promise<void> {
    if (!this.itemToDelete) return;
    const { kind, item } = this.itemToDelete;
    const deletion = removeFromPlan(kind, item);
    showToast(translations[deletedTexts[kind]!]);
    await deletion;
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

  /**
   * Makes this the default plan, whose page is the tab. If `isDefault` is false, makes another plan the
   * default one instead, if possible one for the user.
   */
  async setDefault(isDefault: boolean): Promise<void> {
    const other = GlobalStore.defaultPlanChoices.find(({ key }) => !sameId(key, this.planId));
    const planId = isDefault ? this.planId : other?.key;
    if (planId === undefined) return;
    this.isSettingsOpen = false;
    await GlobalStore.turnToPlan(planId);
    if (!isDefault || this.isTab || !GlobalStore.isPlanTab) return;
    sheetFlow.afterwards(() => resetTo(this.navigation, tabsRoute('Care Plans')));
  }

  /** Turns all reminders of the plan on or off. */
  async switchReminders(isOn: boolean): Promise<void> {
    if (this.planId !== undefined) await switchReminders(this.planId, this.name, isOn);
  }

  openPlanEditor() {
    this.isSettingsOpen = false;
    this.runAfterSheet(() => this.navigation.navigate('EditPlanScreen', { plan_id: this.planId! }));
  }

  /** True if the app has the screen on which trackers are switched on. */
  get canChooseTrackers(): boolean {
    return this.hasRoute('AdvanceModule');
  }

  /** Opens the settings in which trackers are switched on. */
  openTrackerSettings() {
    this.isAdding = false;
    sheetFlow.afterwards(() => this.navigation.navigate('AdvanceModule'));
  }

  /**
   * Adds built-in measurements that the plan lacks, such as weight. Extends the default plan if it has
   * ended, as its medications are still taken.
   */
  async addVitalsAndExtend(): Promise<void> {
    const { planId, plan } = this;
    if (planId === undefined || !plan || !this.view.fullResponce) return;
    await planItems.addVitals(planId, GlobalStore.mesurementUnit);
    const { plan_expiry } = this.view;
    if (!this.isDefault || !plan_expiry || plan_expiry >= dayText()) return;
    const data = { stack_id: planId, end_date: addDays(dayText(), extensionDays) };
    await offlineWrite({ request: { path: 'api/stacks/update_careplan_info', data } });
  }

  /**
   * Calls `addVitalsAndExtend` for each plan that the page shows, and keeps the plan on the page while a
   * sheet is open. Returns a function that stops both.
   */
  startReactions(): () => void {
    if (this.params.showModal && !this.params.isFromStore)
      GlobalStore.updateLastWizard('8-add-treatment-triggered');
    const cleanups = [
      reaction(
        () => this.view.fullResponce && this.planId,
        () => void this.addVitalsAndExtend().catch(reportError),
        { fireImmediately: true },
      ),
      reaction(
        () => (this.hasSheet ? this.planBelowSheet : GlobalStore.user_default_plan),
        (planId) => void (this.planBelowSheet = Number(planId) || null),
        { fireImmediately: true },
      ),
    ];
    return () => cleanups.forEach((stop) => stop());
  }
}

/**
 * True if the plan is in the user's account, be it for them or for somebody else. `planId` may be a
 * local id that the service has replaced.
 */
export const belongsToAccount = (planId: Id | string): boolean =>
  GlobalStore.existing_plans.includes(String(currentId(Number(planId))));

/** Returns the tracker in a list; an empty list if the page has no section for it. */
const findListedTracker = (id: number): Tracker[] => {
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
