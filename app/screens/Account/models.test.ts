import GlobalStore from '@/store/GlobalStore';
import { requestHelpers } from '@/services/requestHelpers';
import { createAccount } from './accountRequests';
import { Deactivation } from './Deactivation';
import { EmailEntry } from './EmailEntry';
import { NewAccount } from './NewAccount';
import { PictureChoice } from './PictureChoice';
import { signUpSecrets } from './signUpParams';

jest.mock('./accountRequests');
jest.mock('@/platform/storage', () => ({
  storage: jest.requireActual('@/platform/memoryStorage').createMemoryStorage(),
}));
jest.mock('@/services/requestHelpers', () => ({ requestHelpers: { postWithoutUpdatedData: jest.fn() } }));
jest.mock('@/store/GlobalStore', () => ({
  __esModule: true,
  default: {
    user_id: 7,
    userAvatar: 'data:image/png;base64,AA==',
    ...Object.fromEntries(
      [
        ...['signIn', 'endSession', 'performAutoLogin', 'scheduleNudges', 'scheduleShareApp', 'updateAvatar'],
        ...['updateTutorial', 'setUserName', 'addBranchEvent', 'updateFacebookMarketingData'],
      ].map((name) => [name, jest.fn()]),
    ),
  },
}));

const store = jest.mocked(GlobalStore);
beforeEach(() => jest.clearAllMocks());

test('an account that is made already is not made again when only the sign-in failed', async () => {
  jest.mocked(createAccount).mockResolvedValue({ outcome: 'created', conditions: [] });
  store.signIn.mockResolvedValueOnce({ outcome: 'unreachable' });
  store.signIn.mockResolvedValueOnce({ outcome: 'signedIn', user: { user_id: 7 } as any });
  signUpSecrets.password = 'long enough';
  const params = { provider_name: 'Signup', email: 'robin@example.com', pageCount: 2, totalPage: 8 } as const;
  const account = new NewAccount(params);
  expect(await account.create(3)).toBe(false);
  expect(account.problem).toMatch(/ready/);
  expect(await account.create(3)).toBe(true);
  expect(createAccount).toHaveBeenCalledTimes(1);
  expect(signUpSecrets.password).toBe('');
});

test.each([
  ['i agree', undefined, 0, 0],
  [' I agree ', undefined, 1, 0],
  ['I agree', { data: { status: true } }, 1, 1],
])('typing "%s", with the answer %j', async (agree, answer, timesAsked, timesForgotten) => {
  const { postWithoutUpdatedData } = jest.mocked(requestHelpers);
  postWithoutUpdatedData.mockResolvedValue(answer);
  const deactivation = new Deactivation();
  deactivation.begin();
  deactivation.setAgree(agree);
  expect(await deactivation.confirm()).toBe(timesForgotten === 1);
  expect(postWithoutUpdatedData).toHaveBeenCalledTimes(timesAsked);
  expect(store.endSession).toHaveBeenCalledTimes(timesForgotten);
  expect(deactivation.problem === null).toBe(timesForgotten === 1);
});

test('confirming the picture sheet with the own photo still marked keeps the photo', () => {
  const choice = new PictureChoice();
  choice.open();
  choice.confirm();
  expect(store.updateAvatar).not.toHaveBeenCalled();
  choice.open();
  choice.mark(5);
  choice.confirm();
  expect(store.updateAvatar).toHaveBeenCalledWith(5);
});

test('a suggested address is taken only by the person, and asked about once', () => {
  const email = new EmailEntry('robin@gmial.com');
  expect([email.isReady(), email.text, email.suggestion]).toEqual([
    false,
    'robin@gmial.com',
    'robin@gmail.com',
  ]);
  expect([email.isReady(), email.text]).toEqual([true, 'robin@gmial.com']);
  email.acceptSuggestion();
  expect([email.isReady(), email.text]).toEqual([true, 'robin@gmail.com']);
});
