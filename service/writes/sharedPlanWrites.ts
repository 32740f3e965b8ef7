import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '@/domain/basics/same';
import type { Account, Row } from '../account';
import { providerOf } from '../careProviders';
import { languageOf } from '../languages';
import { looksLike } from '../personNames';
import { hasOwnDays, publicPart } from '../publicPlan';
import { storeText } from '../storeTexts';
import { planPageForOthers, type Item } from '../views';
import { copyItem } from './itemWrites';
import { newPlan } from './planWrites';
import { defined, done, numberIn, Refusal, timeNow, type Write } from './types';

/** Texts of the store as the person reads them. */
function inLanguageOf(account: Account, texts: Record<string, string>): Record<string, string> {
  const language = languageOf(account);
  return Object.fromEntries(Object.entries(texts).map(([name, text]) => [name, storeText(text, language)]));
}

/** A plan of the account's own that copies somebody's plan with its items, but not what was logged in it. */
export function copyPlan(account: Account, owner: Account, template: Row): Row {
  const { id: parent_stack_id, name, desc, long_desc, img, type } = template;
  const lessons = owner.rows('lessons').some((lesson) => sameId(lesson.stack_id, parent_stack_id));
  const told = defined({ ...inLanguageOf(account, { name, desc }), long_desc, img, type });
  const plan = newPlan(account, { ...told, parent_stack_id, lessons });
  account.put('plans', plan.id, plan);
  for (const item of owner.rows<Item>('items').filter((one) => sameId(one.stack_id, parent_stack_id))) {
    copyItem(account, item, plan.id);
  }
  return plan;
}

const isInStore = (owner: Account, planId: unknown): boolean =>
  owner.rows('storePlans').some(({ stack_id }) => sameId(stack_id, planId));

/**
 * Who has the plan that the person may read and copy: they themselves, or somebody who has made it public. Plans of the store were
 * written for everybody, and are open as a whole.
 */
function openPlan(account: Account, planId: unknown): { owner: Account; isWhole: boolean } | undefined {
  if (account.get('plans', planId)) return { owner: account, isWhole: true };
  const owner = account.tools.accounts().find((one) => one.get('plans', planId)?.is_public);
  return owner && { owner, isWhole: isInStore(owner, planId) };
}

const isCalled = (owner: Account, name: unknown): boolean =>
  Boolean(name) && looksLike(owner.data.person.name, name);

/** The page of a plan that somebody else has made public; it may be a care provider's, who gives it to the person. */
export function publicPlanPage(account: Account, planId: unknown, provider?: string): Row | undefined {
  const open = openPlan(account, planId);
  if (!open) return undefined;
  const { owner, isWhole } = open;
  const now = timeNow(account);
  const page = planPageForOthers(isWhole ? owner : publicPart(owner, planId, { now }), planId)!;
  const [{ name, desc, ...meta }] = page.stack_meta;
  const has_days = !isWhole && hasOwnDays(owner, planId, { now, isGiven: isCalled(owner, provider) });
  return { ...page, has_days, stack_meta: [{ ...meta, ...inLanguageOf(account, { name, desc }) }] };
}

const replicatePlan: Write = (account, { current_stack_id: planId, provider_name: provider, is_taken }) => {
  const open = openPlan(account, planId);
  if (!open) throw new Refusal(404, 'There is no such care plan');
  const isGiven = providerOf(account) === open.owner && isCalled(open.owner, provider);
  const days = { now: timeNow(account), isTaken: Number(is_taken ?? 0) === 1, isGiven };
  const source = open.isWhole ? open.owner : publicPart(open.owner, planId, days);
  return { success: true, id: copyPlan(account, source, source.get('plans', planId)!).id };
};

// ---------------------------------------------------------------- the plan store

interface Offer {
  owner: Account;
  entry: Row;
  plan: Row;
}

const offers = (account: Account): Offer[] =>
  account.tools.accounts().flatMap((owner) =>
    owner.rows('storePlans').flatMap((entry) => {
      const plan = owner.get('plans', entry.stack_id);
      return plan ? [{ owner, entry, plan }] : [];
    }),
  );

const listStore: Write = (account) => {
  const everybody = account.tools.accounts();
  return offers(account).map(({ owner, entry: { author, ...entry }, plan }) => {
    const enrolled = everybody.reduce((sum, one) => sum + (one.get('enrolments', entry.id)?.times ?? 0), 0);
    const copy = account.rows('plans').find((one) => sameId(one.parent_stack_id, plan.id));
    return {
      ...entry,
      ...inLanguageOf(account, { name: plan.name, desc: plan.desc }),
      type: plan.type,
      count: entry.count + enrolled,
      purchase_id: copy?.id ?? 0,
      user: author,
      user_img: owner.data.person.img,
    };
  });
};

const startStorePlan: Write = (account, { store_item_id }) => {
  const offer = offers(account).find(({ entry }) => sameId(entry.id, store_item_id));
  if (!offer) throw new Refusal(404, 'The store has no such care plan');
  return copyPlan(account, offer.owner, offer.plan);
};

const countEnrolment: Write = (account, { store_item_id }) => {
  const id = numberIn(store_item_id) as number;
  account.put('enrolments', id, { times: (account.get('enrolments', id)?.times ?? 0) + 1 });
  return done;
};

// ---------------------------------------------------------------- lessons

const allLessons = (account: Account): Row[] =>
  account.tools.accounts().flatMap((owner) => owner.rows('lessons'));

/** The text of a lesson stands on its page. */
const summaryFor = (account: Account, { id, lesson_name, lesson_desc }: Row): Row => ({
  id,
  ...inLanguageOf(account, { lesson_name, lesson_desc }),
});

const markKey = (planId: unknown, lessonId: unknown): string => `${planId} ${lessonId}`;

/** The lessons of a template in the order of their days; with a plan of the person's, also what they have done. */
function lessonsOf(account: Account, templateId: unknown, planId?: unknown): Row[] {
  return allLessons(account)
    .filter((lesson) => sameId(lesson.stack_id, templateId))
    .map((lesson) => {
      const mark = planId == null ? undefined : account.get('lessonMarks', markKey(planId, lesson.id));
      return { ...summaryFor(account, lesson), completed_date: mark?.completed_date ?? null };
    });
}

/** Forms carry nothing as the text "null". */
const markLesson: Write = (account, { lesson_id, stack_id, completed_date }) => {
  if (!account.get('plans', stack_id)) throw new Refusal(404, 'There is no such care plan');
  const key = markKey(stack_id, lesson_id);
  if (completed_date && completed_date !== 'null') account.put('lessonMarks', key, { completed_date });
  else account.remove('lessonMarks', key);
  return { status: 'success' };
};

export const sharedPlanWrites: Record<string, Write> = {
  'api/stacks/replicate_stack_by_id': replicatePlan,
  [apiEndpoints.GET_STORE_LIST]: listStore,
  [apiEndpoints.PURCHASE_STORE_ITEM]: startStorePlan,
  [apiEndpoints.GET_STORE_ITEM]: countEnrolment,
  'api/store/guide_lessons': (account, { stack_id, user_stack_id }) =>
    lessonsOf(account, stack_id, user_stack_id),
  'api/store/guide_lessons_for_store': (account, { stack_id }) => lessonsOf(account, stack_id),
  'api/store/guide_lesson_by_id': (account, { lesson_id }) =>
    allLessons(account)
      .filter((lesson) => sameId(lesson.id, lesson_id))
      .map((lesson) => summaryFor(account, lesson)),
  'api/store/mark_lesson_complete': markLesson,
};
