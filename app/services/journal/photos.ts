import { isPhotoName, photoName, photoNumber } from '@/domain/basics/photoNames';
import { photoKey } from './rowKeys';
import type { RowChanges } from './StoredRows';

const shortText = 2000;

export const isPhotoRow = (key: string): boolean => key.startsWith(photoKey);

/** The value with each text that `next` changes; the value itself when none changed. */
function mapTexts<T>(value: T, next: (text: string) => string): T {
  if (typeof value === 'string') return next(value) as T;
  if (value === null || typeof value !== 'object') return value;
  let copy: any = null;
  for (const key of Object.keys(value)) {
    const before = (value as any)[key];
    const after = mapTexts(before, next);
    if (after !== before) (copy ??= Array.isArray(value) ? [...value] : { ...value })[key] = after;
  }
  return copy ?? value;
}

/** Moves the photos of a record into rows of their own. */
export function setPhotosAside<T>(value: T): { value: T; rows: RowChanges } {
  const rows: RowChanges = {};
  const lighter = mapTexts(value, (text) => {
    if (text.length < shortText || !text.startsWith('data:')) return text;
    const name = photoName(text);
    rows[photoKey + photoNumber(name)] = text;
    return name;
  });
  return { value: lighter, rows };
}

/** The record as it travels, with its photos in place. Nobody else knows a photo by its name here: without it goes none. */
export async function withPhotos<T>(value: T, read: (key: string) => Promise<string | null>): Promise<T> {
  const names = new Set<string>();
  mapTexts(value, (text) => {
    if (isPhotoName(text)) names.add(text);
    return text;
  });
  if (names.size === 0) return value;
  const texts = new Map<string, string>();
  for (const name of names) texts.set(name, (await read(photoKey + photoNumber(name))) ?? '');
  return mapTexts(value, (text) => texts.get(text) ?? text);
}
