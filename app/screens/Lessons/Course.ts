import { makeAutoObservable, runInAction } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import type { Lesson, StorePlan } from '@/domain/records/catalogueRecords';
import { lessonsKey, planPageKey, planStoreKey } from '@/domain/records/storedRecords';
import { lessonTemplateOf, lessonStates, type LessonState } from '@/domain/plans/lessons';
import { findOffer } from '@/domain/plans/storeSections';
import type { Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import { reportError } from '@/services/analytics';
import { announceNextLesson, fetchLessons, markLesson, cancelLessonNotification } from '@/services/lessons';
import type { RequestResult } from '@/services/requestHelpers';
import GlobalStore from '@/store/GlobalStore';
import { record } from '@/store/records';

/** A lesson at its place in the whole course, whatever a search leaves of it. */
export interface CourseDay {
  lesson: Lesson;
  /** From 1. */
  day: number;
  state: LessonState;
}

/** The template whose lessons a plan follows; nothing for a plan without lessons. */
export const templateOf = (planId: unknown): Id | undefined =>
  lessonTemplateOf(record(apiEndpoints.GET_PLAN_LIST_STACK), planId);

/** The lessons of a plan: the last ones known until new ones come, and the marks that only the service can take. */
export class Course {
  /** How the last request for the lessons went. */
  outcome: RequestResult['outcome'] | null = null;
  /** The lesson whose mark is on its way. */
  marking: Id | null = null;

  constructor(
    readonly planId: Id,
    readonly templateId: Id,
  ) {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  private get lessons(): readonly Lesson[] {
    return record(lessonsKey(this.planId)) ?? [];
  }

  get days(): CourseDay[] {
    // The store turns the day; what is tomorrow's becomes today's then.
    void GlobalStore.today;
    const states = lessonStates(this.lessons, dayText());
    return this.lessons.map((lesson, place) => ({ lesson, day: place + 1, state: states[place] }));
  }

  get done(): number {
    return this.lessons.filter(({ completed_date }) => completed_date).length;
  }

  /** What belongs to today: the lesson that is open, and what was done today. */
  get today(): CourseDay[] {
    const isOfToday = ({ lesson, state }: CourseDay) =>
      state === 'today' || lesson.completed_date?.startsWith(dayText());
    return this.days.filter(isOfToday);
  }

  get isLoading(): boolean {
    return this.lessons.length === 0 && this.outcome === null;
  }

  /** What the store says of the template: its picture and its author. */
  get offer(): StorePlan | undefined {
    return findOffer(record(planStoreKey) ?? [], this.templateId);
  }

  get description(): string {
    const info = record(planPageKey(this.planId));
    const meta = info?.stack_meta?.[0];
    return String(meta?.long_desc || meta?.desc || this.offer?.desc || '');
  }

  async refresh(): Promise<void> {
    const outcome = await fetchLessons(this.templateId, this.planId);
    runInAction(() => (this.outcome = outcome));
  }

  async mark({ lesson }: CourseDay, isDone: boolean): Promise<void> {
    if (this.marking !== null) return;
    haptics.tap();
    this.marking = lesson.id;
    const outcome = await markLesson(this.planId, lesson.id, isDone);
    runInAction(() => (this.marking = null));
    if (outcome === 'answered') return this.remind(isDone).catch(reportError);
    const problem =
      outcome === 'offline' ? translations.no_internet_connection : translations.there_is_something_wrong;
    showToast(problem, { kind: 'error' });
  }

  /** The next lesson calls tomorrow. One that was called for is no longer next when an earlier one is open again. */
  private async remind(isDone: boolean): Promise<void> {
    const { planId, templateId, offer } = this;
    if (!isDone) return cancelLessonNotification((id) => sameId(id, planId));
    if (sameId(planId, GlobalStore.user_default_plan))
      await announceNextLesson({ planId, templateId, offer });
  }

  /** The lesson after this one, once it may be read. */
  openAfter(day: number): CourseDay | undefined {
    const next = this.days[day];
    return next?.state === 'locked' ? undefined : next;
  }
}
