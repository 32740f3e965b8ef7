import {
  firstOf,
  readAll,
  usualQuality,
  type PhotosOutcome,
  type PhotoSize,
  type PhotoWish,
  type PickPhoto,
  type PickPhotos,
} from './photos.types';

/** The browser's own choice of a file; on a phone it offers the camera. */
function chooseFiles({ source, camera = 'front' }: PhotoWish, areSeveral: boolean): Promise<File[]> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  input.multiple = areSeveral;
  if (source === 'camera') input.capture = camera === 'front' ? 'user' : 'environment';
  return new Promise((resolve) => {
    input.onchange = () => resolve(Array.from(input.files ?? []));
    input.oncancel = () => resolve([]);
    input.click();
  });
}

async function read(
  file: File,
  { width, height, quality = usualQuality, asJpeg }: PhotoSize,
): Promise<string> {
  const photo = await createImageBitmap(file);
  const share = Math.min(1, width / photo.width, height / photo.height);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(photo.width * share);
  canvas.height = Math.round(photo.height * share);
  canvas.getContext('2d')!.drawImage(photo, 0, 0, canvas.width, canvas.height);
  const type = file.type === 'image/png' && !asJpeg ? 'image/png' : 'image/jpeg';
  return canvas.toDataURL(type, quality);
}

async function pick(wish: PhotoWish, areSeveral: boolean): Promise<PhotosOutcome> {
  const files = await chooseFiles(wish, areSeveral);
  return files.length > 0 ? readAll(files, (file) => read(file, wish)) : { outcome: 'cancelled' };
}

export const pickPhoto: PickPhoto = async (wish) => firstOf(await pick(wish, false));
export const pickPhotos: PickPhotos = (wish) => pick(wish, true);

/** A browser keeps its pages while it takes a photo, or tells nobody. */
export const lostPhotos = async (_wish: PhotoSize): Promise<PhotosOutcome | null> => null;
