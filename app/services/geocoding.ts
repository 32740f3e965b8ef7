import { outsideServices } from '@/config/outsideServices';
import { thirdPartyClient } from './httpClient';

interface Coordinates {
  lat: number;
  lng: number;
}

/** Returns the coordinates of a place, or undefined if it isn't found or the request fails. */
export async function findPlace(name: string): Promise<Coordinates | undefined> {
  const { address, key } = outsideServices.geocoding;
  if (!address) return undefined;
  try {
    const { data } = await thirdPartyClient.get(address, { params: { address: name, key } });
    const { lat, lng } = data.results[0].location;
    return { lat: Number(lat), lng: Number(lng) };
  } catch {
    return undefined;
  }
}
