import type { Route } from '@/domain/catalogues/route';
import type { LabReport, PageChanges } from '@/domain/records/healthRecords/labReport';
import type { Id } from '@/domain/records/records';
import { recoverPhotos, pickPhoto, pickPhotos } from '@/platform/photos';
import type { PhotoOutcome, PhotosOutcome, PhotoOptions } from '@/platform/photos.types';
import { storage } from '@/platform/storage';
import { journal } from './data';

const photoOptions = {
  diary: { camera: 'back', savesToGallery: true, width: 1280, height: 1024, quality: 0.8 },
  profile: { width: 800, height: 800 },
  // Large enough to read the small print of a document.
  report: { camera: 'back', width: 2000, height: 2000, quality: 0.5, asJpeg: true },
  // Small enough for a fast upload, and large enough for text detection.
  scan: { camera: 'back', width: 1280, height: 1024, quality: 0.8, asJpeg: true },
} as const;
type PhotoUse = keyof typeof photoOptions;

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
/** Stores what a photo is taken for, or deletes that with null. */
const storePurpose = (
  use: PhotoUse | null,
  { report, page }: { report?: UnsavedReport; page?: Route } = {},
) =>
  void journal
    .store({ [useKey]: use, [reportKey]: textOf(report), [pageKey]: textOf(page) })
    .catch(() => undefined);

/**
 * Lets the user take or choose a photo. Android may kill the app meanwhile if memory is low. So the photo's
 * purpose is stored, and `recoverLostPhotos` returns both at the next start. `page` is the page to reopen for a
 * scan.
 */
export async function pickPhotoFor(
  use: PhotoUse,
  source: PhotoOptions['source'],
  page?: Route,
): Promise<PhotoOutcome> {
  storePurpose(use, { page });
  const photo = await pickPhoto({ source, ...photoOptions[use] });
  storePurpose(null);
  return photo;
}

/**
 * Lets the user take or choose several photos. Also stores the unsaved changes of the report, in case
 * Android kills the app meanwhile, see `pickPhotoFor`.
 */
export async function pickPhotosFor(
  use: 'report',
  source: PhotoOptions['source'],
  unsaved: UnsavedReport,
): Promise<PhotosOutcome> {
  storePurpose(use, { report: unsaved });
  const photos = await pickPhotos({ source, ...photoOptions[use] });
  storePurpose(null);
  return photos;
}

interface FoundPhotos {
  use: PhotoUse;
  pictures: string[];
  report: UnsavedReport | null;
  page: Route | null;
}

/**
 * Returns the photos that were taken when Android had killed the app, with their purpose, or null. Call
 * it at the start. A second call returns null.
 */
export async function recoverLostPhotos(): Promise<FoundPhotos | null> {
  const use = (await storage.get(useKey)) as PhotoUse | null;
  if (!use) return null;
  const report = await storage.get(reportKey);
  const page = await storage.get(pageKey);
  storePurpose(null);
  const photos = await recoverPhotos(photoOptions[use]);
  if (photos?.outcome !== 'picked') return null;
  const { pictures } = photos;
  return { use, pictures, report: report && JSON.parse(report), page: page && JSON.parse(page) };
}

let unread: { page: Route['name']; photo: string } | null = null;

/** Leaves a photo for the page that asked for it, which reads it with `takePhotoForScan` when it opens. */
export const leavePhotoForScan = (page: Route['name'], photo: string): void =>
  void (unread = { page, photo });

/** Returns the photo that was left for this page, but only once. */
export function takePhotoForScan(page: Route['name'] | undefined): string | undefined {
  if (!unread || unread.page !== page) return undefined;
  const { photo } = unread;
  unread = null;
  return photo;
}
