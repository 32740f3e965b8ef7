import { sharing } from '@/platform/sharing';
import { journal } from '@/services/data';
import { createStore, type GlobalStore } from './GlobalStore';

let store: GlobalStore;

beforeEach(async () => {
  await journal.load();
  store = createStore();
  store.updateUserId(42);
});

test('counts a link without codes for its provider', () => {
  store.set_referral_link('https://x/referral/DRWEST/42', '', 'r1', 42, 'DRWEST', 'DRWEST');
  expect([store.refcode, store.rcode, store.referral_careplan_id]).toEqual(['DRWEST', 'r1', 42]);
});

test.each([null, 'DRWEST'])(
  'names no provider in the invitation of a user who is linked to %s',
  async (code) => {
    store.referral_code = code;
    store.shareApp = false;
    const share = jest.spyOn(sharing, 'text').mockResolvedValue('cancelled');
    await store.shareAppFunction();
    expect(share.mock.calls.at(-1)![0].message).toContain('share?referral_id=42&source=notif');
    expect(store.shareApp).toBe(false);
    share.mockResolvedValue('shared');
    await store.shareAppFunction();
    expect(store.shareApp).toBe(true);
  },
);
