import { outsideServices } from '@/config/outsideServices';
import { thirdPartyClient } from './httpClient';

const withoutEnd = (address: string): string => address.replace(/\/+$/, '');

/** Returns the answer with weather and forecast, or an error message. */
export async function currentWeather(latitude: number, longitude: number): Promise<{ data: any } | string> {
  const { address, token } = outsideServices.weather;
  if (!address) return 'No weather service is set';
  const place = `${withoutEnd(address)}/api/v1/weather/en_US/${latitude}/${longitude}`;
  const headers = token ? { Authorization: `Bearer ${token}` } : {};
  try {
    return await thirdPartyClient.get(`${place}?dataSets=currentWeather,forecastDaily`, { headers });
  } catch (error) {
    return error instanceof Error ? error.message : String(error);
  }
}

/** Asks the second weather service. Without weather, the answer's data has no `current`. */
export async function fallbackWeather(latitude: number, longitude: number): Promise<{ data: any }> {
  const { address, key } = outsideServices.fallbackWeather;
  if (!address) return { data: {} };
  try {
    return await thirdPartyClient.get(address, { params: { key, q: `${latitude},${longitude}` } });
  } catch {
    return { data: {} };
  }
}
