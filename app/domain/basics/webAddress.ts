import { buildConstants } from '@/config/buildConstants';
import { contentSite } from '@/config/contentSite';
import { outsideServices } from '@/config/outsideServices';

/** The only addresses that are shown as a page or a picture. */
export const isWebAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\/[^/\s]/i.test(address);

const ourSites = [buildConstants.BASE_API_URL, contentSite]
  .filter(Boolean)
  .map((site) => `${site.replace(/\/+$/, '')}/`.toLowerCase());

const pictureFields = ['picture_url', 'nutrition_pic', 'icon_name', 'img', 'user_img', 'avatar'];

/** Where a screen would fetch the picture: it reads an address with blanks or backslashes as any other. */
function isOurs(picture: string): boolean {
  // Photos are long, and are not fetched.
  if (picture.startsWith('data:')) return true;
  try {
    const address = new URL(picture, buildConstants.BASE_API_URL).href.toLowerCase();
    return ourSites.some((site) => address.startsWith(site));
  } catch {
    return false;
  }
}

/**
 * Somebody else's records without pictures from other sites than ours: whoever runs one would learn when somebody looks
 * at them.
 */
export function withoutForeignPictures<T>(records: T): T {
  const isForeign = (name: string, value: unknown) =>
    pictureFields.includes(name) && typeof value === 'string' && !isOurs(value);
  const clean = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(clean);
    if (typeof value !== 'object' || value === null) return value;
    const fields = Object.entries(value).map(([name, one]) => [name, isForeign(name, one) ? '' : clean(one)]);
    return Object.fromEntries(fields);
  };
  return clean(records) as T;
}

/** A file of the content site, whatever its name holds; empty when the app was built to have none. */
const contentAddress = (...path: string[]): string =>
  contentSite && [contentSite.replace(/\/+$/, ''), ...path.map(encodeURIComponent)].join('/');

/** A food's picture, by its file name or its full address. */
export function foodPictureAddress(picture: string | null | undefined): string {
  if (!picture || isWebAddress(picture)) return picture ?? '';
  return contentAddress('assets', 'img', 'nutrition', picture);
}

/** A picture of an exercise, by its file name; empty when the app was built without a place for them. */
export const exercisePictureAddress = (file: string | null | undefined): string =>
  file && outsideServices.exercisePictures
    ? `${outsideServices.exercisePictures.replace(/\/+$/, '')}/exercises/${encodeURIComponent(file)}`
    : '';

/** A care plan's picture. The service leaves its own address out, and a plan may have none. */
export const planPictureAddress = (picture?: string | null): string =>
  isWebAddress(picture)
    ? picture
    : buildConstants.BASE_API_URL + (picture || 'assets/img/careplans/default.jpg').replace(/^\/+/, '');

/** A text as a part of an address. */
export const inAddress = (text: string): string => encodeURIComponent(text.trim()).replaceAll('%20', '+');
