import { makeAutoObservable } from 'mobx';
import { toNewItem } from '@/components/planItem/itemScreens';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import { hideToast } from '@/components/sheets/Toast';
import { planOrFirst, type PlanListEntry } from '@/domain/plans/planList';
import type { Route } from '@/domain/catalogues/route';
import { trackerById, type Tracker } from '@/domain/catalogues/trackers';
import { AddReminder } from '@/screens/ReminderManager/AddReminder';
import GlobalStore from '@/store/GlobalStore';
import { openTracker } from '@/store/openTracker';
import type { Ways } from './ways';

const mostItems = 5;

/** What can be logged or added from the Today tab. */
export class Adding {
  isOpen = false;
  /** Asks for the factor or the questionnaire that a reminder is about. */
  readonly subject: AddReminder;

  constructor(private readonly ways: Ways) {
    this.subject = new AddReminder(({ name, params }) => ways.navigation.navigate(name, params));
    makeAutoObservable<this, 'ways'>(this, { ways: false, subject: false }, { autoBind: true, deep: false });
  }

  open() {
    hideToast();
    this.isOpen = true;
  }

  close() {
    this.isOpen = false;
  }

  private get used(): Tracker[] {
    return GlobalStore.trackersArray
      .map(({ id }) => trackerById(id)!)
      .filter(({ moduleSwitch }) => GlobalStore[moduleSwitch]);
  }

  /** Where new items go. */
  get plan(): PlanListEntry | undefined {
    return planOrFirst(GlobalStore.responses.planlist, GlobalStore.user_default_plan);
  }

  /** Trackers that take an entry right now. */
  get loggable(): Tracker[] {
    return this.plan ? this.used.filter(this.ways.hasTracker) : [];
  }

  /** The first kinds of items that the plan can get. All others are behind "More", as reminders of what is logged here. */
  get addable(): Tracker[] {
    const { plan } = this;
    if (!plan) return [];
    const isNamed = (tracker: Tracker) => tracker.builtIn && this.loggable.includes(tracker);
    const canAdd = ({ kind }: Tracker) => this.ways.has(toNewItem(kind, plan).name);
    return this.used.filter((tracker) => canAdd(tracker) && !isNamed(tracker)).slice(0, mostItems);
  }

  log({ kind }: Tracker) {
    this.then(() => void openTracker(this.ways.navigation, kind));
  }

  logStool(form: number) {
    this.then(() => void openTracker(this.ways.navigation, 'stool', { form }));
  }

  add(tracker: Tracker) {
    const plan = this.plan!;
    const { kind } = tracker;
    if (kind === 'factor' || kind === 'assessment') {
      return this.then(() => this.subject.beginWith(tracker, plan));
    }
    this.go(toNewItem(kind, plan));
  }

  addMore() {
    this.go({ name: 'ManageReminder', params: { isMore: true } });
  }

  manage() {
    this.go({ name: 'ManageReminder' });
  }

  setGoals() {
    this.go({ name: 'MyGoals' });
  }

  makePlan() {
    this.go({ name: 'CarePlanMake', params: { isNew: true } });
  }

  private go({ name, params }: Route) {
    this.then(() => void this.ways.navigation.navigate(name, params));
  }

  private then(next: () => void) {
    this.isOpen = false;
    sheetFlow.afterwards(next);
  }
}
