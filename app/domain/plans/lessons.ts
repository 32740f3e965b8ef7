import type { Dayjs } from 'dayjs';
import { buildConstants } from '@/config/buildConstants';
import type { Lesson, StorePlan } from '../records/catalogueRecords';
import type { CarePlanSummary, Id } from '../records/records';
import { sameId } from '../basics/same';
import { planPictureAddress } from '../basics/webAddress';
import { isForAccount } from './persons';
import { isDeleted } from './planList';
import { isOn } from './silentDays';

/** The template whose lessons a plan follows. Nothing for a plan without lessons. */
export function guideOf(plans: readonly CarePlanSummary[] | undefined, planId: unknown): Id | undefined {
  const plan = plans?.find((one) => !isDeleted(one) && sameId(one.id, planId));
  // Older answers say only which template it comes from.
  const isGuided = plan && (plan.lessons === undefined || Boolean(plan.lessons));
  return isGuided ? plan.parent_stack_id || undefined : undefined;
}

/**
 * The plans whose lessons Today shows: those that remind the person, but for one of somebody with an account, who has a Today of
 * their own; and the current one, whomever that is for.
 */
export const plansOfToday = (plans: readonly CarePlanSummary[] = [], currentId: unknown): CarePlanSummary[] =>
  plans.filter(
    (plan) => guideOf(plans, plan.id) && (sameId(plan.id, currentId) || (isOn(plan) && !isForAccount(plan))),
  );

/** The page with a lesson's text; its day counts from 1. */
export const lessonPage = (templateId: unknown, day: unknown): string =>
  `${buildConstants.BASE_API_URL}guide/lesson/${[templateId, day].map((part) => encodeURIComponent(String(part))).join('/')}`;

/** The lesson to go on with. Nothing when all are done. */
const nextLesson = (lessons: readonly Lesson[]): number | undefined => {
  const place = lessons.findIndex((lesson) => !lesson.completed_date);
  return place < 0 ? undefined : place;
};

/** A lesson that isn't locked can be read and marked; tomorrow's already today. */
export type LessonState = 'done' | 'today' | 'tomorrow' | 'locked';

/** One lesson a day: the first open one is today's, unless the one before it was done today. */
export function lessonStates(lessons: readonly Lesson[], today: string): LessonState[] {
  const next = lessons.findIndex((lesson) => !lesson.completed_date);
  const isDoneToday = next > 0 && lessons[next - 1].completed_date!.startsWith(today);
  return lessons.map((lesson, place) => {
    if (lesson.completed_date) return 'done';
    if (place !== next) return 'locked';
    return isDoneToday ? 'tomorrow' : 'today';
  });
}

/** What the notification of a lesson carries, for its page to open from. */
export interface LessonReminder {
  name: string;
  /** A picture to go with it. */
  url: string;
  id: Id;
  lesson_number: number;
  parent_stack_id: Id | null;
  main_stack_id: Id | null;
  storeObj: StorePlan | null;
  all_lessons_data: readonly Lesson[];
  total_lessons: number;
}

export interface GuidedPlan {
  planId: Id;
  templateId: Id;
  offer?: StorePlan | null;
}

/** For the lesson to go on with. Nothing when all are done. */
export function lessonReminder(lessons: readonly Lesson[], plan: GuidedPlan): LessonReminder | undefined {
  const place = nextLesson(lessons);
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

/** A day after the last lesson, or in a moment for the first one; never late in the evening nor at night. */
export function lessonTime(now: Dayjs, isSoon: boolean): Dayjs {
  const time = isSoon ? now.add(5, 'minute') : now.add(1, 'day').subtract(5, 'minute');
  if (time.hour() > 19) return time.add(15, 'hour');
  return time.hour() <= 10 ? time.add(10, 'hour') : time;
}
