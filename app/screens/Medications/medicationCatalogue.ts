import { apiEndpoints } from '@/config/apiEndpoints';
import type { CatalogueMedication } from '@/domain/records/catalogueRecords';
import { cacheSearchResults } from '@/services/catalogues';
import { requestHelpers } from '@/services/requestHelpers';
import { catalogue } from '@/store/catalogues';

const { GET_ALL_MEDICINE } = apiEndpoints;

/** The medication catalogue on this phone. Available offline. */
export const medicationCatalogue = (): readonly CatalogueMedication[] => catalogue(GET_ALL_MEDICINE);

/**
 * Searches the service for medications by any of their names, and adds the results to the catalogue on
 * this phone. Returns none if the request fails.
 */
export async function searchMedications(text: string): Promise<CatalogueMedication[]> {
  const words = encodeURIComponent(text).replaceAll('%20', '+');
  const { data, isNetworkError } = await requestHelpers.get(`${GET_ALL_MEDICINE}/${words}`);
  if (isNetworkError || !Array.isArray(data)) return [];
  await cacheSearchResults(GET_ALL_MEDICINE, data);
  return data;
}
