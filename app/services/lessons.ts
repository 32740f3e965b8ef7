import { timeText } from '@/domain/basics/dates';
import type { Lesson } from '@/domain/records/catalogueRecords';
import { lessonsKey } from '@/domain/records/storedRecords';
import { createLessonReminder, type PlanWithLessons, type LessonReminder } from '@/domain/plans/lessons';
import type { Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import { notifications } from '@/platform/notifications';
import { journal } from './data';
import { announceLesson, lessonNotificationId } from './reminders/nudges';
import { formOf, requestHelpers, type RequestResult } from './requestHelpers';

/** Counts the changes of lessons, to recognize an outdated answer to an earlier request. */
let timesMarked = 0;

/** Returns the cached lessons of a plan. */
export const storedLessons = (planId: Id): readonly Lesson[] => journal.get(lessonsKey(planId)) ?? [];

/**
 * Fetches a plan's lessons with their completion dates. Keeps the cached ones if that fails, or if a
 * lesson was marked meanwhile.
 */
export async function fetchLessons(templateId: Id, planId: Id): Promise<RequestResult['outcome']> {
  const timesMarkedBefore = timesMarked;
  const form = formOf({ stack_id: templateId, user_stack_id: planId });
  const asked = await requestHelpers.ask('api/store/guide_lessons', form);
  if (asked.outcome !== 'answered') return asked.outcome;
  if (!Array.isArray(asked.data)) return 'failed';
  if (timesMarkedBefore === timesMarked) {
    await journal.change('server', (tx) => tx.set(lessonsKey(planId), asked.data));
  }
  return 'answered';
}

/**
 * Fetches the lessons of a store plan that the user hasn't started, without caching them. Resolves to
 * undefined if that fails.
 */
export async function previewLessons(templateId: Id): Promise<Lesson[] | undefined> {
  const asked = await requestHelpers.ask(
    'api/store/guide_lessons_for_store',
    formOf({ stack_id: templateId }),
  );
  return asked.outcome === 'answered' && Array.isArray(asked.data) ? asked.data : undefined;
}

/**
 * Marks a lesson as done or open at the service, and then in the cache. Resolves to "answered" if that
 * worked.
 */
export async function markLesson(
  planId: Id,
  lessonId: Id,
  isDone: boolean,
): Promise<RequestResult['outcome']> {
  const completed_date = isDone ? timeText() : null;
  const form = formOf({ lesson_id: lessonId, stack_id: planId, completed_date });
  const asked = await requestHelpers.ask('api/store/mark_lesson_complete', form);
  if (asked.outcome !== 'answered') return asked.outcome;
  if (asked.data?.status !== 'success') return 'failed';
  timesMarked++;
  await journal.change('server', (tx) => {
    const lessons = tx.get(lessonsKey(planId)) ?? [];
    const mark = (lesson: Lesson) => (sameId(lesson.id, lessonId) ? { ...lesson, completed_date } : lesson);
    tx.set(lessonsKey(planId), lessons.map(mark));
  });
  return 'answered';
}

// ---------------------------------------------------------------- the notification

/**
 * Schedules the notification of the next lesson a day after one was done, or cancels it after the last
 * lesson.
 */
export async function announceNextLesson(plan: PlanWithLessons): Promise<void> {
  const reminder = createLessonReminder(storedLessons(plan.planId), plan);
  if (reminder) await announceLesson(reminder, false);
  else await cancelLessonNotification((planId) => sameId(planId, plan.planId));
}

/** Cancels the notification of a lesson if `isAbout` is true for its plan. */
export async function cancelLessonNotification(isAbout: (planId: unknown) => boolean): Promise<void> {
  const all = [...(await notifications.pending()), ...(await notifications.shown())];
  const pending = all.find(({ id }) => id === lessonNotificationId);
  if (pending && isAbout(planOfReminder(pending.data.data)))
    await notifications.cancel([lessonNotificationId]);
}

const planOfReminder = (reminder: string): unknown => (JSON.parse(reminder) as LessonReminder).main_stack_id;
