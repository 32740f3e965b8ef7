import { apiEndpoints } from '@/config/apiEndpoints';
import type { FoodRecord } from '@/domain/records/catalogueRecords';
import { createFood, type Food } from '@/domain/logs/foods';
import { cacheSearchResults } from '@/services/catalogues';
import { requestHelpers } from '@/services/requestHelpers';
import { catalogue } from '@/store/catalogues';
import { record } from '@/store/records';

const { GET_ALL_NUTRITION } = apiEndpoints;

/** Read once, not with every letter typed. */
let last: { rows: readonly FoodRecord[]; foods: readonly Food[] } = { rows: [], foods: [] };

/** The foods that the phone knows, with or without a connection. */
export function foodCatalogue(): readonly Food[] {
  const rows = catalogue(GET_ALL_NUTRITION);
  if (rows !== last.rows) last = { rows, foods: rows.map(createFood) };
  return last.foods;
}

/** Phones that signed in before there was a catalogue get it now. */
export async function fetchFoods(): Promise<void> {
  if (!record(GET_ALL_NUTRITION)) await requestHelpers.get(GET_ALL_NUTRITION);
}

/** Asks the service for more of them. What it finds, the phone knows from then on. */
export async function searchFoods(food: string): Promise<Food[]> {
  const asked = await requestHelpers.ask('api/logs/search_nutrition', { food });
  const found = asked.outcome === 'answered' ? asked.data?.relatedRecipe : undefined;
  if (!Array.isArray(found)) return [];
  await cacheSearchResults(GET_ALL_NUTRITION, found);
  return found.map(createFood);
}
