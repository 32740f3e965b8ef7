import type { LabReport, PageChanges } from '@/domain/records/healthRecords/labReport';
import type { Id } from '@/domain/records/records';
import { lostPhotos, pickPhoto, pickPhotos } from '@/platform/photos';
import type { PhotoOutcome, PhotosOutcome, PhotoWish } from '@/platform/photos.types';
import { storage } from '@/platform/storage';
import { journal } from './data';

const wishes = {
  diary: { camera: 'back', isKept: true, width: 1280, height: 1024, quality: 0.8 },
  profile: { width: 800, height: 800 },
  // A sheet of paper, down to its smallest print.
  report: { camera: 'back', width: 2000, height: 2000, quality: 0.5, asJpeg: true },
} as const;
export type PhotoUse = keyof typeof wishes;

/** A lab report as far as it was changed on its page. */
export interface UnsavedReport {
  id?: Id | string;
  changes: Partial<LabReport>;
  pages?: PageChanges;
}

const useKey = 'photoFor';
const reportKey = 'photoForReport';
const note = (use: PhotoUse | null, report?: UnsavedReport) =>
  void journal
    .store({ [useKey]: use, [reportKey]: report ? JSON.stringify(report) : null })
    .catch(() => undefined);

/**
 * Lets the person take or choose a photo. An Android with little memory may end the app meanwhile: what the photo is for
 * is stored, and `foundPhotos` has both at the next start.
 */
export async function pickPhotoFor(use: PhotoUse, source: PhotoWish['source']): Promise<PhotoOutcome> {
  note(use);
  const photo = await pickPhoto({ source, ...wishes[use] });
  note(null);
  return photo;
}

/** The same for several. What was changed on the page comes back with them. */
export async function pickPhotosFor(
  use: 'report',
  source: PhotoWish['source'],
  unsaved: UnsavedReport,
): Promise<PhotosOutcome> {
  note(use, unsaved);
  const photos = await pickPhotos({ source, ...wishes[use] });
  note(null);
  return photos;
}

interface FoundPhotos {
  use: PhotoUse;
  pictures: string[];
  report: UnsavedReport | null;
}

export async function foundPhotos(): Promise<FoundPhotos | null> {
  const use = (await storage.get(useKey)) as PhotoUse | null;
  if (!use) return null;
  const report = await storage.get(reportKey);
  note(null);
  const photos = await lostPhotos(wishes[use]);
  if (photos?.outcome !== 'picked') return null;
  return { use, pictures: photos.pictures, report: report ? JSON.parse(report) : null };
}
