import { buildConstants } from '@/config/buildConstants';
import { contentSite } from '@/config/contentSite';
import { outsideServices } from '@/config/outsideServices';

/** True for http and https addresses. No others are opened as a page or a picture. */
export const isWebAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\/[^/\s]/i.test(address);

const ourSites = [buildConstants.BASE_API_URL, contentSite]
  .filter(Boolean)
  .map((site) => `${site.replace(/\/+$/, '')}/`.toLowerCase());

const pictureFields = ['picture_url', 'nutrition_pic', 'icon_name', 'img', 'user_img', 'avatar'];

/**
 * True if a picture comes from our own servers. Parses the address as the screens do, as they also accept
 * spaces and backslashes.
 */
function isOurs(picture: string): boolean {
  // Photos in the record itself aren't fetched. Parsing them would be slow.
  if (picture.startsWith('data:')) return true;
  try {
    const address = new URL(picture, buildConstants.BASE_API_URL).href.toLowerCase();
    return ourSites.some((site) => address.startsWith(site));
  } catch {
    return false;
  }
}

/**
 * Removes pictures on other servers from records of other users. The owner of such a server would learn when
 * somebody looks at the records.
 */
export function withoutForeignPictures<T>(records: T): T {
  const isForeign = (name: string, value: unknown) =>
    pictureFields.includes(name) && typeof value === 'string' && !isOurs(value);
  const removeForeign = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(removeForeign);
    if (typeof value !== 'object' || value === null) return value;
    const fields = Object.entries(value).map(([name, fieldValue]) => [
      name,
      isForeign(name, fieldValue) ? '' : removeForeign(fieldValue),
    ]);
    return Object.fromEntries(fields);
  };
  return removeForeign(records) as T;
}

/** Returns the address of a file on the content site. Returns '' if the app was built without one. */
const contentAddress = (...path: string[]): string =>
  contentSite && [contentSite.replace(/\/+$/, ''), ...path.map(encodeURIComponent)].join('/');

/** Returns the address of a food's picture, from its file name or its full address. */
export function foodPictureAddress(picture: string | null | undefined): string {
  if (!picture || isWebAddress(picture)) return picture ?? '';
  return contentAddress('assets', 'img', 'nutrition', picture);
}

/**
 * Returns the address of an exercise's picture, from its file name. Returns '' if the app was built without a
 * server for them.
 */
export const exercisePictureAddress = (file: string | null | undefined): string =>
  file && outsideServices.exercisePictures
    ? `${outsideServices.exercisePictures.replace(/\/+$/, '')}/exercises/${encodeURIComponent(file)}`
    : '';

/**
 * Returns the address of a care plan's picture, from its full address or its path on the service.
 * Without a picture, returns the address of the default one.
 */
export const planPictureAddress = (picture?: string | null): string =>
  isWebAddress(picture)
    ? picture
    : buildConstants.BASE_API_URL + (picture || 'assets/img/careplans/default.jpg').replace(/^\/+/, '');

/** Encodes a text for an address, with "+" for spaces. */
export const encodeForUrl = (text: string): string => encodeURIComponent(text.trim()).replaceAll('%20', '+');
