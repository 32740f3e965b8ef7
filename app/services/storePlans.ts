import dayjs from 'dayjs';
import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import { timeText } from '@/domain/dates';
import {
  lessonReminder,
  lessonTime,
  type Lesson,
  type LessonReminder,
  type StorePlan,
} from '@/domain/plans/lessons';
import type { CarePlanSummary, Id } from '@/domain/records';
import translations, { fill } from '@/i18n/translations';
import { journal, sync } from './data';
import { offlineWrite } from './offlineWrite';
import { notify } from './reminders/notify';
import { requestHelpers } from './requestHelpers';

const listKey = buildConstants.BASE_API_URL + apiEndpoints.GET_STORE_LIST;

/** Fetches the plans that the store offers. Without an answer the former ones stay. */
export async function fetchStoreList(): Promise<void> {
  const answer = await requestHelpers.postWithoutUpdatedData(apiEndpoints.GET_STORE_LIST);
  if (Array.isArray(answer?.data))
    await journal.change('server', (records) => records.set(listKey, answer.data));
}

/** What the store offers of this template. */
export const offerOf = (templateId: Id | string): StorePlan | undefined =>
  journal.get<StorePlan[]>(listKey)?.find(({ stack_id }) => String(stack_id) === String(templateId));

/** The person's own copies of a template. */
export const copiesOf = (templateId: Id | string): CarePlanSummary[] =>
  (journal.get<CarePlanSummary[]>(apiEndpoints.GET_PLAN_LIST_STACK) ?? []).filter(
    (plan) => !plan.is_deleted && String(plan.parent_stack_id) === String(templateId),
  );

interface Start {
  /** Adds the person to those who have started it. */
  countEnrolment?: boolean;
  /** Reminds of the first lesson in a few minutes. */
  scheduleLesson?: boolean;
}

/**
 * Starts a plan of the store: the person gets a copy of their own. Resolves with its id, for the caller to make it the
 * current plan, or with nothing when that did not work.
 */
export async function startStorePlan(
  entry: StorePlan,
  { countEnrolment, scheduleLesson }: Start = {},
): Promise<Id | undefined> {
  const before = new Set(copiesOf(entry.stack_id).map(({ id }) => id));
  const body = { store_item_id: entry.id };
  const answer = await requestHelpers.post(apiEndpoints.PURCHASE_STORE_ITEM, body);
  // An answer that came too late may hide a start that worked.
  if (!answer) await sync.refresh();
  const planId: Id | undefined =
    answer?.data?.id ?? copiesOf(entry.stack_id).find(({ id }) => !before.has(id))?.id;
  if (planId === undefined) return undefined;
  await noteStart(entry, planId, countEnrolment ?? false);
  if (scheduleLesson) void remindOfFirstLesson(entry, planId);
  return planId;
}

/** The store shows it as started, and its count. */
function noteStart({ id }: StorePlan, planId: Id, isCounted: boolean): Promise<void> {
  return offlineWrite({
    requests: isCounted ? [{ path: apiEndpoints.GET_STORE_ITEM, data: { store_item_id: id } }] : [],
    patches: (records) => {
      const offers = records.get<StorePlan[]>(listKey);
      const started = (offer: StorePlan) =>
        String(offer.id) === String(id)
          ? { ...offer, purchase_id: planId, count: Number(offer.count) + Number(isCounted) }
          : offer;
      if (offers) records.set(listKey, offers.map(started));
    },
  });
}

async function remindOfFirstLesson(offer: StorePlan, planId: Id): Promise<void> {
  const lessons = await lessonsOf(offer.stack_id, planId);
  const place = lessons?.findIndex(({ completed_date }) => !completed_date) ?? -1;
  if (!lessons || place < 0) return;
  const plan = { planId, templateId: offer.stack_id, offer };
  await scheduleLesson(lessonReminder(lessons, place, plan), true);
}

// ---------------------------------------------------------------- lessons

const formOf = (fields: Record<string, unknown>): FormData => {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, String(value));
  return form;
};

/** The lessons of a plan in the order of their days; nothing when they can't be had now. */
export async function lessonsOf(templateId: Id, planId: Id): Promise<Lesson[] | undefined> {
  const answer = await requestHelpers.postWithoutUpdatedData(
    'api/store/guide_lessons',
    formOf({ stack_id: templateId, user_stack_id: planId }),
  );
  return Array.isArray(answer?.data) ? answer.data : undefined;
}

/** Marks a lesson as done or opens it again. False when the service did not take it: nothing has changed then. */
export async function markLesson(planId: Id, lessonId: Id, isDone: boolean): Promise<boolean> {
  const completed_date = isDone ? timeText() : null;
  const answer = await requestHelpers.postWithoutUpdatedData(
    'api/store/mark_lesson_complete',
    formOf({ lesson_id: lessonId, stack_id: planId, completed_date }),
  );
  return answer?.data?.status === 'success';
}

const lessonNotification = '4000';

/** There is one notification of a lesson at a time. `isSoon` for the first lesson of a plan, else it comes a day later. */
export const scheduleLesson = (reminder: LessonReminder, isSoon: boolean): Promise<void> =>
  notify({
    id: lessonNotification,
    title: translations.lesson_ready_title,
    body: fill(translations.lesson_ready_message, { day: reminder.lesson_number, name: reminder.name }),
    at: lessonTime(dayjs(), isSoon).valueOf(),
    data: { type: 'nudge', screen: 'lesson', data: JSON.stringify(reminder) },
    picture: reminder.url,
  });
