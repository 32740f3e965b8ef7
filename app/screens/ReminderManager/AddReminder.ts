import { makeAutoObservable } from 'mobx';
import type { IconName } from '@/components/look/Icon';
import { screenToAdd, itemRoute, newItemRoute, type Subject } from '@/components/planItem/itemScreens';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import type { TrackerColor } from '@/config/palette';
import type { Route, ScreenName } from '@/domain/catalogues/route';
import { assessments } from '@/domain/catalogues/assessments';
import { displayName } from '@/domain/catalogues/displayName';
import {
  factorCatalogue,
  factorEmoji,
  isOffered,
  type FactorCategory,
} from '@/domain/catalogues/factors/catalogue';
import { planName, type PlanListEntry } from '@/domain/plans/planList';
import { isShownMeasurement } from '@/domain/plans/planView';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { itemName } from '@/domain/planItems/itemWords';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import type { CustomField } from '@/domain/records/records';
import { findPlanPurpose } from '@/domain/plans/planPurposes';
import { trackerById, trackerOfKind, type Tracker, type TrackerKind } from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';

type Step = 'tracker' | 'plan' | 'item' | 'category' | 'factor' | 'assessment';

export interface Choice {
  key: string;
  name: string;
  emoji?: string;
  icon?: IconName;
  tracker?: TrackerColor;
  /** The item whose picture is shown instead of an emoji. */
  item?: { kind: TrackerKind; item: ItemRow };
  /** True for the current choice; missing in steps without one. */
  isChosen?: boolean;
  choose: () => void;
}

/** Returns the categories of factors that the user can choose. */
const listFactorCategories = (): FactorCategory[] =>
  factorCatalogue(records, { showMood: Boolean(GlobalStore.showMood) }).filter(isOffered);

/**
 * Asks what a new reminder is for, step by step: the tracker, the plan, and the item. Then opens the
 * screen on which the reminder is added.
 */
export class AddReminder {
  step: Step = 'tracker';
  isOpen = false;
  private tracker: Tracker | null = null;
  private plan: PlanListEntry | null = null;
  private category: FactorCategory | null = null;

  constructor(
    private readonly openScreen: (route: Route) => void,
    private readonly hasScreen: (name: ScreenName) => boolean = () => true,
  ) {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  start() {
    this.step = 'tracker';
    this.isOpen = true;
  }

  /** Asks only which factor or questionnaire the reminder is for. `tracker` has to be one of these two. */
  startWithPlan(tracker: Tracker, plan: PlanListEntry) {
    this.tracker = tracker;
    this.choosePlan(plan);
    this.isOpen = true;
  }

  close() {
    this.isOpen = false;
  }

  get title(): string {
    if (this.step === 'plan') return translations.SELECTCAREPLAN;
    if (this.step === 'item') return translations[this.tracker!.title];
    if (this.step === 'factor') return displayName(this.category?.title);
    if (this.step === 'assessment') return translations.assesment;
    return this.step === 'category' ? translations.jfactor : translations.reminder_of_what;
  }

  /** The answers to the current question. */
  get choices(): Choice[] {
    if (this.step === 'plan') return this.planChoices;
    if (this.step === 'item') {
      const { icon: emoji, kind } = this.tracker!;
      const newChoice = {
        key: 'new',
        name: translations.reminder_of_new,
        icon: 'plus' as const,
        choose: () => this.openNewItem(),
      };
      const itemChoices = this.items.map((item) => ({
        key: recordName(item),
        name: itemName(item),
        emoji,
        item: { kind, item },
        choose: () => this.openItem(item),
      }));
      return [newChoice, ...itemChoices];
    }
    if (this.step === 'category') {
      return listFactorCategories().map((category) => ({
        key: String(category.id),
        name: displayName(category.title),
        emoji: (category.data[0] && factorEmoji(category.data[0])) || '🧩',
        choose: () => this.chooseCategory(category),
      }));
    }
    if (this.step === 'factor') {
      return (this.category?.data ?? []).filter(isOffered).map((factor) => ({
        key: String(factor.id),
        name: displayName(factor.name),
        emoji: factorEmoji(factor) || '🧩',
        choose: () => this.openNewItem(factor),
      }));
    }
    if (this.step === 'assessment') {
      return assessments.map(({ id, title: name }) => ({
        key: String(id),
        name: displayName(name),
        emoji: trackerOfKind('assessment').icon,
        choose: () => this.openNewItem({ id, name }),
      }));
    }
    return GlobalStore.trackersArray
      .map(({ id }) => trackerById(id)!)
      .filter(({ moduleSwitch }) => GlobalStore[moduleSwitch])
      .filter(({ kind }) => this.hasScreen(screenToAdd(kind)))
      .map((tracker) => ({
        key: tracker.kind,
        name: translations[tracker.title],
        emoji: tracker.icon,
        tracker: tracker.color,
        choose: () => this.chooseTracker(tracker),
      }));
  }

  /** The plan's items of the chosen kind, as the user may want a reminder for an existing one. */
  private get items(): ItemRow[] {
    const { tracker, plan } = this;
    if (!tracker || !plan || tracker.builtIn) return [];
    return listedItems(records, tracker.kind, plan.key).filter(
      (item) => tracker.kind !== 'measurement' || isShownMeasurement(item as CustomField, GlobalStore),
    );
  }

  private get planChoices(): Choice[] {
    return GlobalStore.responses.planlist.map((plan) => ({
      key: String(plan.key),
      name: planName(plan),
      emoji: findPlanPurpose(plan.purpose_id)?.emoji ?? '📋',
      isChosen: String(plan.key) === String(GlobalStore.user_default_plan),
      choose: () => this.choosePlan(plan),
    }));
  }

  /** Asks for the plan, unless there is only one. Without any, opens the creation of a plan. */
  private chooseTracker(tracker: Tracker) {
    this.tracker = tracker;
    const [first, ...others] = GlobalStore.responses.planlist;
    if (others.length > 0) this.step = 'plan';
    else if (first) this.choosePlan(first);
    else this.closeAndOpen({ name: 'CarePlanMake', params: { isNew: true } });
  }

  /** Asks for the item. If the plan has none of the tracker, opens the page for a new one. */
  private choosePlan(plan: PlanListEntry) {
    this.plan = plan;
    if (this.tracker?.kind === 'factor') this.step = 'category';
    else if (this.tracker?.kind === 'assessment') this.step = 'assessment';
    else if (this.items.length > 0) this.step = 'item';
    else this.openNewItem();
  }

  private openItem(item: ItemRow) {
    const { tracker, plan } = this;
    const options = { forReminder: true };
    this.closeAndOpen(itemRoute(tracker!.kind, plan!.key, item, planName(plan!), options));
  }

  private chooseCategory(category: FactorCategory) {
    this.category = category;
    this.step = 'factor';
  }

  /** Opens the page for a new item, or for the reminders of a factor or a questionnaire (`subject`). */
  private openNewItem(subject?: Subject) {
    const { tracker, plan } = this;
    if (tracker && plan) this.closeAndOpen(newItemRoute(tracker.kind, plan, subject, { forReminder: true }));
  }

  /** Closes the sheet, and opens the screen afterwards. */
  private closeAndOpen(next: Route) {
    this.isOpen = false;
    sheetFlow.afterwards(() => this.openScreen(next));
  }
}
