/*
 * Tests the rules behind the account pages: creating an account and signing in to it, deleting it,
 * choosing a picture and checking an address. The requests and the global store are replaced by
 * mocks, so each test decides what the service answers and then looks at the model's result, its
 * `problem` and the calls that reached the store. The journal isn't mocked here, which lets one
 * test look at the stored data itself.
 */
import GlobalStore from '@/store/GlobalStore';
import { journal } from '@/services/data';
import { requestHelpers } from '@/services/requestHelpers';
import translations from '@/i18n/translations';
import { checkAccount, createAccount } from './accountRequests';
import { Deactivation } from './Deactivation';
import { EmailDraft } from './EmailDraft';
import { NewAccount } from './NewAccount';
import { PictureChoice } from './PictureChoice';
import { signUpSecrets } from './signUpSecrets';

// Without a factory, each function of the module becomes a mock that returns undefined until a
// test gives it an answer.
jest.mock('./accountRequests');
jest.mock('@/services/requestHelpers', () => ({ requestHelpers: { postWithoutUpdatedData: jest.fn() } }));
// `__esModule` makes the default import resolve to `default`. The listed names become mocks
// without an answer; a model that calls another method of the store needs its name added here.
jest.mock('@/store/GlobalStore', () => ({
  __esModule: true,
  default: {
    user_id: 7,
    user_email: 'robin@example.com',
    userAvatar: 'data:image/png;base64,AA==',
    ...Object.fromEntries(
      [
        ...['signIn', 'endSession', 'performAutoLogin', 'scheduleNudges', 'scheduleShareApp', 'updateAvatar'],
        ...['resetCheckIn', 'updateTutorial', 'setUserName', 'addBranchEvent', 'updateFacebookMarketingData'],
      ].map((name) => [name, jest.fn()]),
    ),
  },
}));

const store = jest.mocked(GlobalStore);
const signUp = { provider_name: 'Signup', email: 'robin@example.com', pageCount: 2, totalPage: 8 } as const;
// Clears the recorded calls but keeps answers set with `mockResolvedValue`. These carry over to
// later tests, so a test should set the answers it depends on.
beforeEach(() => jest.clearAllMocks());

test('does not create the account again after only the sign-in failed', async () => {
  jest.mocked(createAccount).mockResolvedValue({ outcome: 'created', conditions: [] });
  // The two answers are used up in order: the first `create` fails at the sign-in, the second gets
  // through. One call of `createAccount` over both shows that the model remembers the finished
  // step.
  store.signIn.mockResolvedValueOnce({ outcome: 'unreachable' });
  store.signIn.mockResolvedValueOnce({ outcome: 'signedIn', user: { user_id: 7 } as any });
  signUpSecrets.password = 'long enough';
  const account = new NewAccount(signUp);
  expect(await account.create(3)).toBe(false);
  expect(account.problem).toMatch(/ready/);
  expect(await account.create(3)).toBe(true);
  expect(createAccount).toHaveBeenCalledTimes(1);
  expect(signUpSecrets.password).toBe('');
});

test.each([
  [
    'signs in if the password fits, as after an earlier attempt',
    { outcome: 'signedIn', user: { user_id: 7 } as any },
    true,
    'here',
  ],
  ['offers the login if the password differs', { outcome: 'refused', message: 'Wrong' }, false, 'signIn'],
] as const)(
  'handles an existing account at the end of a sign-up: %s',
  async (_, answer, isSignedIn, retryAt) => {
    jest.mocked(createAccount).mockResolvedValue({ outcome: 'exists' });
    store.signIn.mockResolvedValueOnce(answer);
    signUpSecrets.password = 'long enough';
    const account = new NewAccount(signUp);
    // `isSignedIn` stands here twice, because a problem must be missing exactly when the sign-in
    // worked. `retryAt` tells where the user can go on: on this page, or at the login if the
    // password is another one.
    expect([await account.create(3), account.problem === null, account.retryAt]).toEqual([
      isSignedIn,
      isSignedIn,
      retryAt,
    ]);
  },
);

