import { contentSite } from '@/config/contentSite';

/** The only addresses that are shown as a page or a picture. */
export const isWebAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\/[^/\s]/i.test(address);

type Value = string | number;

/** An address from its parts: whatever a name holds, it stays one part of the path or one value. */
export function webAddress(site: string, path: readonly Value[], values: Record<string, Value> = {}): string {
  const parts = path.map((part) => encodeURIComponent(part));
  const query = new URLSearchParams(
    Object.entries(values).map(([name, value]) => [name, String(value)]),
  ).toString();
  return [site.replace(/\/+$/, ''), ...parts].join('/') + (query && `?${query}`);
}

/** A page or file of the content site; empty when the app was built without one. */
export const contentAddress = (path: readonly Value[], values?: Record<string, Value>): string =>
  contentSite && webAddress(contentSite, path, values);

/** A food's picture, by its file name or its full address. */
export const foodPictureAddress = (picture: string | null | undefined): string =>
  !picture || isWebAddress(picture)
    ? (picture ?? '')
    : contentAddress(['assets', 'img', 'nutrition', picture]);
