/*
 * Checks how photos get from the camera into the app, and into the gallery. The tests assign
 * functions to the simulated native modules, then import the photo code and compare its result
 * with what these modules were asked to do. The shell keeps one instance per module name, so an
 * assignment here reaches the app's code as well.
 */
import { Platform } from 'react-native';

const { requireModule } = jest.requireActual('./shell');
const gallery = requireModule('ExpoMediaLibrary');

test('recovers a photo at the next start if Android has ended the app during taking it', async () => {
  const photo = { uri: 'file:///cache/photo.jpg', width: 4000, height: 3000, mimeType: 'image/jpeg' };
  const resize = jest.fn();
  const saveAsync = async () => ({ uri: 'file:///cache/small.jpg', base64: 'AAAA' });
  // An assigned function takes precedence over the shell's default, which would do nothing and
  // resolve to undefined.
  Object.assign(requireModule('ExpoImageManipulator'), {
    manipulate: () => ({ resize, renderAsync: async () => ({ saveAsync }) }),
  });
  // Only Android ends apps while the camera is open.
  const pendingResult = Platform.OS === 'android' ? { canceled: false, assets: [photo] } : null;
  Object.assign(requireModule('ExponentImagePicker'), { getPendingResultAsync: async () => pendingResult });
  const { recoverPhotos } = await import('@/platform/photos');
  const picked = { outcome: 'picked', pictures: ['data:image/jpeg;base64,AAAA'], unread: 0 };
  // Without a pending result, the left side is null and so is the expected value.
  expect(await recoverPhotos({ width: 1280, height: 1024 })).toEqual(pendingResult && picked);
  // The photo keeps its shape within 1280 x 1024: the width needs the smaller factor, 1280 / 4000
  // = 0.32, which makes the height 3000 * 0.32 = 960.
  if (pendingResult) expect(resize).toHaveBeenCalledWith({ width: 1280, height: 960 });
});

test.each([true, false])(
  'saves photos from the camera in the gallery, too (allowed: %s)',
  async (granted) => {
    const savedPhotos: string[] = [];
    const asset = { uri: 'file:///cache/meal.jpg', width: 400, height: 300 };
    const saveAsync = async () => ({ uri: 'file:///cache/small.jpg', base64: 'AAAA' });
    Object.assign(requireModule('ExpoImageManipulator'), {
      manipulate: () => ({ resize: jest.fn(), renderAsync: async () => ({ saveAsync }) }),
    });
    Object.assign(requireModule('ExponentImagePicker'), {
      requestCameraPermissionsAsync: async () => ({ granted: true }),
      launchCameraAsync: async () => ({ canceled: false, assets: [asset] }),
    });
    Object.assign(gallery, {
      // Grants access only if the app asks for writing alone; a request to read the gallery, too,
      // would be refused even in the allowed case.
      requestPermissionsAsync: async (isWriteOnly: boolean) => ({ granted: granted && isWriteOnly }),
      saveToLibraryAsync: async (uri: string) => savedPhotos.push(uri),
    });
    const { pickPhoto } = await import('@/platform/photos');
    const options = { width: 1280, height: 1024, savesToGallery: true };
    const { outcome } = await pickPhoto({ ...options, source: 'camera' });
    // A refusal by the gallery must not lose the photo: the outcome stays 'picked'. If allowed,
    // the gallery gets the camera's own file, not the reduced small.jpg.
    expect([outcome, savedPhotos]).toEqual(['picked', granted ? [asset.uri] : []]);
  },
);
