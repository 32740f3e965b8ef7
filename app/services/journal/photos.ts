import { isPhotoName, createPhotoName, photoHash } from '@/domain/basics/photoNames';
import { photoPrefix } from './rowKeys';
import type { RowChanges } from './StoredRows';

const minPhotoLength = 2000;

export const isPhotoRow = (key: string): boolean => key.startsWith(photoPrefix);

/** Applies `replace` to all texts in a value. Returns the same object if no text changed. */
function mapTexts<T>(value: T, replace: (text: string) => string): T {
  if (typeof value === 'string') return replace(value) as T;
  if (value === null || typeof value !== 'object') return value;
  let copy: any = null;
  for (const key of Object.keys(value)) {
    const before = (value as any)[key];
    const after = mapTexts(before, replace);
    if (after !== before) (copy ??= Array.isArray(value) ? [...value] : { ...value })[key] = after;
  }
  return copy ?? value;
}

/**
 * Replaces the photos in a record by short names: all data URLs of at least 2000 characters. Returns the
 * rows that hold the photos.
 */
export function extractPhotos<T>(value: T): { value: T; rows: RowChanges } {
  const rows: RowChanges = {};
  const valueWithoutPhotos = mapTexts(value, (text) => {
    if (text.length < minPhotoLength || !text.startsWith('data:')) return text;
    const name = createPhotoName(text);
    rows[photoPrefix + photoHash(name)] = text;
    return name;
  });
  return { value: valueWithoutPhotos, rows };
}

/** Puts the photos back in place of their names, and an empty text for a photo that is missing. */
export async function restorePhotos<T>(value: T, read: (key: string) => Promise<string | null>): Promise<T> {
  const names = new Set<string>();
  mapTexts(value, (text) => {
    if (isPhotoName(text)) names.add(text);
    return text;
  });
  if (names.size === 0) return value;
  const texts = new Map<string, string>();
  for (const name of names) texts.set(name, (await read(photoPrefix + photoHash(name))) ?? '');
  return mapTexts(value, (text) => texts.get(text) ?? text);
}
