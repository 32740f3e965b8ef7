import { makeAutoObservable, runInAction } from 'mobx';
import { resetTo, type Navigation } from '@/components/pages/navigation';
import { showToast } from '@/components/sheets/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import { displayName } from '@/domain/catalogues/displayName';
import type { Lesson, StorePlan } from '@/domain/records/catalogueRecords';
import { lessonTemplateOf } from '@/domain/plans/lessons';
import { findSimilarOffers } from '@/domain/plans/storeSections';
import { sameId } from '@/domain/basics/same';
import type { Id } from '@/domain/records/records';
import type { Route } from '@/domain/catalogues/route';
import translations, { fill } from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { sharing } from '@/platform/sharing';
import { reportError } from '@/services/analytics';
import { journal } from '@/services/data';
import { previewLessons } from '@/services/lessons';
import { planStoreKey } from '@/domain/records/storedRecords';
import { startStorePlan } from '@/services/storePlans';
import GlobalStore from '@/store/GlobalStore';
import { withOwnName, type CopyOptions } from '@/store/offeredPlans';
import { record } from '@/store/records';

/** How long the success message shows before the new plan opens, in milliseconds. */
const successDuration = 5_000;

/** The tab with the new plan. It asks at once what to add. */
export const startedPlanRoute: Route = {
  name: 'TabNavigator',
  params: { screen: 'Care Plans', params: { isFromStore: true } },
};

interface OfferDetailsOptions {
  navigation: Navigation;
  /**
   * True in the store itself: starting a plan there counts as an enrolment, and schedules a reminder of
   * its first lesson.
   */
  isStore: boolean;
  /** True if this is the user's first plan: the tabs open afterwards. */
  isNew?: boolean;
}

/** The sheet with a plan of the store: shows the plan, starts it, and then opens it. */
export class OfferDetails {
  offer: StorePlan | null = null;
  isOpen = false;
  /** Null while they are loading. */
  lessons: readonly Lesson[] | null = null;
  /** True while the sheet asks whether to start another copy, as the user already has the plan. */
  isAskingToCopy = false;
  isStarting = false;
  /** For whom the plan is started, as in `dependent_id`; null for the user. */
  dependentId: Id | null = null;
  /** The id of the started plan; null until then. */
  planId: Id | null = null;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly options: OfferDetailsOptions) {
    makeAutoObservable<this, 'options' | 'timer'>(
      this,
      { options: false, timer: false },
      { autoBind: true, deep: false },
    );
  }

  /** The name of the started plan, which may differ from that in the store. */
  get name(): string {
    const copy = GlobalStore.responses.planlist.find(({ key }) => sameId(key, this.planId));
    return displayName((copy ?? this.offer)?.name);
  }

  get similarOffers(): StorePlan[] {
    return this.offer ? findSimilarOffers(record(planStoreKey) ?? [], this.offer) : [];
  }

  /** Opens the sheet with this plan, and loads its lessons. */
  show(offer: StorePlan) {
    this.offer = offer;
    this.isOpen = true;
    this.isAskingToCopy = false;
    this.planId = null;
    this.dependentId = null;
    void this.loadLessons(offer);
  }

  /** Loads the titles of the lessons. If that fails, the sheet shows none. */
  private async loadLessons(offer: StorePlan): Promise<void> {
    this.lessons = null;
    const lessons = await previewLessons(offer.stack_id);
    // The user may have opened another plan meanwhile.
    if (this.offer === offer) runInAction(() => (this.lessons = lessons ?? []));
  }

  setDependent(dependentId: Id | null) {
    this.dependentId = dependentId;
  }

  /** Closes the sheet, but not while a plan is being started. */
  close() {
    if (this.isStarting) return;
    clearTimeout(this.timer);
    this.isOpen = false;
    this.isAskingToCopy = false;
  }

  /** Starts the plan, or asks first if the user already has a copy of it. Offline, only shows a toast. */
  async startOrAsk(): Promise<void> {
    if (!(await connectivity.current()))
      return showToast(translations.no_internet_connection, { kind: 'error' });
    if (Number(this.offer!.purchase_id) === 0) return this.start();
    runInAction(() => (this.isAskingToCopy = true));
  }

  cancelCopy() {
    this.isAskingToCopy = false;
  }

  /**
   * Copies the plan to the user's account, and opens it a few seconds later. If the user already has a
   * plan of that name, the copy gets another.
   */
  async start(): Promise<void> {
    this.isAskingToCopy = false;
    const copyOptions = await withOwnName(this.name, this.dependentId);
    if (!copyOptions) return;
    runInAction(() => (this.isStarting = true));
    const planId = await this.startPlan(copyOptions).catch(reportError);
    runInAction(() => {
      this.isStarting = false;
      this.planId = planId ?? null;
    });
    if (planId === undefined) return showToast(translations.store_start_failed, { kind: 'error' });
    this.timer = setTimeout(this.openStartedPlan, successDuration);
  }

  /**
   * Copies the plan to the user's account. If it is for the user, it becomes the default plan. Undefined if
   * copying fails.
   */
  private async startPlan({ whom, name }: CopyOptions): Promise<Id | undefined> {
    const { isStore } = this.options;
    const planId = await startStorePlan(this.offer!, { countEnrolment: isStore, scheduleLesson: isStore });
    if (planId === undefined) return undefined;
    await GlobalStore.turnToNewPlan(planId, whom, name);
    return planId;
  }

  /** True if the started plan has lessons. */
  get hasLessons(): boolean {
    return lessonTemplateOf(record(apiEndpoints.GET_PLAN_LIST_STACK), this.planId) !== undefined;
  }

  /** Opens the new plan, with its lessons if it has any. */
  openStartedPlan() {
    if (!this.isOpen || this.planId === null) return;
    const { navigation, isNew } = this.options;
    const { planId, hasLessons } = this;
    this.close();
    if (isNew) return void resetTo(navigation, startedPlanRoute);
    navigation.navigate('CarePlanView', { plan_id: planId, isLesson: hasLessons });
  }

  /**
   * Closes the sheet after the user has gone back to their former plan, so that the new one doesn't
   * open.
   */
  keepFormerPlan(formerPlanName: string) {
    this.close();
    showToast(fill(translations.store_started_message, { name: formerPlanName }));
  }

  /** False if the plan is for somebody else: then the default plan stays. */
  get isDefault(): boolean {
    return sameId(journal.currentId(GlobalStore.user_default_plan), journal.currentId(this.planId));
  }

  /** Opens the phone's share dialog with the plan's address in the store. */
  async shareLink(): Promise<void> {
    const { id, name } = this.offer!;
    const link = `${buildConstants.BASE_API_URL}plan/${id}?utm_source=app`;
    const message = [translations.share_care_plan_message, name, link].join(' ');
    const result = await sharing.text({ title: translations.share_via, message });
    if (result === 'copied') showToast(translations.link_copied);
    if (result === 'shared') await GlobalStore.recordShare('pathways');
  }
}
