import type { Route } from '@/domain/catalogues/route';
import type { LabReport, PageChanges } from '@/domain/records/healthRecords/labReport';
import type { Id } from '@/domain/records/records';
import { recoverPhotos, pickPhoto, pickPhotos } from '@/platform/photos';
import type { PhotoOutcome, PhotosOutcome, PhotoOptions } from '@/platform/photos.types';
import { storage } from '@/platform/storage';
import { journal } from './data';

const wishes = {
  diary: { camera: 'back', isKept: true, width: 1280, height: 1024, quality: 0.8 },
  profile: { width: 800, height: 800 },
  // A sheet of paper, down to its smallest print.
  report: { camera: 'back', width: 2000, height: 2000, quality: 0.5, asJpeg: true },
  // Small enough to be sent soon, large enough to be read.
  scan: { camera: 'back', width: 1280, height: 1024, quality: 0.8, asJpeg: true },
} as const;
type PhotoUse = keyof typeof wishes;

/** A lab report as far as it was changed on its page. */
export interface UnsavedReport {
  id?: Id | string;
  changes: Partial<LabReport>;
  pages?: PageChanges;
}

const useKey = 'photoFor';
const reportKey = 'photoForReport';
const pageKey = 'photoForPage';
const textOf = (value?: object) => (value ? JSON.stringify(value) : null);
const note = (use: PhotoUse | null, { report, page }: { report?: UnsavedReport; page?: Route } = {}) =>
  void journal
    .store({ [useKey]: use, [reportKey]: textOf(report), [pageKey]: textOf(page) })
    .catch(() => undefined);

/**
 * Lets the person take or choose a photo. An Android with little memory may end the app meanwhile: what the photo is for
 * is stored, and `foundPhotos` has both at the next start. A scan says which page asked for it.
 */
export async function pickPhotoFor(
  use: PhotoUse,
  source: PhotoOptions['source'],
  page?: Route,
): Promise<PhotoOutcome> {
  note(use, { page });
  const photo = await pickPhoto({ source, ...wishes[use] });
  note(null);
  return photo;
}

/** The same for several. What was changed on the page comes back with them. */
export async function pickPhotosFor(
  use: 'report',
  source: PhotoOptions['source'],
  unsaved: UnsavedReport,
): Promise<PhotosOutcome> {
  note(use, { report: unsaved });
  const photos = await pickPhotos({ source, ...wishes[use] });
  note(null);
  return photos;
}

interface FoundPhotos {
  use: PhotoUse;
  pictures: string[];
  report: UnsavedReport | null;
  page: Route | null;
}

export async function foundPhotos(): Promise<FoundPhotos | null> {
  const use = (await storage.get(useKey)) as PhotoUse | null;
  if (!use) return null;
  const report = await storage.get(reportKey);
  const page = await storage.get(pageKey);
  note(null);
  const photos = await recoverPhotos(wishes[use]);
  if (photos?.outcome !== 'picked') return null;
  const { pictures } = photos;
  return { use, pictures, report: report && JSON.parse(report), page: page && JSON.parse(page) };
}

let unread: { page: Route['name']; photo: string } | null = null;

/** The page that asked for the photo reads it as soon as it is open. */
export const leaveForScan = (page: Route['name'], photo: string): void => void (unread = { page, photo });

export function photoLeftFor(page: Route['name'] | undefined): string | undefined {
  if (!unread || unread.page !== page) return undefined;
  const { photo } = unread;
  unread = null;
  return photo;
}
