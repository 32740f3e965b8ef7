import { outsideServices } from '@/config/outsideServices';
import { outsideClient } from './httpClient';

const withoutEnd = (address: string): string => address.replace(/\/+$/, '');

/** The answer with the place's weather and forecast; without one, a text that says why. */
export async function currentWeather(latitude: number, longitude: number): Promise<{ data: any } | string> {
  const { address, token } = outsideServices.weather;
  if (!address) return 'No weather service is set';
  const place = `${withoutEnd(address)}/api/v1/weather/en_US/${latitude}/${longitude}`;
  const headers = token ? { Authorization: `Bearer ${token}` } : {};
  try {
    return await outsideClient.get(`${place}?dataSets=currentWeather,forecastDaily`, { headers });
  } catch (error) {
    return error instanceof Error ? error.message : String(error);
  }
}

/** The second source. An answer whose data has no `current` tells that there is no weather. */
export async function fallbackWeather(latitude: number, longitude: number): Promise<{ data: any }> {
  const { address, key } = outsideServices.fallbackWeather;
  if (!address) return { data: {} };
  try {
    return await outsideClient.get(address, { params: { key, q: `${latitude},${longitude}` } });
  } catch {
    return { data: {} };
  }
}
