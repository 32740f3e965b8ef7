import { apiEndpoints } from '@/config/apiEndpoints';
import type { FoodRecord } from '@/domain/records/catalogueRecords';
import { createFood, type Food } from '@/domain/logs/foods';
import { cacheSearchResults } from '@/services/catalogues';
import { requestHelpers } from '@/services/requestHelpers';
import { catalogue } from '@/store/catalogues';
import { record } from '@/store/records';

const { GET_ALL_NUTRITION } = apiEndpoints;

/** Caches the foods, because the search asks for them with every typed letter. */
let cache: { rows: readonly FoodRecord[]; foods: readonly Food[] } = { rows: [], foods: [] };

/** Returns the foods that are stored on the phone. */
export function foodCatalogue(): readonly Food[] {
  const rows = catalogue(GET_ALL_NUTRITION);
  if (rows !== cache.rows) cache = { rows, foods: rows.map(createFood) };
  return cache.foods;
}

/** Fetches the catalogue if the phone doesn't have it yet. */
export async function fetchFoods(): Promise<void> {
  if (!record(GET_ALL_NUTRITION)) await requestHelpers.get(GET_ALL_NUTRITION);
}

/** Searches foods at the service. The results are added to the phone's catalogue. */
export async function searchFoods(food: string): Promise<Food[]> {
  const answer = await requestHelpers.ask('api/logs/search_nutrition', { food });
  const found = answer.outcome === 'answered' ? answer.data?.relatedRecipe : undefined;
  if (!Array.isArray(found)) return [];
  await cacheSearchResults(GET_ALL_NUTRITION, found);
  return found.map(createFood);
}
