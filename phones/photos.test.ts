import { Platform } from 'react-native';

const { required } = jest.requireActual('./shell');
const gallery = required('ExpoMediaLibrary');

test('a photo for which the phone ended the app is there at the next start', async () => {
  const photo = { uri: 'file:///cache/photo.jpg', width: 4000, height: 3000, mimeType: 'image/jpeg' };
  const resize = jest.fn();
  const saveAsync = async () => ({ uri: 'file:///cache/small.jpg', base64: 'AAAA' });
  Object.assign(required('ExpoImageManipulator'), {
    manipulate: () => ({ resize, renderAsync: async () => ({ saveAsync }) }),
  });
  // Only Android ends apps behind its camera.
  const found = Platform.OS === 'android' ? { canceled: false, assets: [photo] } : null;
  Object.assign(required('ExponentImagePicker'), { getPendingResultAsync: async () => found });
  const { recoverPhotos } = await import('@/platform/photos');
  const picked = { outcome: 'picked', pictures: ['data:image/jpeg;base64,AAAA'], unread: 0 };
  expect(await recoverPhotos({ width: 1280, height: 1024 })).toEqual(found && picked);
  if (found) expect(resize).toHaveBeenCalledWith({ width: 1280, height: 960 });
});

test.each([true, false])(
  'what the camera takes for the journal is kept in the gallery (allowed: %s)',
  async (granted) => {
    const kept: string[] = [];
    const asset = { uri: 'file:///cache/meal.jpg', width: 400, height: 300 };
    const saveAsync = async () => ({ uri: 'file:///cache/small.jpg', base64: 'AAAA' });
    Object.assign(required('ExpoImageManipulator'), {
      manipulate: () => ({ resize: jest.fn(), renderAsync: async () => ({ saveAsync }) }),
    });
    Object.assign(required('ExponentImagePicker'), {
      requestCameraPermissionsAsync: async () => ({ granted: true }),
      launchCameraAsync: async () => ({ canceled: false, assets: [asset] }),
    });
    Object.assign(gallery, {
      requestPermissionsAsync: async (isWriteOnly: boolean) => ({ granted: granted && isWriteOnly }),
      saveToLibraryAsync: async (uri: string) => kept.push(uri),
    });
    const { pickPhoto } = await import('@/platform/photos');
    const wish = { width: 1280, height: 1024, savesToGallery: true };
    const { outcome } = await pickPhoto({ ...wish, source: 'camera' });
    expect([outcome, kept]).toEqual(['picked', granted ? [asset.uri] : []]);
  },
);
