import { openAddress } from './openAddress';

export const openDirections = (address: string): Promise<boolean> =>
  openAddress(`https://maps.google.com/maps?daddr=${encodeURIComponent(address)}`);
