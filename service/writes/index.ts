import { findFoods } from '../foods';
import { readLabel } from '../foodLabels';
import { accountWrites } from './accountWrites';
import { careTeamWrites } from './careTeamWrites';
import { dependentReads } from './dependentReads';
import { itemWrites } from './itemWrites';
import { libraryWrites } from './libraryWrites';
import { logWrites } from './logWrites';
import { planWrites } from './planWrites';
import { recordWrites } from './recordWrites';
import { sharedPlanWrites } from './sharedPlanWrites';
import { done, type Write } from './types';

/** Requests that concern nothing kept here. */
const harmless: Record<string, Write> = {
  'api/logs/mark_supp_as_taken': () => done,
  'api/logs/mark_plan_as_taken': () => done,
  'api/logs/third_party_integration': () => done,
};

/** Questions: they change nothing. */
const asked: Record<string, Write> = {
  'api/logs/search_nutrition': (account, { food }) => ({ relatedRecipe: findFoods(account, food) }),
  'api/supplements/add_micros': (_, { image }) => readLabel(image),
};

export const writes: Record<string, Write> = {
  ...accountWrites,
  ...planWrites,
  ...itemWrites,
  ...logWrites,
  ...recordWrites,
  ...libraryWrites,
  ...sharedPlanWrites,
  ...careTeamWrites,
  ...dependentReads,
  ...harmless,
  ...asked,
};
