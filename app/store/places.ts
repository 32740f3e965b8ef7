import { sameName } from '@/domain/basics/same';
import { searchText } from '@/domain/basics/search';
import { cityList, type City } from '@/domain/catalogues/cities';
import { parsePlace, type Place } from '@/domain/catalogues/weatherReadings';
import { findPlace } from '@/services/geocoding';
import GlobalStore from './GlobalStore';
import { readStored, writeStored } from './stored';

/** The cities that aren't in the built-in list, and were found by a search. */
export const foundCities = async (): Promise<readonly City[]> =>
  (await readStored<City[]>('cities_cache')) ?? [];

/** True if the city has this name, in English or in the app's language. */
export const hasCityName = ({ name, englishName }: City, wanted: string): boolean =>
  [name, englishName].some((cityName) => cityName && searchText(cityName) === searchText(wanted).trim());

/**
 * Returns the coordinates of a city, or undefined if it isn't found. Looks up an unknown one online, and
 * stores it for the next time. `country` is its English name; without one, the first city of this name is
 * taken.
 */
export async function findCity(name: string, country?: string): Promise<Place | undefined> {
  const cities = [...cityList(), ...(await foundCities())];
  const known = cities.find(
    (city) => hasCityName(city, name) && (!country || sameName(city.englishCountry, country)),
  );
  const { lat, lng } = known ?? (await findCityOnline(name)) ?? {};
  return lat === undefined || lng === undefined ? undefined : { latitude: lat, longitude: lng, city: name };
}

/** Looks up a city online, and adds it to `foundCities`. */
async function findCityOnline(name: string): Promise<City | undefined> {
  const place = await findPlace(name);
  if (!place) return undefined;
  const found = await foundCities();
  const city = { id: cityList().length + found.length + 1, name, ...place };
  await writeStored('cities_cache', [...found, city]);
  return city;
}

/**
 * Returns the city that was chosen last. "Springfield, Illinois," with a comma at the end is a typed name
 * without a country.
 */
export function usualCity(): { name: string; country: string } {
  const [, name = '', country = ''] = /^(.*?)(?:,([^,]*))?$/.exec(GlobalStore.weather_loc) ?? [];
  return { name, country };
}

/** Returns the city that was chosen last, or else the phone's home, if known. */
export async function usualPlace(): Promise<Place | undefined> {
  const { name, country } = usualCity();
  return (name && (await findCity(name, country))) || parsePlace(GlobalStore.country);
}
