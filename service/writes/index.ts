import { findFoods } from '../foods';
import { readFoodLabel } from '../foodLabels';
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

/** Requests of the app that change nothing in this service. */
const noOps: Record<string, Write> = {
  'api/logs/mark_supp_as_taken': () => done,
  'api/logs/mark_plan_as_taken': () => done,
  'api/logs/third_party_integration': () => done,
};

/** Searches. They change nothing, but are sent as POST. */
const searches: Record<string, Write> = {
  'api/logs/search_nutrition': (account, { food }) => ({ relatedRecipe: findFoods(account, food) }),
  'api/supplements/add_micros': (_, { image }) => readFoodLabel(image),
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
  ...noOps,
  ...searches,
};
