export interface PhotoWish {
  source: 'camera' | 'library';
  /** The picture is made smaller to fit into this, never larger. */
  width: number;
  height: number;
}

export type PhotoOutcome =
  /** A data address, in JPEG or PNG. */
  | { outcome: 'picked'; picture: string }
  | { outcome: 'cancelled' }
  | { outcome: 'noCamera' | 'notAllowed' | 'failed' };

/** Lets the person take or choose a photo. */
export type PickPhoto = (wish: PhotoWish) => Promise<PhotoOutcome>;
