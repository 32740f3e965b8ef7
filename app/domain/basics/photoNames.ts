/** Records store the name of a photo, "photo:…", instead of the picture. */
const prefix = 'photo:';

export const isPhotoName = (text: string): boolean => text.startsWith(prefix);

/**
 * Returns the hash that identifies a photo, from its name or from the picture itself. Sent data must
 * have the hash, because the phone would replace a name with the whole picture.
 */
export const photoHash = (picture: string): string =>
  (isPhotoName(picture) ? picture : createPhotoName(picture)).slice(prefix.length);

/** Creates the name of a photo from its content, so that the same picture is stored only once. */
export function createPhotoName(picture: string): string {
  let hash1 = 0xdeadbeef;
  let hash2 = 0x41c6ce57;
  for (let index = 0; index < picture.length; index++) {
    const code = picture.charCodeAt(index);
    hash1 = Math.imul(hash1 ^ code, 2654435761);
    hash2 = Math.imul(hash2 ^ code, 1597334677);
  }
  return `${prefix}${(hash1 >>> 0).toString(36)}${(hash2 >>> 0).toString(36)}-${picture.length.toString(36)}`;
}
