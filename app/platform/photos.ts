import { requireOptionalNativeModule } from 'expo';
import { usualQuality, type PickPhoto } from './photos.types';

interface Picked {
  canceled: boolean;
  assets: { uri: string; width: number; height: number; mimeType?: string }[] | null;
}
interface Picker {
  requestCameraPermissionsAsync(): Promise<{ granted: boolean }>;
  launchCameraAsync(wish: object): Promise<Picked>;
  launchImageLibraryAsync(wish: object): Promise<Picked>;
}
interface Manipulator {
  manipulate(uri: string): {
    resize(size: { width: number; height: number }): unknown;
    renderAsync(): Promise<{ saveAsync(wish: object): Promise<{ base64?: string }> }>;
  };
}

const picker = requireOptionalNativeModule<Picker>('ExponentImagePicker');
const manipulator = requireOptionalNativeModule<Manipulator>('ExpoImageManipulator');

export const pickPhoto: PickPhoto = async (wish) => {
  const { source, camera = 'front', width, height, quality = usualQuality, asJpeg } = wish;
  if (!picker || !manipulator) return { outcome: 'noCamera' };
  const isCamera = source === 'camera';
  try {
    if (isCamera && !(await picker.requestCameraPermissionsAsync()).granted) return { outcome: 'notAllowed' };
    const images = { mediaTypes: ['images'] };
    const picked = await (isCamera
      ? picker.launchCameraAsync({ ...images, cameraType: camera })
      : picker.launchImageLibraryAsync(images));
    const photo = picked.assets?.[0];
    if (picked.canceled) return { outcome: 'cancelled' };
    if (!photo) return { outcome: 'failed' };
    const share = Math.min(1, width / photo.width, height / photo.height);
    const work = manipulator.manipulate(photo.uri);
    work.resize({ width: Math.round(photo.width * share), height: Math.round(photo.height * share) });
    const format = photo.mimeType === 'image/png' && !asJpeg ? 'png' : 'jpeg';
    const saved = await (await work.renderAsync()).saveAsync({ format, compress: quality, base64: true });
    return { outcome: 'picked', picture: `data:image/${format};base64,${saved.base64}` };
  } catch {
    return { outcome: 'failed' };
  }
};
