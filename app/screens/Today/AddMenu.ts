import { makeAutoObservable } from 'mobx';
import { newItemRoute } from '@/components/planItem/itemScreens';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import { hideToast } from '@/components/sheets/Toast';
import { findPlanOrFirst, type PlanListEntry } from '@/domain/plans/planList';
import type { Route } from '@/domain/catalogues/route';
import { trackerById, type Tracker } from '@/domain/catalogues/trackers';
import { AddReminder } from '@/screens/ReminderManager/AddReminder';
import GlobalStore from '@/store/GlobalStore';
import { openTracker } from '@/store/openTracker';
import type { AvailableScreens } from './AvailableScreens';

const maxAddableTrackers = 5;

/** The view model of `AddSheet`: what can be logged, or added to the plan, from the Today tab. */
export class AddMenu {
  isOpen = false;
  /** Asks which factor or self-assessment a new reminder is for. */
  readonly reminderSetup: AddReminder;

  constructor(private readonly screens: AvailableScreens) {
    this.reminderSetup = new AddReminder(({ name, params }) => screens.navigation.navigate(name, params));
    makeAutoObservable<this, 'screens'>(
      this,
      { screens: false, reminderSetup: false },
      { autoBind: true, deep: false },
    );
  }

  open() {
    hideToast();
    this.isOpen = true;
  }

  close() {
    this.isOpen = false;
  }

  private get enabledTrackers(): Tracker[] {
    return GlobalStore.trackersArray
      .map(({ id }) => trackerById(id)!)
      .filter(({ moduleSwitch }) => GlobalStore[moduleSwitch]);
  }

  /** The plan that gets new items: the default one, or else the first. */
  get plan(): PlanListEntry | undefined {
    return findPlanOrFirst(GlobalStore.responses.planlist, GlobalStore.user_default_plan);
  }

  /** The trackers that are on and have a screen to log. None without a plan. */
  get loggableTrackers(): Tracker[] {
    return this.plan ? this.enabledTrackers.filter(this.screens.hasTrackerScreen) : [];
  }

  /**
   * The first few trackers of which the plan can get an item. The others are behind "More", as are built-in trackers that
   * can be logged from the same sheet.
   */
  get addableTrackers(): Tracker[] {
    const { plan } = this;
    if (!plan) return [];
    const isLoggedHere = (tracker: Tracker) => tracker.builtIn && this.loggableTrackers.includes(tracker);
    const canAdd = ({ kind }: Tracker) => this.screens.has(newItemRoute(kind, plan).name);
    return this.enabledTrackers
      .filter((tracker) => canAdd(tracker) && !isLoggedHere(tracker))
      .slice(0, maxAddableTrackers);
  }

  openTrackerScreen({ kind }: Tracker) {
    this.closeAndRun(() => void openTracker(this.screens.navigation, kind));
  }

  openStoolScreen(form: number) {
    this.closeAndRun(() => void openTracker(this.screens.navigation, 'stool', { form }));
  }

  /** Opens the page to add an item. For factors and questionnaires, first asks which one. */
  openNewItem(tracker: Tracker) {
    const plan = this.plan!;
    const { kind } = tracker;
    if (kind === 'factor' || kind === 'assessment') {
      return this.closeAndRun(() => this.reminderSetup.startWithPlan(tracker, plan));
    }
    this.navigateTo(newItemRoute(kind, plan));
  }

  /** Opens the reminder manager, which then asks what a new reminder is for. */
  openMoreItems() {
    this.navigateTo({ name: 'ManageReminder', params: { isMore: true } });
  }

  openReminderManager() {
    this.navigateTo({ name: 'ManageReminder' });
  }

  openGoals() {
    this.navigateTo({ name: 'MyGoals' });
  }

  openNewPlan() {
    this.navigateTo({ name: 'CarePlanMake', params: { isNew: true } });
  }

  private navigateTo({ name, params }: Route) {
    this.closeAndRun(() => void this.screens.navigation.navigate(name, params));
  }

  /** Closes the sheet, and runs the action afterwards. */
  private closeAndRun(action: () => void) {
    this.isOpen = false;
    sheetFlow.afterwards(action);
  }
}
