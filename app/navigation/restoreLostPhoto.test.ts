/*
 * Plays through a phone that ends the app during a photo. Each test asks for a photo that never
 * arrives, then restores it. The mocked platform returns only pictures, so the use, page and
 * report must come from what the request left behind. The journal, store and mocks are shared, so
 * the tests build on each other's state and call counts.
 */
import { runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { pickPhoto } from '@/platform/photos';
import { journal } from '@/services/data';
import { takePhotoForScan, pickPhotoFor, pickPhotosFor } from '@/services/photoFor';
import { takeUnsavedPage } from '@/services/unsavedPage';
import GlobalStore from '@/store/GlobalStore';
import { openTarget } from './intents';
import { restoreLostPhoto } from './restoreLostPhoto';

const picture = 'data:image/jpeg;base64,AAAA';
jest.mock('@/platform/photos', () => ({
  pickPhoto: jest.fn(),
  // Never settles, so the requests below are started with `void`; awaiting one would hang the
  // test.
  pickPhotos: () => new Promise(() => undefined),
  // The picture is written out again because jest hoists this factory above the constants and
  // rejects outside variables in it.
  recoverPhotos: async () => ({ outcome: 'picked', pictures: ['data:image/jpeg;base64,AAAA'], unread: 0 }),
}));
jest.mock('./intents', () => ({ openTarget: jest.fn() }));

beforeAll(async () => {
  await journal.load();
  await journal.store({ userDetail: '{"user_id":1,"img":3}', isLogin: 'true' });
  await journal.change('server', (tx) => tx.set(apiEndpoints.GET_USER_SETTINGS, [{}]));
  runInAction(() => (GlobalStore.user_id = 1));
  // The phone ends the app while the camera is open.
  jest.mocked(pickPhoto).mockReturnValue(new Promise(() => undefined));
});

test('adds a photo to the diary page with its unsaved text', async () => {
  const words = { msg: 'By the sea', diaryTitle: '', diaryDate: null, picture_url: '', picture_caption: '' };
  GlobalStore.checkIn.onSelect('diary', [words]);
  void pickPhotoFor('diary', 'camera');
  await journal.store({});
  await restoreLostPhoto();
  const [page] = GlobalStore.checkIn.entriesOf('diary');
  expect(page.msg).toBe('By the sea');
  // The page holds what `storePhoto` returned, which `withPhotos` turns back into the picture.
  expect(await journal.withPhotos(page.picture_url)).toBe(picture);
  expect(openTarget).toHaveBeenCalledTimes(1);
  // The photo is restored only once.
  await restoreLostPhoto();
  expect(openTarget).toHaveBeenCalledTimes(1);
});

test('sets a profile photo', async () => {
  void pickPhotoFor('profile', 'camera');
  await journal.store({});
  await restoreLostPhoto();
  expect(GlobalStore.userAvatar).toBe(picture);
});

test('adds a page to a lab report with its unsaved changes', async () => {
  const pages = { added: ['photo:1'], removed: ['2'] };
  void pickPhotosFor('report', 'camera', { id: 7, changes: { notes: 'Fasting' }, pages });
  await journal.store({});
  await restoreLostPhoto();
  const { route, params } = jest.mocked(openTarget).mock.lastCall![0] as { route: string; params: any };
  expect([route, params.id]).toEqual(['AddReport', 7]);
  const { changes, pages: found } = JSON.parse(params.unsaved);
  // New photos go behind those already added, so the old one keeps index 0 and the recovered one
  // gets index 1.
  expect([changes, found.removed, found.added[0]]).toEqual([{ notes: 'Fasting' }, ['2'], 'photo:1']);
  expect(await journal.withPhotos(found.added[1])).toBe(picture);
});

test('opens the screen that asked for a scan', async () => {
  const params = { plan_id: 5 };
  void pickPhotoFor('scan', 'camera', { name: 'AddSupplement', params });
  await journal.store({});
  await restoreLostPhoto();
  expect(openTarget).toHaveBeenLastCalledWith({ route: 'AddSupplement', params });
  // Asking for another screen's photo gives nothing and leaves the photo in place. The right
  // screen gets it once.
  expect([takePhotoForScan('AddNutrition'), takePhotoForScan('AddSupplement')]).toEqual([undefined, picture]);
  expect(takePhotoForScan('AddSupplement')).toBeUndefined();
});

test('opens the screen for a scan with the unsaved changes, which may wait for the unlock, too', async () => {
  const unsaved = { route: 'AddSupplement', params: { plan_id: 5, unsaved: 'Ramipril' } };
  void pickPhotoFor('scan', 'camera', { name: 'AddSupplement', params: { plan_id: 5 } });
  await journal.store({ unsavedPage: JSON.stringify(unsaved) });
  await takeUnsavedPage();
  await restoreLostPhoto();
  // The unsaved parameters replace those of the request as a whole, so they must contain `plan_id`
  // themselves.
  expect(openTarget).toHaveBeenLastCalledWith(unsaved);
});
