import { lostPhoto, pickPhoto } from '@/platform/photos';
import type { PhotoOutcome, PhotoWish } from '@/platform/photos.types';
import { storage } from '@/platform/storage';
import { journal } from './data';

const wishes = {
  diary: { camera: 'back', isKept: true, width: 1280, height: 1024, quality: 0.8 },
  profile: { width: 800, height: 800 },
} as const;
export type PhotoUse = keyof typeof wishes;

const useKey = 'photoFor';
const note = (use: PhotoUse | null) => void journal.store({ [useKey]: use }).catch(() => undefined);

/**
 * Lets the person take or choose a photo. An Android with little memory may end the app meanwhile: what the photo is for
 * is stored, and `foundPhoto` has both at the next start.
 */
export async function pickPhotoFor(use: PhotoUse, source: PhotoWish['source']): Promise<PhotoOutcome> {
  note(use);
  const photo = await pickPhoto({ source, ...wishes[use] });
  note(null);
  return photo;
}

export async function foundPhoto(): Promise<{ use: PhotoUse; picture: string } | null> {
  const use = (await storage.get(useKey)) as PhotoUse | null;
  if (!use) return null;
  note(null);
  const photo = await lostPhoto(wishes[use]);
  return photo?.outcome === 'picked' ? { use, picture: photo.picture } : null;
}
