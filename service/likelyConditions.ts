import { englishCondition } from '@/i18n/lists/conditions';
import type { Row } from './account';

/** By their numbers: pressure, diabetes, asthma, IBS, migraine, depression, insomnia, fibromyalgia. */
const frequent = [1, 66, 23, 34, 86, 117, 146, 156];

/** What a new person is likely to have, as a sign-up answers it. */
export const likelyConditions = (): Row[] =>
  frequent.map((condition_id) => ({
    condition_id,
    display_name: englishCondition().find(({ id }) => id === condition_id)!.display_name,
  }));
