import { makeAutoObservable, runInAction } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import type { Lesson, StorePlan } from '@/domain/records/catalogueRecords';
import { lessonsKey, planPageKey, planStoreKey } from '@/domain/records/storedRecords';
import { lessonTemplateOf, findLessonStates, type LessonState } from '@/domain/plans/lessons';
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

/** A lesson with its day in the course. */
export interface CourseDay {
  lesson: Lesson;
  /** From 1. */
  day: number;
  state: LessonState;
}

/**
 * Returns the id of the template that the plan's lessons come from, or undefined for a plan without
 * lessons.
 */
export const findTemplateId = (planId: unknown): Id | undefined =>
  lessonTemplateOf(record(apiEndpoints.GET_PLAN_LIST_STACK), planId);

/**
 * The lessons of a plan. Shows the stored ones until new ones are loaded. Marking a lesson needs a
 * connection.
 */
export class Course {
  /** The outcome of the last request for the lessons, or null before it. */
  outcome: RequestResult['outcome'] | null = null;
  /** The id of the lesson that is being marked, or null. */
  pendingLessonId: Id | null = null;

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
    // Read this, so that tomorrow's lesson opens when the day changes.
    void GlobalStore.today;
    const states = findLessonStates(this.lessons, dayText());
    return this.lessons.map((lesson, index) => ({ lesson, day: index + 1, state: states[index] }));
  }

  get doneCount(): number {
    return this.lessons.filter(({ completed_date }) => completed_date).length;
  }

  /** The lesson that is open today, and those that were completed today. */
  get today(): CourseDay[] {
    /** True for the lesson that is open today, and for those that were completed today. */
    const isForToday = ({ lesson, state }: CourseDay) =>
      state === 'today' || lesson.completed_date?.startsWith(dayText());
    return this.days.filter(isForToday);
  }

  get isLoading(): boolean {
    return this.lessons.length === 0 && this.outcome === null;
  }

  /** The template's entry in the plan store, with its picture and author. */
  get offer(): StorePlan | undefined {
    return findOffer(record(planStoreKey) ?? [], this.templateId);
  }

  get description(): string {
    const info = record(planPageKey(this.planId));
    const meta = info?.stack_meta?.[0];
    return String(meta?.long_desc || meta?.desc || this.offer?.desc || '');
  }

  /** Fetches the lessons, and sets `outcome`. The stored ones stay if that fails. */
  async refresh(): Promise<void> {
    const outcome = await fetchLessons(this.templateId, this.planId);
    runInAction(() => (this.outcome = outcome));
  }

  /**
   * Marks a lesson as completed at the service, or opens it again. Shows an error if that fails. Does nothing
   * while another lesson is being marked.
   */
  async mark({ lesson }: CourseDay, isDone: boolean): Promise<void> {
    if (this.pendingLessonId !== null) return;
    haptics.tap();
    this.pendingLessonId = lesson.id;
    const outcome = await markLesson(this.planId, lesson.id, isDone).finally(() =>
      runInAction(() => (this.pendingLessonId = null)),
    );
    if (outcome === 'answered') return this.updateNotification(isDone).catch(reportError);
    const problem =
      outcome === 'offline' ? translations.no_internet_connection : translations.there_is_something_wrong;
    showToast(problem, { kind: 'error' });
  }

  /**
   * Schedules the notification of the next lesson, if this is the current plan. Cancels it if a lesson
   * is reopened, as that lesson is then the next.
   */
  private async updateNotification(isDone: boolean): Promise<void> {
    const { planId, templateId, offer } = this;
    if (!isDone) return cancelLessonNotification((id) => sameId(id, planId));
    if (sameId(planId, GlobalStore.user_default_plan))
      await announceNextLesson({ planId, templateId, offer });
  }

  /**
   * Returns the lesson after this day, which counts from 1. Undefined while that lesson is locked, and after
   * the last one.
   */
  findOpenLessonAfter(day: number): CourseDay | undefined {
    const next = this.days[day];
    return next?.state === 'locked' ? undefined : next;
  }
}
