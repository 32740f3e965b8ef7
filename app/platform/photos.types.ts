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

/** Lets the person take or choose a photo. */
export type PickPhoto = (wish: PhotoWish) => Promise<PhotoOutcome>;
