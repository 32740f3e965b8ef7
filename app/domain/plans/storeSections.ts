import type { TextKey } from '@/i18n/translations';
import { holdsText } from '../basics/search';
import type { CarePlanSummary } from '../records/records';
import { sameId } from '../basics/same';
import type { StorePlan } from '../records/catalogueRecords';
import { planPurpose } from './planPurposes';

/** A purpose by its code, what most people like, what the person has started. */
export type SectionCode = `${number}` | 'popular' | 'started';

/** Plans of the store under one heading. */
export interface StoreSection {
  code: SectionCode;
  title: TextKey;
  emoji: string;
  plans: StorePlan[];
}

const wellBeing = 10;
const other = 0;
/** The purposes in the order in which the store shows them. */
const order = [wellBeing, 9, 3, 11, 6, 13, 7, 5, 2, 4, 14, 12, 1, 8, other];
const mostPopular = 10;
const mostOthers = 10;

/** A purpose that the app doesn't know counts as any other. */
const purposeOf = ({ type }: StorePlan): number => (planPurpose(type) ? Number(type) : other);

/** What the current plan is for: such plans are the popular ones. */
export const purposeOfPlan = (plans: readonly CarePlanSummary[] | undefined, planId: unknown): number =>
  Number(plans?.find(({ id }) => sameId(id, planId))?.type ?? wellBeing);

type Heading = Omit<StoreSection, 'plans'>;

export function headingOf(code: SectionCode): Heading {
  if (code === 'popular') return { code, title: 'popular', emoji: '🔥' };
  if (code === 'started') return { code, title: 'store_purchased', emoji: '✅' };
  const purpose = planPurpose(code);
  const title = Number(code) === wellBeing ? 'well_being' : (purpose?.name ?? 'Other');
  return { code, title, emoji: purpose?.emoji ?? '📁' };
}

/** The store in sections: first what is popular for the current plan's purpose, then each purpose that has plans. */
export function storeSections(offers: readonly StorePlan[], currentPurpose: number): StoreSection[] {
  const popular = offers
    .filter((offer) => Number(offer.type) === currentPurpose)
    .slice(0, mostPopular)
    .sort((a, b) => Number(b.count) - Number(a.count));
  return [
    { ...headingOf('popular'), plans: popular },
    ...order.map((code) => ({
      ...headingOf(`${code}`),
      plans: offers.filter((offer) => purposeOf(offer) === code),
    })),
  ].filter(({ plans }) => plans.length > 0);
}

export const startedSection = (offers: readonly StorePlan[]): StoreSection => ({
  ...headingOf('started'),
  plans: offers.filter(({ purchase_id }) => Number(purchase_id) !== 0),
});

/** The plans whose names hold the text. Blanks alone look for nothing. */
export const foundOffers = (offers: readonly StorePlan[], text: string): readonly StorePlan[] =>
  text.trim() ? offers.filter(({ name }) => holdsText(name, text)) : offers;

/** What else somebody may like who looks at a plan. */
export const similarOffers = (offers: readonly StorePlan[], offer: StorePlan): StorePlan[] =>
  offers
    .filter((one) => purposeOf(one) === purposeOf(offer) && !sameId(one.id, offer.id))
    .slice(0, mostOthers);

/** Links and search entries name an offer by its own number, others by its template's. */
export const findOffer = (offers: readonly StorePlan[], id: unknown): StorePlan | undefined =>
  offers.findLast(({ stack_id }) => sameId(stack_id, id)) ?? offers.find((offer) => sameId(offer.id, id));
