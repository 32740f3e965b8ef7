import { requireOptionalNativeModule } from 'expo';
import { files } from './files';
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
  launchCameraAsync(wish: object): Promise<Picked>;
  launchImageLibraryAsync(wish: object): Promise<Picked>;
  /** Only Android has it. */
  getPendingResultAsync?(): Promise<Partial<Picked> | null>;
}
interface Manipulator {
  manipulate(uri: string): {
    resize(size: { width: number; height: number }): unknown;
    renderAsync(): Promise<{ saveAsync(wish: object): Promise<{ uri: string; base64?: string }> }>;
  };
}

interface Gallery {
  requestPermissionsAsync(isWriteOnly: boolean): Promise<{ granted: boolean }>;
  saveToLibraryAsync(uri: string): Promise<unknown>;
}

const picker = requireOptionalNativeModule<Picker>('ExponentImagePicker');
const manipulator = requireOptionalNativeModule<Manipulator>('ExpoImageManipulator');

const gallery = requireOptionalNativeModule<Gallery>('ExpoMediaLibrary');

/** Puts what the camera has taken among the phone's photos. Who doesn't want that has it in the journal all the same. */
async function keep(photo: Photo): Promise<void> {
  const answer = await gallery?.requestPermissionsAsync(true);
  if (answer?.granted) await gallery!.saveToLibraryAsync(photo.uri);
}

async function pick(wish: PhotoWish, areSeveral: boolean): Promise<PhotosOutcome> {
  const { source, camera = 'front' } = wish;
  if (!picker || !manipulator) return { outcome: 'noCamera' };
  const isCamera = source === 'camera';
  try {
    if (isCamera && !(await picker.requestCameraPermissionsAsync()).granted) return { outcome: 'notAllowed' };
    const images = { mediaTypes: ['images'] };
    const picked = await (isCamera
      ? picker.launchCameraAsync({ ...images, cameraType: camera })
      : picker.launchImageLibraryAsync(areSeveral ? { ...images, ...several } : images));
    if (picked.canceled) return { outcome: 'cancelled' };
    if (isCamera && wish.isKept) await keep(picked.assets![0]).catch(() => undefined);
    return await readAll(picked.assets!, (photo) => prepare(manipulator, photo, wish));
  } catch {
    return { outcome: 'failed' };
  }
}

const several = { allowsMultipleSelection: true, orderedSelection: true };

export const pickPhoto: PickPhoto = async (wish) => firstOf(await pick(wish, false));
export const pickPhotos: PickPhotos = (wish) => pick(wish, true);

/** The photos for which the person had left the app when the phone ended it. */
export async function lostPhotos(wish: PhotoSize): Promise<PhotosOutcome | null> {
  const photos = (await picker?.getPendingResultAsync?.())?.assets;
  if (!photos?.length || !manipulator) return null;
  return readAll(photos, (photo) => prepare(manipulator, photo, wish));
}

/** Makes the photo as it is wanted. The copies that the phone has made on the way go. */
async function prepare(work: Manipulator, photo: Photo, wish: PhotoSize): Promise<string> {
  const { width, height, quality = usualQuality, asJpeg } = wish;
  const share = Math.min(1, width / photo.width, height / photo.height);
  const picture = work.manipulate(photo.uri);
  picture.resize({ width: Math.round(photo.width * share), height: Math.round(photo.height * share) });
  const format = photo.mimeType === 'image/png' && !asJpeg ? 'png' : 'jpeg';
  const saved = await (await picture.renderAsync()).saveAsync({ format, compress: quality, base64: true });
  for (const { uri } of [photo, saved]) void files.remove(uri).catch(() => undefined);
  return `data:image/${format};base64,${saved.base64}`;
}
