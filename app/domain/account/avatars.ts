import { buildConstants } from '@/config/buildConstants';
import { md5 } from '../basics/md5';

interface ProfileImage {
  /** The code that the account stores. */
  path: number;
  /** An emoji, which the app draws on a circle. */
  image: string;
}

const animals = [...'🦊🐻🐼🐨🦁🐯🐸🐰🦉🐧🐢🦋🐬🐝🦄🐙'];
const codes = [3, 4, 5, 8, 9, 10, 11, 12, 13, 14, 16, 17, 18, 19, 20, 21];

/** The built-in avatars. Some can't be chosen any more, but accounts may still have their codes. */
export const profileImageData: readonly ProfileImage[] = [
  { path: 6, image: '🙂' },
  { path: 7, image: '😊' },
  ...codes.map((path, index) => ({ path, image: animals[index] })),
];

/** The avatars that can be chosen. */
export const selectableImages = profileImageData.filter(({ path }) => path !== 6 && path !== 7);

const photoEndings: Record<string, string> = { 1: 'jpg', 2: 'png', 15: 'jpeg' };

/** The avatars for members of the care team. Records store the index. */
export const caregiverImages = [...'🐻🦁🦉🐼🐨🐰🦊🐯'];

type AvatarSource = { uri: string } | { emoji: string } | null;

/** The owner of a picture. `time` is part of the address, so that a new picture is loaded. */
interface AvatarOwner {
  userId: number | string;
  userName: string;
  time: number;
}

/**
 * Returns the picture of an account's avatar. A code stands for an emoji or, if it is in `photoEndings`,
 * for the user's uploaded photo. An address is returned as it is. Returns null for an unknown code.
 */
export function userAvatarSource(
  avatar: number | string | null | undefined,
  { userId, userName, time }: AvatarOwner,
): AvatarSource {
  const ending = photoEndings[String(avatar)];
  if (ending) {
    const file = `${md5(`${userId}${userName}`)}.${ending}`;
    return { uri: `${buildConstants.BASE_API_URL}assets/img/user/${file}?time=${time}` };
  }
  if (/^(https?|data|blob|file):/.test(String(avatar))) return { uri: String(avatar) };
  const image = profileImageData.find(({ path }) => path === Number(avatar))?.image;
  return image ? { emoji: image } : null;
}

/**
 * Returns another user's avatar code, which stands for a built-in avatar or a photo at our service.
 * Returns null for an address: a foreign server would learn who looks at the picture.
 */
export const safeAvatarCode = (code: number | string | null | undefined): number | null =>
  /^\d+$/.test(String(code)) ? Number(code) : null;

/**
 * True if the code stands for an uploaded photo, or is the address of a picture. False for built-in
 * avatars.
 */
export const isPhoto = (code: number | string): boolean =>
  String(code) in photoEndings || (typeof code === 'string' && code.includes(':'));
