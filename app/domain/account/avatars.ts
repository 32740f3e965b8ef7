import { buildConstants } from '@/config/buildConstants';
import { md5 } from '../basics/md5';

interface ProfileImage {
  /** The code that an account keeps. */
  path: number;
  /** An emoji; the app draws it on a round ground. */
  image: string;
}

const animals = [...'🦊🐻🐼🐨🦁🐯🐸🐰🦉🐧🐢🦋🐬🐝🦄🐙'];
const codes = [3, 4, 5, 8, 9, 10, 11, 12, 13, 14, 16, 17, 18, 19, 20, 21];

/** The pictures that come with the app. Earlier versions had more of them; their codes still show something. */
export const profileImageData: readonly ProfileImage[] = [
  { path: 6, image: '🙂' },
  { path: 7, image: '😊' },
  ...codes.map((path, place) => ({ path, image: animals[place] })),
];

/** Those that a person can choose. */
export const offeredImages = profileImageData.filter(({ path }) => path !== 6 && path !== 7);

const uploaded: Record<string, string> = { 1: 'jpg', 2: 'png', 15: 'jpeg' };

/** What a person chooses from for somebody of their care team; the record keeps the place, from 0. */
export const caregiverImages = [...'🐻🦁🦉🐼🐨🐰🦊🐯'];

type AvatarSource = { uri: string } | { emoji: string } | null;

/** Whose picture, and since when: a new time makes a phone load a picture again that has kept its address. */
interface AvatarOwner {
  userId: number | string;
  userName: string;
  time: number;
}

/** What an account's avatar code stands for: a photo, a picture of ours, or nothing. */
export function userAvatarSource(
  code: number | string | null | undefined,
  { userId, userName, time }: AvatarOwner,
): AvatarSource {
  const type = uploaded[String(code)];
  if (type) {
    const file = `${md5(`${userId}${userName}`)}.${type}`;
    return { uri: `${buildConstants.BASE_API_URL}assets/img/user/${file}?time=${time}` };
  }
  if (/^(https?|data|blob|file):/.test(String(code))) return { uri: String(code) };
  const image = profileImageData.find(({ path }) => path === Number(code))?.image;
  return image ? { emoji: image } : null;
}

/** Somebody else's picture comes from our own service: any other address would tell a stranger's host who looks. */
export const pictureOfOthers = (code: number | string | null | undefined): number | null =>
  /^\d+$/.test(String(code)) ? Number(code) : null;

/** The person's own photo, in place of a picture that came with the app. */
export const isOwnPhoto = (code: number | string): boolean =>
  String(code) in uploaded || (typeof code === 'string' && code.includes(':'));
