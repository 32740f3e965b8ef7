import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '@/domain/basics/same';
import type { Account, Row } from '../account';
import { careProviderOf } from '../careProviders';
import { languageOf } from '../languages';
import { looksSame } from '../personNames';
import { createPublicAccount, differsIfTaken, type CopyOptions } from '../publicPlan';
import { translateStoreText } from '../storeTexts';
import { readPlanPageForOthers, type Item } from '../views';
import { copyItem } from './itemWrites';
import { createPlanRow } from './planWrites';
import { withoutUndefined, done, toNumericId, Refusal, timeNow, type Write } from './types';

/** Translates the values of an object, texts of the plan store, to the user's language. */
function translateFor(account: Account, texts: Record<string, string>): Record<string, string> {
  const language = languageOf(account);
  return Object.fromEntries(
    Object.entries(texts).map(([name, text]) => [name, translateStoreText(text, language)]),
  );
}

/**
 * Copies a plan with its items to the account, without its logs, and returns the copy. `owner` has the
 * original.
 */
export function copyPlan(account: Account, owner: Account, template: Row): Row {
  const { id: parent_stack_id, name, desc, long_desc, img, type } = template;
  const lessons = owner.rows('lessons').some((lesson) => sameId(lesson.stack_id, parent_stack_id));
  const texts = withoutUndefined({ ...translateFor(account, { name, desc }), long_desc, img, type });
  const plan = createPlanRow(account, { ...texts, parent_stack_id, lessons });
  account.put('plans', plan.id, plan);
  for (const item of owner.rows<Item>('items').filter((item) => sameId(item.stack_id, parent_stack_id))) {
    copyItem(account, item, plan.id);
  }
  return plan;
}

const isInStore = (owner: Account, planId: unknown): boolean =>
  owner.rows('storePlans').some(({ stack_id }) => sameId(stack_id, planId));

/**
 * Finds a plan that the user may read and copy: their own, or a public one. `isWhole` is true if nothing in
 * it is private, as with the user's own plans and those of the store.
 */
function findReadablePlan(
  account: Account,
  planId: unknown,
): { owner: Account; isWhole: boolean } | undefined {
  if (account.get('plans', planId)) return { owner: account, isWhole: true };
  const owner = account.tools.accounts().find((other) => other.get('plans', planId)?.is_public);
  return owner && { owner, isWhole: isInStore(owner, planId) };
}

const hasName = (owner: Account, name: unknown): boolean =>
  Boolean(name) && looksSame(owner.data.person.name, name);

/**
 * Returns the page of a public plan, or of one of the user's own. Undefined for all others. `provider`
 * is the user name of the care provider who offers it, if any.
 */
export function publicPlanPage(account: Account, planId: unknown, provider?: string): Row | undefined {
  const readable = findReadablePlan(account, planId);
  if (!readable) return undefined;
  const { owner, isWhole } = readable;
  const now = timeNow(account);
  const page = readPlanPageForOthers(isWhole ? owner : createPublicAccount(owner, planId, { now }), planId)!;
  const [{ name, desc, ...meta }] = page.stack_meta;
  const has_days =
    !isWhole && differsIfTaken(owner, planId, { now, isFromProvider: hasName(owner, provider) });
  return { ...page, has_days, stack_meta: [{ ...meta, ...translateFor(account, { name, desc }) }] };
}

/**
 * Copies a public plan, or one of the user's own, to the user's account. Refuses all others. Private
 * parts of other people's plans aren't copied. With `is_taken`, each dose stays on its day, else the
 * copy begins today.
 */
const replicatePlan: Write = (account, { current_stack_id: planId, provider_name: provider, is_taken }) => {
  const readable = findReadablePlan(account, planId);
  if (!readable) throw new Refusal(404, 'There is no such care plan');
  const isFromProvider = careProviderOf(account) === readable.owner && hasName(readable.owner, provider);
  const options: CopyOptions = {
    now: timeNow(account),
    isTaken: Number(is_taken ?? 0) === 1,
    isFromProvider,
  };
  const source = readable.isWhole ? readable.owner : createPublicAccount(readable.owner, planId, options);
  return { success: true, id: copyPlan(account, source, source.get('plans', planId)!).id };
};

