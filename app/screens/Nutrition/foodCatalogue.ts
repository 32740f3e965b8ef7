import { apiEndpoints } from '@/config/apiEndpoints';
import { normalizeName } from '@/domain/basics/same';
import type { FoodRecord } from '@/domain/records/catalogueRecords';
import { createFood, type Food } from '@/domain/logs/foods';
import { cacheSearchResults } from '@/services/catalogues';
import { requestHelpers } from '@/services/requestHelpers';
import { catalogue } from '@/store/catalogues';
import { record } from '@/store/records';

const { GET_ALL_NUTRITION } = apiEndpoints;

/** Caches the foods and their names, because the search asks for them with every typed letter. */
let cache = {
  rows: [] as readonly FoodRecord[],
  foods: [] as readonly Food[],
  byName: new Map<string, Food>(),
};

/** Returns the foods that are stored on the phone. */
export function foodCatalogue(): readonly Food[] {
  const rows = catalogue(GET_ALL_NUTRITION);
  if (rows !== cache.rows) {
    const foods = rows.map(createFood);
    cache = { rows, foods, byName: new Map(foods.map((food) => [normalizeName(food.name), food])) };
  }
  return cache.foods;
}

/** Returns the food on the phone that has this name. */
export function findFoodNamed(name: string): Food | undefined {
  foodCatalogue();
  return cache.byName.get(normalizeName(name));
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
