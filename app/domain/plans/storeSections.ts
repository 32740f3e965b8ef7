import type { TextKey } from '@/i18n/translations';
import { containsText } from '../basics/search';
import type { CarePlanSummary } from '../records/records';
import { sameId } from '../basics/same';
import type { StorePlan } from '../records/catalogueRecords';
import { findPlanPurpose } from './planPurposes';

/**
 * The code of a purpose, or one of the two other sections: popular plans, and plans that the user has
 * started.
 */
export type SectionCode = `${number}` | 'popular' | 'started';

/** A section of the plan store. */
export interface StoreSection {
  code: SectionCode;
  title: TextKey;
  emoji: string;
  plans: StorePlan[];
}

const wellBeingPurpose = 10;
const otherPurpose = 0;
/** The order of purposes in the plan store. */
const purposeOrder = [wellBeingPurpose, 9, 3, 11, 6, 13, 7, 5, 2, 4, 14, 12, 1, 8, otherPurpose];
const maxPopularPlans = 10;
const maxSimilarPlans = 10;

/** Returns the purpose of a plan. Codes that the app doesn't know count as "other". */
const knownPurposeOf = ({ type }: StorePlan): number => (findPlanPurpose(type) ? Number(type) : otherPurpose);

/**
 * Returns the purpose of a plan; well-being if the plan isn't known. The store's popular plans are those
 * with the purpose of the default plan.
 */
export const purposeOfPlan = (plans: readonly CarePlanSummary[] | undefined, planId: unknown): number =>
  Number(plans?.find(({ id }) => sameId(id, planId))?.type ?? wellBeingPurpose);

type SectionHeading = Omit<StoreSection, 'plans'>;

/** Returns the title and the emoji of a section. */
export function sectionHeadingOf(code: SectionCode): SectionHeading {
  if (code === 'popular') return { code, title: 'popular', emoji: '🔥' };
  if (code === 'started') return { code, title: 'store_purchased', emoji: '✅' };
  const purpose = findPlanPurpose(code);
  const title = Number(code) === wellBeingPurpose ? 'well_being' : (purpose?.name ?? 'Other');
  return { code, title, emoji: purpose?.emoji ?? '📁' };
}

/**
 * Returns the sections of the plan store: first up to ten popular plans, all with the preferred purpose,
 * then all plans by their purpose. Leaves out empty sections.
 */
export function createStoreSections(offers: readonly StorePlan[], preferredPurpose: number): StoreSection[] {
  const popular = offers
    .filter((offer) => Number(offer.type) === preferredPurpose)
    .slice(0, maxPopularPlans)
    .sort((a, b) => Number(b.count) - Number(a.count));
  return [
    { ...sectionHeadingOf('popular'), plans: popular },
    ...purposeOrder.map((code) => ({
      ...sectionHeadingOf(`${code}`),
      plans: offers.filter((offer) => knownPurposeOf(offer) === code),
    })),
  ].filter(({ plans }) => plans.length > 0);
}

/** Returns the section with the plans that the user has started. */
export const createStartedSection = (offers: readonly StorePlan[]): StoreSection => ({
  ...sectionHeadingOf('started'),
  plans: offers.filter(({ purchase_id }) => Number(purchase_id) !== 0),
});

/** Returns the plans whose names contain the text, or all if the text is blank. */
export const searchOffers = (offers: readonly StorePlan[], text: string): readonly StorePlan[] =>
  text.trim() ? offers.filter(({ name }) => containsText(name, text)) : offers;

/** Returns up to ten other plans with the same purpose. */
export const findSimilarOffers = (offers: readonly StorePlan[], offer: StorePlan): StorePlan[] =>
  offers
    .filter(
      (otherOffer) =>
        knownPurposeOf(otherOffer) === knownPurposeOf(offer) && !sameId(otherOffer.id, offer.id),
    )
    .slice(0, maxSimilarPlans);

/**
 * Finds a plan of the store by the id of its template, or else by its own. Links and search results use the
 * latter.
 */
export const findOffer = (offers: readonly StorePlan[], id: unknown): StorePlan | undefined =>
  offers.findLast(({ stack_id }) => sameId(stack_id, id)) ?? offers.find((offer) => sameId(offer.id, id));
