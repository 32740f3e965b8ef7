import { openAddress } from './openAddress';

/** Opens directions to a postal address in a new tab. False if the browser blocks it. */
export const openDirections = (address: string): Promise<boolean> =>
  openAddress(`https://maps.google.com/maps?daddr=${encodeURIComponent(address)}`);
