import { photoKey } from './rowKeys';
import type { RowChanges } from './StoredRows';

/** What records hold in place of a photo is its name, "photo:…". */
const photoName = 'photo:';
const shortText = 2000;

const isKeptPhoto = (text: string): boolean => text.startsWith(photoName);

export const isPhotoRow = (key: string): boolean => key.startsWith(photoKey);

/** The same picture gets the same name, so it is kept once. */
function nameOf(text: string): string {
  let a = 0xdeadbeef;
  let b = 0x41c6ce57;
  for (let place = 0; place < text.length; place++) {
    const code = text.charCodeAt(place);
    a = Math.imul(a ^ code, 2654435761);
    b = Math.imul(b ^ code, 1597334677);
  }
  return `${photoName}${(a >>> 0).toString(36)}${(b >>> 0).toString(36)}-${text.length.toString(36)}`;
}

/** The value with each text that `next` changes; the value itself when none changed. */
export function mapTexts<T>(value: T, next: (text: string) => string): T {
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
    const name = nameOf(text);
    rows[photoKey + name.slice(photoName.length)] = text;
    return name;
  });
  return { value: lighter, rows };
}

/** The record as it travels, with its photos in place. Nobody else knows a photo by its name here: without it goes none. */
export async function withPhotos<T>(value: T, read: (key: string) => Promise<string | null>): Promise<T> {
  const names = new Set<string>();
  mapTexts(value, (text) => {
    if (isKeptPhoto(text)) names.add(text);
    return text;
  });
  if (names.size === 0) return value;
  const texts = new Map<string, string>();
  for (const name of names) texts.set(name, (await read(photoKey + name.slice(photoName.length))) ?? '');
  return mapTexts(value, (text) => texts.get(text) ?? text);
}