// ---------------------------------------------------------------- the plan store

interface Offer {
  owner: Account;
  entry: Row;
  plan: Row;
}

/** Returns the plans in the plan store, with their owners. */
const listOffers = (account: Account): Offer[] =>
  account.tools.accounts().flatMap((owner) =>
    owner.rows('storePlans').flatMap((entry) => {
      const plan = owner.get('plans', entry.stack_id);
      return plan ? [{ owner, entry, plan }] : [];
    }),
  );

/** Returns the plan store as the app shows it. */
const listStore: Write = (account) => {
  const everybody = account.tools.accounts();
  return listOffers(account).map(({ owner, entry: { author, ...entry }, plan }) => {
    const enrolled = everybody.reduce((sum, user) => sum + (user.get('enrolments', entry.id)?.times ?? 0), 0);
    const copy = account.rows('plans').find((ownPlan) => sameId(ownPlan.parent_stack_id, plan.id));
    return {
      ...entry,
      ...translateFor(account, { name: plan.name, desc: plan.desc }),
      type: plan.type,
      count: entry.count + enrolled,
      purchase_id: copy?.id ?? 0,
      user: author,
      user_img: owner.data.person.img,
    };
  });
};

/** Copies a plan of the store to the user's account. */
const startStorePlan: Write = (account, { store_item_id }) => {
  const offer = listOffers(account).find(({ entry }) => sameId(entry.id, store_item_id));
  if (!offer) throw new Refusal(404, 'The store has no such care plan');
  return copyPlan(account, offer.owner, offer.plan);
};

/** Adds one to how often the user has started a store plan. */
const countEnrolment: Write = (account, { store_item_id }) => {
  const id = toNumericId(store_item_id) as number;
  account.put('enrolments', id, { times: (account.get('enrolments', id)?.times ?? 0) + 1 });
  return done;
};

// ---------------------------------------------------------------- lessons

/** Returns the lessons of all plans in the store, whoever offers them. */
const listAllLessons = (account: Account): Row[] =>
  account.tools.accounts().flatMap((owner) => owner.rows('lessons'));

/** Returns a lesson's title and summary in the user's language. Its text is on its own page. */
const toLessonSummary = (account: Account, { id, lesson_name, lesson_desc }: Row): Row => ({
  id,
  ...translateFor(account, { lesson_name, lesson_desc }),
});

const lessonMarkKey = (planId: unknown, lessonId: unknown): string => `${planId} ${lessonId}`;

/**
 * Returns the lessons of a plan in the order of their days. With `planId`, the user's copy of the plan, it
 * also returns which lessons are done.
 */
function findLessons(account: Account, templateId: unknown, planId?: unknown): Row[] {
  return listAllLessons(account)
    .filter((lesson) => sameId(lesson.stack_id, templateId))
    .map((lesson) => {
      const mark = planId == null ? undefined : account.get('lessonMarks', lessonMarkKey(planId, lesson.id));
      return { ...toLessonSummary(account, lesson), completed_date: mark?.completed_date ?? null };
    });
}

/** Marks a lesson as done, or as not done. Forms send null as the text "null". */
const markLesson: Write = (account, { lesson_id, stack_id, completed_date }) => {
  if (!account.get('plans', stack_id)) throw new Refusal(404, 'There is no such care plan');
  const key = lessonMarkKey(stack_id, lesson_id);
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
    findLessons(account, stack_id, user_stack_id),
  'api/store/guide_lessons_for_store': (account, { stack_id }) => findLessons(account, stack_id),
  'api/store/guide_lesson_by_id': (account, { lesson_id }) =>
    listAllLessons(account)
      .filter((lesson) => sameId(lesson.id, lesson_id))
      .map((lesson) => toLessonSummary(account, lesson)),
  'api/store/mark_lesson_complete': markLesson,
};
