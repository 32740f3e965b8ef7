import { outsideServices } from '@/config/outsideServices';
import { outsideClient } from './httpClient';

interface Coordinates {
  lat: number;
  lng: number;
}

/** Where a place is; nothing when nobody knows it, or can be asked. */
export async function findPlace(name: string): Promise<Coordinates | undefined> {
  const { address, key } = outsideServices.geocoding;
  if (!address) return undefined;
  try {
    const { data } = await outsideClient.get(address, { params: { address: name, key } });
    const { lat, lng } = data.results[0].location;
    return { lat: Number(lat), lng: Number(lng) };
  } catch {
    return undefined;
  }
}
