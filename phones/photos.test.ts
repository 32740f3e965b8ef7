import { Platform } from 'react-native';

const { required } = jest.requireActual('./shell');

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
  const { lostPhoto } = await import('@/platform/photos');
  const picked = { outcome: 'picked', picture: 'data:image/jpeg;base64,AAAA' };
  expect(await lostPhoto({ width: 1280, height: 1024 })).toEqual(found && picked);
  if (found) expect(resize).toHaveBeenCalledWith({ width: 1280, height: 960 });
});
