import type { Dayjs } from 'dayjs';
import { buildConstants } from '@/config/buildConstants';
import type { Lesson, StorePlan } from '../records/catalogueRecords';
import type { CarePlanSummary, Id } from '../records/records';
import { sameId } from '../basics/same';
import { planPictureAddress } from '../basics/webAddress';
import { isForOtherAccount } from './persons';
import { isDeleted } from './planList';
import { areRemindersOn } from './silentDays';

/**
 * Returns the id of the template from which the plan has its lessons; undefined for a plan without lessons.
 */
export function lessonTemplateOf(
  plans: readonly CarePlanSummary[] | undefined,
  planId: unknown,
): Id | undefined {
  const plan = plans?.find((plan) => !isDeleted(plan) && sameId(plan.id, planId));
  // Older answers of the service lack `lessons`, and only have the template.
  const hasLessons = plan && (plan.lessons === undefined || Boolean(plan.lessons));
  return hasLessons ? plan.parent_stack_id || undefined : undefined;
}

/**
 * Returns the plans whose lessons Today shows: the default plan, and all others whose reminders are on,
 * unless they are for a person with an account, who sees the lessons in their own app.
 */
export const findPlansWithLessonsToday = (
  plans: readonly CarePlanSummary[] = [],
  defaultPlanId: unknown,
): CarePlanSummary[] =>
  plans.filter(
    (plan) =>
      lessonTemplateOf(plans, plan.id) &&
      (sameId(plan.id, defaultPlanId) || (areRemindersOn(plan) && !isForOtherAccount(plan))),
  );

/** Returns the web address of a lesson's text. `day` counts from 1. */
export const lessonPageUrl = (templateId: unknown, day: unknown): string =>
  `${buildConstants.BASE_API_URL}guide/lesson/${[templateId, day].map((part) => encodeURIComponent(String(part))).join('/')}`;

/** Returns the index of the first lesson that isn't completed; undefined if all are. */
const findNextLessonIndex = (lessons: readonly Lesson[]): number | undefined => {
  const place = lessons.findIndex((lesson) => !lesson.completed_date);
  return place < 0 ? undefined : place;
};

/** `locked` lessons can't be opened. All others can be read and marked as done, also that of tomorrow. */
export type LessonState = 'done' | 'today' | 'tomorrow' | 'locked';

/**
 * Returns the state of each lesson. There is one a day: the first open lesson is for today, or for tomorrow
 * if the user has completed one today.
 */
export function findLessonStates(lessons: readonly Lesson[], today: string): LessonState[] {
  const next = lessons.findIndex((lesson) => !lesson.completed_date);
  const isDoneToday = next > 0 && lessons[next - 1].completed_date!.startsWith(today);
  return lessons.map((lesson, place) => {
    if (lesson.completed_date) return 'done';
    if (place !== next) return 'locked';
    return isDoneToday ? 'tomorrow' : 'today';
  });
}

/** The data in a lesson's notification, from which the page of the lesson opens. */
export interface LessonReminder {
  name: string;
  /** The address of the plan's picture. */
  url: string;
  id: Id;
  lesson_number: number;
  parent_stack_id: Id | null;
  main_stack_id: Id | null;
  storeObj: StorePlan | null;
  all_lessons_data: readonly Lesson[];
  total_lessons: number;
}

export interface PlanWithLessons {
  planId: Id;
  templateId: Id;
  offer?: StorePlan | null;
}

/** Returns the notification data for the next lesson; undefined if all are completed. */
export function createLessonReminder(
  lessons: readonly Lesson[],
  plan: PlanWithLessons,
): LessonReminder | undefined {
  const place = findNextLessonIndex(lessons);
  if (place === undefined) return undefined;
  const { id, lesson_name: name } = lessons[place];
  return {
    name,
    url: planPictureAddress(plan.offer?.img),
    id,
    lesson_number: place + 1,
    parent_stack_id: plan.templateId,
    main_stack_id: plan.planId,
    storeObj: plan.offer ?? null,
    all_lessons_data: lessons,
    total_lessons: lessons.length,
  };
}

/**
 * Returns when to remind of the next lesson: in five minutes if `isSoon`, otherwise in a day. If that is
 * 8 PM or later, the reminder comes 15 hours after it, and if it is before 11 AM, 10 hours after it.
 */
export function findLessonReminderTime(now: Dayjs, isSoon: boolean): Dayjs {
  const time = isSoon ? now.add(5, 'minute') : now.add(1, 'day').subtract(5, 'minute');
  if (time.hour() > 19) return time.add(15, 'hour');
  return time.hour() <= 10 ? time.add(10, 'hour') : time;
}
