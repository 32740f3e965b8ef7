/*
 * Gets pictures from the phone's camera or gallery and turns them into data URLs that fit a wanted
 * size. The native modules are optional: without the picker or the manipulator, picking ends as
 * 'noCamera' and recovering gives null. Picked and recovered photos take the same path, through
 * `readPhotos`, which has them resized one at a time. Problems while picking are returned as
 * outcomes, not thrown.
 */
import { requireOptionalNativeModule } from 'expo';
import { afterPicker } from './afterPicker';
import { files } from './files';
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

interface Photo {
  uri: string;
  width: number;
  height: number;
  mimeType?: string;
}
interface Picked {
  canceled: boolean;
  assets: Photo[] | null;
}
interface Picker {
  requestCameraPermissionsAsync(): Promise<{ granted: boolean }>;
  launchCameraAsync(options: object): Promise<Picked>;
  launchImageLibraryAsync(options: object): Promise<Picked>;
  /** Android only. */
  getPendingResultAsync?(): Promise<Partial<Picked> | null>;
}
interface Manipulator {
  manipulate(uri: string): {
    resize(size: { width: number; height: number }): unknown;
    renderAsync(): Promise<{ saveAsync(options: object): Promise<{ uri: string; base64?: string }> }>;
  };
}

interface Gallery {
  requestPermissionsAsync(isWriteOnly: boolean): Promise<{ granted: boolean }>;
  saveToLibraryAsync(uri: string): Promise<unknown>;
}

const picker = requireOptionalNativeModule<Picker>('ExponentImagePicker');
const manipulator = requireOptionalNativeModule<Manipulator>('ExpoImageManipulator');

const gallery = requireOptionalNativeModule<Gallery>('ExpoMediaLibrary');

/** Saves a new photo in the phone's gallery. If the user denies access, it is only in the journal. */
async function saveToGallery(photo: Photo): Promise<void> {
  const answer = await gallery?.requestPermissionsAsync(true);
  // Access can only be granted if the module exists, which makes the `!` sound.
  if (answer?.granted) await gallery!.saveToLibraryAsync(photo.uri);
}

/** Lets the user take a photo or choose from the gallery, and returns the pictures in the wanted size. */
async function pickAndRead(options: PhotoOptions, allowsSeveral: boolean): Promise<PhotosOutcome> {
  const { source, camera = 'front' } = options;
  if (!picker || !manipulator) return { outcome: 'noCamera' };
  const isCamera = source === 'camera';
  try {
    // Only the camera needs this permission; the gallery opens without asking here.
    if (isCamera && !(await picker.requestCameraPermissionsAsync()).granted) return { outcome: 'notAllowed' };
    const images = { mediaTypes: ['images'] };
    const picked = await afterPicker(
      isCamera
        ? picker.launchCameraAsync({ ...images, cameraType: camera })
        : picker.launchImageLibraryAsync(allowsSeveral ? { ...images, ...several } : images),
    );
    if (picked.canceled) return { outcome: 'cancelled' };
    // This must come before the resizing, which deletes the photo's file. If saving fails, the
    // user still gets the picture.
    if (isCamera && options.savesToGallery) await saveToGallery(picked.assets![0]).catch(() => undefined);
    // Without `await`, a rejection here would bypass the `catch` below.
    return await readPhotos(picked.assets!, (photo) => resizePhoto(manipulator, photo, options));
  } catch {
    return { outcome: 'failed' };
  }
}

const several = { allowsMultipleSelection: true, orderedSelection: true };

export const pickPhoto: PickPhoto = async (options) => firstPhoto(await pickAndRead(options, false));
export const pickPhotos: PickPhotos = (options) => pickAndRead(options, true);

/** Returns photos that were lost because Android ended the app while the camera or gallery was open. */
export async function recoverPhotos(size: PhotoSize): Promise<PhotosOutcome | null> {
  // Where the system has no such method, this gives undefined, and the result is null as if
  // nothing was lost.
  const photos = (await picker?.getPendingResultAsync?.())?.assets;
  if (!photos?.length || !manipulator) return null;
  return readPhotos(photos, (photo) => resizePhoto(manipulator, photo, size));
}

/** Returns the resized photo as a data URL. Deletes the temporary copies that the phone made. */
async function resizePhoto(work: Manipulator, photo: Photo, size: PhotoSize): Promise<string> {
  const { width, height, quality = defaultQuality, asJpeg } = size;
  // The tighter side decides, and 1 prevents enlarging. A photo of 4000 × 3000 for a size of 1000
  // × 1000 gives min(1, 0.25, 0.33) = 0.25, so 1000 × 750.
  const share = Math.min(1, width / photo.width, height / photo.height);
  const picture = work.manipulate(photo.uri);
  picture.resize({ width: Math.round(photo.width * share), height: Math.round(photo.height * share) });
  // Only a PNG can stay one, which keeps its transparency. Other types, and photos without a known
  // type, become JPEG.
  const format = photo.mimeType === 'image/png' && !asJpeg ? 'png' : 'jpeg';
  const saved = await (await picture.renderAsync()).saveAsync({ format, compress: quality, base64: true });
  // Both files can go now, as the picture is already in memory as base64. Nobody waits for the
  // deletion, and its failure doesn't affect the result.
  for (const { uri } of [photo, saved]) void files.remove(uri).catch(() => undefined);
  return `data:image/${format};base64,${saved.base64}`;
}
