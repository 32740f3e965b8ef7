import { englishCondition } from '@/i18n/lists/conditions';
import type { Row } from './account';

/**
 * High blood pressure, diabetes, asthma, irritable bowel syndrome, migraine, depression, insomnia,
 * fibromyalgia.
 */
const commonConditionIds = [1, 66, 23, 34, 86, 117, 146, 156];

/** Returns common conditions, which the app offers after a sign-up. */
export const listCommonConditions = (): Row[] =>
  commonConditionIds.map((condition_id) => ({
    condition_id,
    display_name: englishCondition().find(({ id }) => id === condition_id)!.display_name,
  }));
