/** What records hold in place of a photo is its name, "photo:…". */
const prefix = 'photo:';

export const isPhotoName = (text: string): boolean => text.startsWith(prefix);

/** The name without what tells that it is one: the phone would send the picture in its place. */
export const photoNumber = (picture: string): string =>
  (isPhotoName(picture) ? picture : photoName(picture)).slice(prefix.length);

/** The same picture gets the same name, so it is kept once. */
export function photoName(picture: string): string {
  let a = 0xdeadbeef;
  let b = 0x41c6ce57;
  for (let place = 0; place < picture.length; place++) {
    const code = picture.charCodeAt(place);
    a = Math.imul(a ^ code, 2654435761);
    b = Math.imul(b ^ code, 1597334677);
  }
  return `${prefix}${(a >>> 0).toString(36)}${(b >>> 0).toString(36)}-${picture.length.toString(36)}`;
}
