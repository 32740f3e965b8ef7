import type { Route } from '@/domain/catalogues/route';
import type { LabReport, PageChanges } from '@/domain/records/healthRecords/labReport';
import type { Id } from '@/domain/records/records';
import { lostPhotos, pickPhoto, pickPhotos } from '@/platform/photos';
import type { PhotoOutcome, PhotosOutcome, PhotoWish } from '@/platform/photos.types';
import { storage } from '@/platform/storage';
import { journal } from './data';

const wishes = {
  diary: { camera: 'back', isKept: true, width: 1280, height: 1024, quality: 0.8 },
  profile: { width: 800, height: 800 },
  // Large enough to read the small print of a document.
  report: { camera: 'back', width: 2000, height: 2000, quality: 0.5, asJpeg: true },
  // Small enough for a fast upload, and large enough for text detection.
  scan: { camera: 'back', width: 1280, height: 1024, quality: 0.8, asJpeg: true },
} as const;
type PhotoUse = keyof typeof wishes;

/** The unsaved changes of a lab report. */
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
 * Lets the user take or choose a photo. Android may kill the app meanwhile if memory is low. So the photo's
 * purpose is stored, and `foundPhotos` returns both at the next start. `page` is the page to reopen for a
 * scan.
 */
export async function pickPhotoFor(
  use: PhotoUse,
  source: PhotoWish['source'],
  page?: Route,
): Promise<PhotoOutcome> {
  note(use, { page });
  const photo = await pickPhoto({ source, ...wishes[use] });
  note(null);
  return photo;
}

/** Lets the user take or choose several photos. Also stores the unsaved changes of the page. */
export async function pickPhotosFor(
  use: 'report',
  source: PhotoWish['source'],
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
  const photos = await lostPhotos(wishes[use]);
  if (photos?.outcome !== 'picked') return null;
  const { pictures } = photos;
  return { use, pictures, report: report && JSON.parse(report), page: page && JSON.parse(page) };
}

let unread: { page: Route['name']; photo: string } | null = null;

/** Leaves a photo for the page that asked for it, which reads it with `photoLeftFor` when it opens. */
export const leaveForScan = (page: Route['name'], photo: string): void => void (unread = { page, photo });

export function photoLeftFor(page: Route['name'] | undefined): string | undefined {
  if (!unread || unread.page !== page) return undefined;
  const { photo } = unread;
  unread = null;
  return photo;
}
