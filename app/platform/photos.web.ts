import {
  usualQuality,
  type PhotoOutcome,
  type PhotoSize,
  type PhotoWish,
  type PickPhoto,
} from './photos.types';

/** The browser's own choice of a file; on a phone it offers the camera. */
function chooseFile({ source, camera = 'front' }: PhotoWish): Promise<File | null> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  if (source === 'camera') input.capture = camera === 'front' ? 'user' : 'environment';
  return new Promise((resolve) => {
    input.onchange = () => resolve(input.files?.[0] ?? null);
    input.oncancel = () => resolve(null);
    input.click();
  });
}

export const pickPhoto: PickPhoto = async (wish) => {
  const { width, height, quality = usualQuality, asJpeg } = wish;
  const file = await chooseFile(wish);
  if (!file) return { outcome: 'cancelled' };
  try {
    const photo = await createImageBitmap(file);
    const share = Math.min(1, width / photo.width, height / photo.height);
    const canvas = document.createElement('canvas');
    canvas.width = Math.round(photo.width * share);
    canvas.height = Math.round(photo.height * share);
    canvas.getContext('2d')!.drawImage(photo, 0, 0, canvas.width, canvas.height);
    const type = file.type === 'image/png' && !asJpeg ? 'image/png' : 'image/jpeg';
    return { outcome: 'picked', picture: canvas.toDataURL(type, quality) };
  } catch {
    return { outcome: 'failed' };
  }
};

/** A browser keeps its pages while it takes a photo, or tells nobody. */
export const lostPhoto = async (_wish: PhotoSize): Promise<PhotoOutcome | null> => null;