test('translates known error messages of the service', async () => {
  const problems = [];
  // One message for each case: a known one is translated, an unknown one is shown as it came, and
  // a missing one gives the general text.
  for (const message of ['Please sign in at your provider again.', 'Not today.', undefined]) {
    jest.mocked(createAccount).mockResolvedValueOnce({ outcome: 'refused', message });
    signUpSecrets.password = 'long enough';
    const account = new NewAccount(signUp);
    await account.create(3);
    problems.push(account.problem);
  }
  const { session_expired, there_is_something_wrong } = translations;
  expect(problems).toEqual([session_expired, 'Not today.', there_is_something_wrong]);
});

// The columns are the typed text, the answer, the number of requests and the number of ended
// sessions. Lower case sends nothing, while spaces around the words are accepted. In the second
// row a request goes out, but without an answer the session must stay.
test.each([
  ['i agree', undefined, 0, 0],
  [' I agree ', undefined, 1, 0],
  ['I agree', { data: { status: true } }, 1, 1],
])(
  'deletes the account only after the exact agreement and a confirmed answer: "%s", %j',
  async (agree, answer, timesAsked, timesForgotten) => {
    const { postWithoutUpdatedData } = jest.mocked(requestHelpers);
    postWithoutUpdatedData.mockResolvedValue(answer);
    const deactivation = new Deactivation();
    deactivation.start();
    deactivation.setAgreement(agree);
    expect(await deactivation.confirm(() => undefined)).toBe(timesForgotten === 1);
    expect(postWithoutUpdatedData).toHaveBeenCalledTimes(timesAsked);
    expect(store.endSession).toHaveBeenCalledTimes(timesForgotten);
    expect(deactivation.problem === null).toBe(timesForgotten === 1);
  },
);

// With no answer to the deletion, `checkAccount` decides. "new" means that no account is left, so
// the deletion counts as done; "known" and undefined both keep the session, each with its own
// message.
test.each([
  ['it is deleted', 'new', null],
  ['it still exists', 'known', /Everything is still here/],
  ['it is unknown', undefined, /try again when you are online/],
] as const)(
  'checks whether the account still exists if the service doesn’t answer a deletion: %s',
  async (_, account, problem) => {
    jest.mocked(requestHelpers.postWithoutUpdatedData).mockResolvedValue(undefined);
    jest.mocked(checkAccount).mockResolvedValueOnce(account);
    const deactivation = new Deactivation();
    deactivation.setAgreement('I agree');
    expect(await deactivation.confirm(() => undefined)).toBe(problem === null);
    expect(store.endSession).toHaveBeenCalledTimes(problem === null ? 1 : 0);
    if (problem) expect(deactivation.problem).toMatch(problem);
  },
);

test('removes all local data of a deleted account', async () => {
  jest.mocked(requestHelpers.postWithoutUpdatedData).mockResolvedValue({ data: { status: true } });
  // The values are JSON texts, hence the quotes within the quotes. The keys are read back below,
  // and none may be left.
  const stored = { email: '"robin@example.com"', healthHere: '{"apple sleep":{}}', usePassword: 'true' };
  await journal.store(stored);
  const deactivation = new Deactivation();
  deactivation.setAgreement('I agree');
  await deactivation.confirm(() => undefined);
  expect(await journal.storage.getMany(Object.keys(stored))).toEqual({});
});

// The first round confirms without a selection and must not touch the photo; the second selects 5,
// and just that reaches the store.
test('keeps the user’s photo if the picture sheet is confirmed without another choice', () => {
  const choice = new PictureChoice();
  choice.open();
  choice.confirm();
  expect(store.updateAvatar).not.toHaveBeenCalled();
  choice.open();
  choice.select(5);
  choice.confirm();
  expect(store.updateAvatar).toHaveBeenCalledWith(5);
});

test('continues with a probable typo only after the user has chosen', () => {
  const email = new EmailDraft('robin@gmial.com');
  email.validate();
  // Asking twice shows that pressing the button again doesn't get past the question.
  expect([email.checkForSubmit(), email.checkForSubmit(), email.isAsking]).toEqual([false, false, true]);
  email.keepTyped();
  expect([email.checkForSubmit(), email.text]).toEqual([true, 'robin@gmial.com']);

  // The earlier choice held only for the earlier text: a new address with the same typo raises the
  // question again. This time the suggestion is accepted and replaces the text.
  email.setText('kim@gmial.com');
  expect([email.checkForSubmit(), email.suggestion]).toEqual([false, 'kim@gmail.com']);
  email.acceptSuggestion();
  expect([email.checkForSubmit(), email.text]).toEqual([true, 'kim@gmail.com']);
});
