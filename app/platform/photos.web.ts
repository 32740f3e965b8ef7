import {
  firstPhoto,
  readPhotos,
  defaultQuality,
  type PhotosOutcome,
  type PhotoSize,
  type PhotoOptions,
  type PickPhoto,
  type PickPhotos,
} from './photos.types';

/** Opens the browser's file picker. Phone browsers offer the camera in it. */
function chooseFiles({ source, camera = 'front' }: PhotoOptions, allowsSeveral: boolean): Promise<File[]> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  input.multiple = allowsSeveral;
  if (source === 'camera') input.capture = camera === 'front' ? 'user' : 'environment';
  // Safari on iPhones doesn't report the choice of an input outside the page.
  input.hidden = true;
  document.body.append(input);
  const choice = new Promise<File[]>((resolve) => {
    input.onchange = () => resolve(Array.from(input.files ?? []));
    input.oncancel = () => resolve([]);
    input.click();
  });
  return choice.finally(() => input.remove());
}

/** Returns the photo as a data URL, scaled down to fit the wanted size. */
async function readFile(
  file: File,
  { width, height, quality = defaultQuality, asJpeg }: PhotoSize,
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

async function pickAndRead(options: PhotoOptions, allowsSeveral: boolean): Promise<PhotosOutcome> {
  const files = await chooseFiles(options, allowsSeveral);
  return files.length > 0 ? readPhotos(files, (file) => readFile(file, options)) : { outcome: 'cancelled' };
}

export const pickPhoto: PickPhoto = async (options) => firstPhoto(await pickAndRead(options, false));
export const pickPhotos: PickPhotos = (options) => pickAndRead(options, true);

/** Browsers keep the page alive while the camera is open. */
export const recoverPhotos = async (_size: PhotoSize): Promise<PhotosOutcome | null> => null;
