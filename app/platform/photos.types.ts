/** The size and format of the resulting picture. */
export interface PhotoSize {
  /** The picture is scaled down to fit this size, never up. */
  width: number;
  height: number;
  /** JPEG quality from 0 to 1. The default keeps pictures small enough to sync with a record. */
  quality?: number;
  /** Converts PNG to JPEG. */
  asJpeg?: boolean;
}

export interface PhotoOptions extends PhotoSize {
  source: 'camera' | 'library';
  /** The camera that opens first. The user can switch. */
  camera?: 'front' | 'back';
  /** Also saves a new photo in the phone's gallery. */
  savesToGallery?: boolean;
}

export const defaultQuality = 0.6;

export type PhotoOutcome =
  /** A data URL in JPEG or PNG format. */
  | { outcome: 'picked'; picture: string }
  | { outcome: 'cancelled' }
  | { outcome: 'noCamera' | 'notAllowed' | 'failed' };

export type PhotosOutcome =
  /** In the order of selection. `unread` counts the files that can't be displayed. */
  { outcome: 'picked'; pictures: string[]; unread: number } | Exclude<PhotoOutcome, { outcome: 'picked' }>;

/** Lets the user take or pick a photo. */
export type PickPhoto = (options: PhotoOptions) => Promise<PhotoOutcome>;

/** Lets the user pick several photos, or take one. */
export type PickPhotos = (options: PhotoOptions) => Promise<PhotosOutcome>;

/**
 * Reads one photo after the other: ten decoded photos don't fit into a phone's memory. Skips photos that
 * can't be read. Only fails if there are no others.
 */
export async function readPhotos<Photo>(
  photos: readonly Photo[],
  read: (photo: Photo) => Promise<string>,
): Promise<PhotosOutcome> {
  const pictures: string[] = [];
  for (const photo of photos) {
    const picture = await read(photo).catch(() => null);
    if (picture) pictures.push(picture);
  }
  if (pictures.length === 0) return { outcome: 'failed' };
  return { outcome: 'picked', pictures, unread: photos.length - pictures.length };
}

/** Keeps only the first photo. Other outcomes, such as "cancelled", stay as they are. */
export const firstPhoto = (photos: PhotosOutcome): PhotoOutcome =>
  photos.outcome === 'picked' ? { outcome: 'picked', picture: photos.pictures[0] } : photos;
