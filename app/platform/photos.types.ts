/** How the picture is wanted. */
export interface PhotoSize {
  /** The picture is made smaller to fit into this, never larger. */
  width: number;
  height: number;
  /** From 0 to 1; by itself small enough to travel with a record. */
  quality?: number;
  /** Also what came as a PNG becomes a JPEG. */
  asJpeg?: boolean;
}

export interface PhotoWish extends PhotoSize {
  source: 'camera' | 'library';
  /** The camera to begin with; the person may turn it round. */
  camera?: 'front' | 'back';
  /** What is taken now stands among the phone's photos, too. */
  isKept?: boolean;
}

export const usualQuality = 0.6;

export type PhotoOutcome =
  /** A data address, in JPEG or PNG. */
  | { outcome: 'picked'; picture: string }
  | { outcome: 'cancelled' }
  | { outcome: 'noCamera' | 'notAllowed' | 'failed' };

export type PhotosOutcome =
  /** In the order in which they were chosen; `unread` counts those that can't be shown. */
  { outcome: 'picked'; pictures: string[]; unread: number } | Exclude<PhotoOutcome, { outcome: 'picked' }>;

/** Lets the person take or choose a photo. */
export type PickPhoto = (wish: PhotoWish) => Promise<PhotoOutcome>;

/** The same for several at once; the camera takes one. */
export type PickPhotos = (wish: PhotoWish) => Promise<PhotosOutcome>;

/** One after the other: a phone has no room for ten open photos. */
export async function readAll<Photo>(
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

export const firstOf = (photos: PhotosOutcome): PhotoOutcome =>
  photos.outcome === 'picked' ? { outcome: 'picked', picture: photos.pictures[0] } : photos;
