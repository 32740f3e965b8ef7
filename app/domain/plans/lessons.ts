import type { Dayjs } from 'dayjs';
import { buildConstants } from '@/config/buildConstants';
import type { Id } from '../records';

/** A plan that the store offers. */
export interface StorePlan {
  id: Id;
  /** The template behind it; a person's copy names it as its `parent_stack_id`. */
  stack_id: Id;
  name: string;
  desc?: string;
  img?: string;
  type?: number | string;
  /** How many people have started it. */
  count: number;
  /** 0 until the person has started it. */
  purchase_id: Id | 0;
  user?: string;
  user_img?: string | number;
}

/** One day of a guided plan; the first in the list is day 1. */
export interface Lesson {
  id: Id;
  lesson_name: string;
  lesson_desc?: string;
  /** "YYYY-MM-DD HH:mm:ss" once it is done. */
  completed_date?: string | null;
}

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

interface GuidedPlan {
  planId: Id | null;
  templateId: Id | null;
  offer?: StorePlan | null;
}

/** For the lesson at this place in the list. */
export function lessonReminder(lessons: readonly Lesson[], place: number, plan: GuidedPlan): LessonReminder {
  const { id, lesson_name: name } = lessons[place];
  return {
    name,
    url: plan.offer?.img || `${buildConstants.BASE_API_URL}assets/img/careplans/default.jpg`,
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
