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

/** Long enough to read that it has worked, in milliseconds. */
const successTime = 5_000;

/** The tab with the new plan, where the person begins to make it their own. */
export const startedPlanRoute: Route = {
  name: 'TabNavigator',
  params: { screen: 'Care Plans', params: { isFromStore: true } },
};

interface DetailsNeeds {
  navigation: Navigation;
  /** The store itself counts who starts a plan, and tells of its first lesson. */
  isStore: boolean;
  /** The person is about to make their first plan: the tabs follow. */
  isNew?: boolean;
}

/** A plan of the store before the person: what it is, starting it, and on to it. */
export class OfferDetails {
  offer: StorePlan | null = null;
  isOpen = false;
  /** Null while they come. */
  lessons: readonly Lesson[] | null = null;
  /** Asks whether somebody who has the plan wants another copy. */
  isAsking = false;
  isStarting = false;
  /** Whom it is for, as a plan's `dependent_id`: oneself, unless somebody says otherwise. */
  whom: Id | null = null;
  /** The person's own copy, once it is there. */
  planId: Id | null = null;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly needs: DetailsNeeds) {
    makeAutoObservable<this, 'needs' | 'timer'>(
      this,
      { needs: false, timer: false },
      { autoBind: true, deep: false },
    );
  }

  /** The person's own copy may be called otherwise. */
  get name(): string {
    const copy = GlobalStore.responses.planlist.find(({ key }) => sameId(key, this.planId));
    return displayName((copy ?? this.offer)?.name);
  }

  get similar(): StorePlan[] {
    return this.offer ? findSimilarOffers(record(planStoreKey) ?? [], this.offer) : [];
  }

  show(offer: StorePlan) {
    this.offer = offer;
    this.isOpen = true;
    this.isAsking = false;
    this.planId = null;
    this.whom = null;
    void this.loadLessons(offer);
  }

  private async loadLessons(offer: StorePlan): Promise<void> {
    this.lessons = null;
    const lessons = await previewLessons(offer.stack_id);
    // The person may look at another one by now.
    if (this.offer === offer) runInAction(() => (this.lessons = lessons ?? []));
  }

  chooseWhom(whom: Id | null) {
    this.whom = whom;
  }

  /** While a plan is being started, the sheet stays. */
  close() {
    if (this.isStarting) return;
    clearTimeout(this.timer);
    this.isOpen = false;
    this.isAsking = false;
  }

  async begin(): Promise<void> {
    if (!(await connectivity.current()))
      return showToast(translations.no_internet_connection, { kind: 'error' });
    if (Number(this.offer!.purchase_id) === 0) return this.start();
    runInAction(() => (this.isAsking = true));
  }

  decline() {
    this.isAsking = false;
  }

  async start(): Promise<void> {
    this.isAsking = false;
    const wish = await withOwnName(this.name, this.whom);
    if (!wish) return;
    runInAction(() => (this.isStarting = true));
    const planId = await this.startAsCurrent(wish).catch(reportError);
    runInAction(() => {
      this.isStarting = false;
      this.planId = planId ?? null;
    });
    if (planId === undefined) return showToast(translations.store_start_failed, { kind: 'error' });
    this.timer = setTimeout(this.goOn, successTime);
  }

  private async startAsCurrent({ whom, name }: CopyOptions): Promise<Id | undefined> {
    const { isStore } = this.needs;
    const planId = await startStorePlan(this.offer!, { countEnrolment: isStore, scheduleLesson: isStore });
    if (planId === undefined) return undefined;
    await GlobalStore.turnToNewPlan(planId, whom, name);
    return planId;
  }

  get hasLessons(): boolean {
    return lessonTemplateOf(record(apiEndpoints.GET_PLAN_LIST_STACK), this.planId) !== undefined;
  }

  /** To the new plan, and in it to its lessons when it has some. */
  goOn() {
    if (!this.isOpen || this.planId === null) return;
    const { navigation, isNew } = this.needs;
    const { planId, hasLessons } = this;
    this.close();
    if (isNew) return void resetTo(navigation, startedPlanRoute);
    navigation.navigate('CarePlanView', { plan_id: planId, isLesson: hasLessons });
  }

  /** The person goes on with the plan that they had, and isn't led to the new one. */
  stayWith(name: string) {
    this.close();
    showToast(fill(translations.store_started_message, { name }));
  }

  /** One for somebody else stands beside the person's own. */
  get isCurrent(): boolean {
    return sameId(journal.currentId(GlobalStore.user_default_plan), journal.currentId(this.planId));
  }

  async share(): Promise<void> {
    const { id, name } = this.offer!;
    const link = `${buildConstants.BASE_API_URL}plan/${id}?utm_source=app`;
    const message = [translations.share_care_plan_message, name, link].join(' ');
    const shared = await sharing.text({ title: translations.share_via, message });
    if (shared === 'copied') showToast(translations.link_copied);
    if (shared === 'shared') await GlobalStore.recordShare('pathways');
  }
}
