/*
 * Drives a JournalService through `handle` as an app would, and checks signing up, signing in,
 * slowing down guesses and replacing passwords by emailed links. `startService` gives a test its
 * own service, with a clock that the test sets, a readable hash and a list instead of an email
 * sender. The clock and the list are shared by the whole module and reset by `startService`, so
 * these tests can't run concurrently. `post` returns only the body of an answer; tests that need
 * the HTTP status or the new session call `service.handle` themselves.
 */
import { JournalService } from './journalService';
import { toNetwork } from './passwordThrottle';
import { createToken } from './providerTokens';

const emails: [email: string, token: string][] = [];
/**
 * Gives the same text for the same password, so `checkPassword` can hash the typed password again
 * and compare it with the stored text.
 */
const hash = (password: string) => `hash of ${password}`;
let now: Date;
/**
 * Sets the clock to so many minutes after 9:41 on 22 May 2024 (month 4 is May), and doesn't add to
 * an earlier call. `setMinutes(60)` gives minute 101, which Date carries over to 10:41.
 */
const setMinutes = (minutes: number) => (now = new Date(2024, 4, 22, 9, 41 + minutes));

/**
 * `whileChecking` runs in the middle of each password check, so a test can change the account
 * while a sign-in is waiting.
 */
function startService(whileChecking: () => unknown = () => undefined) {
  // Empties the list in place, because the service's callback and the tests hold the same array.
  emails.length = 0;
  setMinutes(0);
  const service = new JournalService({
    // Reads the variable at each call, so a later `setMinutes` also moves the time of a service
    // that is already running.
    now: () => now,
    hashPassword: hash,
    async checkPassword(password, stored) {
      // `stored` was passed in before this wait. The comparison below therefore uses the old hash,
      // even if the password changes meanwhile.
      await whileChecking();
      return hash(password) === stored;
    },
    sendPasswordLink: (...letter) => emails.push(letter),
  });
  const post = async (path: string, body: unknown): Promise<any> =>
    (await service.handle({ method: 'POST', path, body })).body;
  return { service, post };
}

/**
 * `age` is a date of birth, and the fields are text as in a form. On the test clock's day, 22 May
 * 2024, robin is one day short of 34, so the service must answer 33.
 */
const robin = {
  email: 'robin@example.com',
  password: 'long enough',
  age: '1990-05-23',
  gender: '3',
  user_lang: 'gr',
};
/**
 * The token's `aud` and `sub` repeat the provider's name and id, which is what makes it fit this
 * login. There is no email address here; tests add one where they need it.
 */
const atGoogle = {
  provider_name: 'Google',
  provider_id: '7',
  provider_token: createToken({ aud: 'Google', sub: '7' }),
  'user_profile[name]': 'Robin Day',
};

test('signs up a new user once, and signs them in', async () => {
  const { post } = startService();
  // This path starts with a slash and the later ones don't; both forms must reach the same
  // handler. An unknown address is sent back as it is, a known one gives 200.
  expect(await post('/api/user/v_e', { email: robin.email })).toEqual({ message: robin.email });
  expect(await post('api/user', robin)).toMatchObject({ status: true });
  expect(await post('api/user/v_e', { email: robin.email })).toEqual({ message: 200 });
  expect(await post('api/user', robin)).toMatchObject({ status: false });
  const answer = await post('api/auth/login', robin);
  // No name was sent, so the account is called after the part of the address before the @.
  expect(answer).toMatchObject({ status: 1, user: { user: 'robin', age: 33, gender: 3, user_lang: 'gr' } });
});

test('opens no account with a password through a sign-in provider', async () => {
  const { post } = startService();
  await post('api/user', robin);
  // A valid provider token is no way into an address that already has an account.
  expect(await post('api/user', { ...atGoogle, email: robin.email })).toMatchObject({ status: false });
  const profile = { user_profile: { email: robin.email } };
  // The profile names robin's address, but no account belongs to this provider id yet. The address
  // alone must not open robin's account.
  expect(await post('api/auth/login', { ...atGoogle, ...profile, password: '7' })).toMatchObject({
    status: 0,
  });
  await post('api/user', { ...atGoogle, email: 'day@example.com' });
  // This account was created without a password. Its provider id, 7, must not work as one.
  expect(await post('api/auth/login', { email: 'day@example.com', password: '7' })).toMatchObject({
    status: 0,
  });
  expect(await post('api/auth/login', atGoogle)).toMatchObject({ status: 1, user: { user: 'Robin Day' } });
});

// Each row has a token that doesn't prove user 7 at Google. The unsigned one keeps its claims and
// loses only what follows the last dot, so it fails only if the signature is really checked.
test.each([
  ['none', undefined],
  ['one for another user', createToken({ aud: 'Google', sub: '8' })],
  ['one for another provider', createToken({ aud: 'Apple', sub: '7' })],
  ['an unsigned one', `${createToken({ aud: 'Google', sub: '7' }).replace(/[^.]*$/, '')}`],
  ['a text that is no token', 'null'],
])("opens a provider's account only with its signed token, not with %s", async (_, provider_token) => {
  const { service, post } = startService();
  const forged = { ...atGoogle, email: 'day@example.com', provider_token };
  expect(await post('api/user', forged)).toMatchObject({ status: false });
  // Creates the account with the valid token, so that the next sign-in is refused because of its
  // token and not because the account is missing.
  await post('api/user', { ...atGoogle, email: 'day@example.com' });
  expect(await post('api/auth/login', forged)).toMatchObject({ status: 0 });

  // The token expires. A signed-in phone renews its session without one.
  const login = { method: 'POST', path: 'api/auth/login' };
  const { newSession } = await service.handle({ ...login, body: atGoogle });
  const renewal = { ...login, body: forged, session: newSession! };
  // `newSession` must be the value from the first sign-in: a renewal keeps the session and doesn't
  // start another one.
  expect(await service.handle(renewal)).toMatchObject({ body: { status: 1 }, newSession });
});

test('slows down guessing a password, but not phones that are signed in', async () => {
  const { service, post } = startService();
  await post('api/user', robin);
  const login = { method: 'POST', path: 'api/auth/login', body: robin };
  const { newSession } = await service.handle(login);
  // From here on, time passes only when the test advances it. The guesses awaited below must
  // therefore be answered without a delay, or the test would hang.
  jest.useFakeTimers();
  const guess = (password: string) => service.handle({ ...login, body: { ...robin, password } });
  // Retrying one old password doesn't count as guessing.
  for (let time = 0; time < 9; time++) await guess('old one');
  // With 'old one', these make five different wrong passwords. Nine tries of the same one must
  // count only once, or the delay would start earlier.
  for (const word of ['a', 'b', 'c', 'd']) await guess(word);

  let answer: unknown;
  // Not awaited, as this answer is held back until the timers advance. Even the right password has
  // to wait after so many guesses; 'e' waits too, and 'f' is turned away at once with 429.
  void guess(robin.password).then(({ body }) => (answer = body));
  void guess('e');
  expect(await guess('f')).toMatchObject({ status: 429 });
  // The owner is in another network, and isn't slowed down.
  expect(await service.handle({ ...login, sender: '192.0.2.7' })).toMatchObject({ body: { status: 1 } });
  // Comes from the same network as the guesses, but carries a session, so it is answered without
  // waiting.
  expect(await service.handle({ ...login, session: newSession! })).toMatchObject({ body: { status: 1 } });
  // Nothing has arrived after 400 ms, and the answer is there after 600 ms in all, so the delay
  // lies between the two.
  await jest.advanceTimersByTimeAsync(400);
  expect(answer).toBeUndefined();
  await jest.advanceTimersByTimeAsync(200);
  expect(answer).toMatchObject({ status: 1 });
  jest.useRealTimers();
});

test('slows down trying one password at many accounts', async () => {
  const { service } = startService();
  const people = Array.from({ length: 24 }, (_, place) => `robin${place}@example.com`);
  // Adds the accounts directly, without sign-up requests, so that only the sign-ins below can
  // count for the sender's network.
  for (const email of people) await service.addAccount({ email, name: email, password: 'long enough' });
  const signIn = (email: string, password: string, sender: string) =>
    service.handle({ method: 'POST', path: 'api/auth/login', body: { email, password }, sender });
  // Each account gets a single wrong password, so a limit per account would never notice. Only a
  // count per network can.
  for (const email of people.slice(0, 20)) await signIn(email, 'summer2024', '192.0.2.9');
  jest.useFakeTimers();
  // Starts the last four sign-ins together without awaiting them. The fourth is refused at once,
  // since too many are already waiting.
  const late = people.slice(20).map((email) => signIn(email, 'summer2024', '192.0.2.9'));
  expect(await late.at(-1)).toMatchObject({ status: 429 });
  expect(await signIn(people[0], 'long enough', '192.0.2.7')).toMatchObject({ body: { status: 1 } });
  // Lets the sign-ins that still wait finish before the real timers return.
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
});

test('refuses sign-ins to unknown accounts while a stored account is damaged', async () => {
  const needs = { now: () => now, hashPassword: hash, checkPassword: () => false };
  // The id 100001 is taken, but no account with it is given to the service. That is how a damaged
  // account looks from here.
  const service = new JournalService({ ...needs, takenUserIds: [100_001] });
  await service.addAccount({ email: 'kim@example.com', password: 'long enough' });
  const statusOf = async (login: object) =>
    (await service.handle({ method: 'POST', path: 'api/auth/login', body: login })).status;
  // Somebody unknown may be the owner of the damaged account, so the service answers 503 instead
  // of claiming that the login is wrong. Kim's account is found, and a wrong password there gets
  // the usual answer with HTTP status 200.
  expect(await statusOf(robin)).toBe(503);
  expect(await statusOf({ ...atGoogle, provider_token: 'run out' })).toBe(503);
  expect(await statusOf({ ...robin, email: 'kim@example.com' })).toBe(200);
});

test('refuses the old password if it is changed during the check', async () => {
  // The callback runs only during a sign-in, when `service` is set and the link has been sent. In
  // the second sign-in it runs again, but the link is used up by then and changes nothing.
  const { service, post } = startService(() => service.choosePassword(emails[0][1], 'something else'));
  await post('api/user', robin);
  await post(...passwordRequest());
  expect(await post('api/auth/login', robin)).toMatchObject({ status: 0 });
  expect(await post('api/auth/login', { ...robin, password: 'something else' })).toMatchObject({ status: 1 });
});

test('creates one account if two people sign up with one address at the same time', async () => {
  const { service, post } = startService();
  // Both requests pass the wait for the password hash before either account exists. The address
  // must be looked up after that wait, or both would succeed.
  const answers = await Promise.all([post('api/user', robin), post('api/user', robin)]);
  expect(answers.map(({ status }) => status)).toEqual([true, false]);
  expect(service.allAccounts()).toHaveLength(1);
});

test('refuses short passwords and very long addresses, and cuts very long names', async () => {
  const { service, post } = startService();
  expect(await post('api/user', { ...robin, password: '1234567' })).toMatchObject({ status: false });
  // Has 15,012 characters. An address can't be shortened without becoming another one, so it is
  // refused, while the name of 18,000 characters below is cut to 60 at most.
  const email = `${'robin'.repeat(3000)}@example.com`;
  expect(await post('api/user', { ...robin, email })).toMatchObject({ status: false });
  await post('api/user', { ...robin, 'user_profile[name]': 'Robin '.repeat(3000) });
  expect(service.findAccount(robin.email)!.data.person.name.length).toBeLessThanOrEqual(60);
});

// Names are shown when users decide who may see their journal, so they must be what they look like.
test.each([
  ['Dr. West\n\n  Nobody sees your journal', 'Dr. West Nobody sees your journal'],
  ['\u202eDr.\ufffa West\u0000', 'Dr. West'],
  ['Dr.\u200b We\u00adst', 'Dr.\u200b We\u00adst'],
  ['علی\u200cرضا 👩\u200d⚕️', 'علی\u200cرضا 👩\u200d⚕️'],
  ['\u200b\u2800\u3164', 'robin'],
])('cleans names, and gives nobody a name that looks like another one: %j', async (typed, expectedName) => {
  const { service, post } = startService();
  const signUp = async (email: string, name: string) => {
    await post('api/user', { ...robin, email, 'user_profile[name]': name });
    return service.findAccount(email)!.data.person.name;
  };
  expect(await signUp(robin.email, typed)).toBe(expectedName);
  const visibleName = expectedName.replace(/[\u200b\u00ad]/g, '');
  // The second account with the same visible name gets a 2, as in 'Dr. West2'. The third hides a
  // word joiner in its name, which stays there but doesn't make the name different, so it gets a
  // 3.
  expect(await signUp('kim@example.com', visibleName)).toBe(`${visibleName}2`);
  expect(await signUp('day@example.com', `${visibleName}\u2060`)).toBe(`${visibleName}\u20603`);
});

// An IPv4 address is compared as a whole, also when it is written as IPv6. Of an IPv6 address only
// the first four groups count: a difference in the fifth is the same network, one in the fourth is
// another.
test.each([
  ['192.0.2.7', '::ffff:192.0.2.7', true],
  ['192.0.2.7', '192.0.2.8', false],
  ['2001:db8::1', '2001:db8:0:0:ffff::', true],
  ['2001:db8::1', '2001:db8:0:1::1', false],
])('treats %s and %s as one network: %j', (text, other, isSame) => {
  expect(toNetwork(text) === toNetwork(other)).toBe(isSame);
});

/**
 * Valid JSON, but no object with fields. Each value is sent as a whole body.
 */
const invalidValues = [null, [], 'text', 7];
// Some rows imitate the right type: `{ length: 8 }` would pass a mere length check, and `{
// toString: 1 }` throws when it is turned into text. The answer must be 400, not an exception.
test.each<[string, unknown]>([
  ...invalidValues.map((body): [string, unknown] => ['user', body]),
  ['user', { ...robin, email: 7 }],
  ['user', { ...robin, password: ['long enough'] }],
  ['user', { ...robin, age: {} }],
  ['user', { ...atGoogle, provider_token: { toString: 1 } }],
  ['user/v_e', { email: {} }],
  ['user/forgot_password', { email: [robin.email] }],
  ['auth/login', { email: robin.email, password: { length: 8 } }],
  ['auth/login', { ...atGoogle, user_profile: { email: [] } }],
])('refuses values of a wrong type: %s (%#)', async (path, body) => {
  const { service } = startService();
  expect(await service.handle({ method: 'POST', path: `api/${path}`, body })).toMatchObject({ status: 400 });
});

/**
 * `as const` makes the result a tuple, which TypeScript needs to spread it into the two parameters
 * of `post`.
 */
const passwordRequest = (email = robin.email) => ['api/user/forgot_password', { email }] as const;

test('sends a link that sets a new password once', async () => {
  const { service, post } = startService();
  await post('api/user', robin);
  expect(await post(...passwordRequest('kim@example.com'))).toEqual({ success: false });
  expect(await post(...passwordRequest())).toEqual({ success: true });
  expect(await post(...passwordRequest())).toEqual({ success: true });
  const [[, token], [, other]] = emails;
  // A password that is too short doesn't use up the link; the next call still works with it.
  expect(await service.choosePassword(token, 'short')).toBeUndefined();
  expect(await service.choosePassword(token, 'something else')).toEqual([]);
  // Using one link ends the other one too. The password is long enough here, so only the links can
  // be the reason for the refusal.
  for (const link of [token, other])
    expect(await service.choosePassword(link, 'once more for me')).toBeUndefined();
  expect(await post('api/auth/login', robin)).toMatchObject({ status: 0 });
  expect(await post('api/auth/login', { ...robin, password: 'something else' })).toMatchObject({ status: 1 });
});

test('sends at most three links an hour, which work for an hour', async () => {
  const { service, post } = startService();
  await post('api/user', robin);
  // The answer stays the same after the third email, although no more are sent.
  for (let time = 0; time < 9; time++) expect(await post(...passwordRequest())).toEqual({ success: true });
  expect(emails).toHaveLength(3);
  setMinutes(59);
  expect(service.readPasswordLink(emails[0][1])).toBeDefined();
  // The link still works at minute 59 and has ended at exactly 60. By then the first three no
  // longer count either, so a fourth is sent.
  setMinutes(60);
  expect(await service.choosePassword(emails[0][1], 'something else')).toBeUndefined();
  await post(...passwordRequest());
  expect(emails).toHaveLength(4);
});

test('keeps access only for selected people when a link proves the address for the first time', async () => {
  const { service, post } = startService();
  const letter = async () => {
    await post(...passwordRequest());
    return emails.at(-1)![1];
  };
  const viewers = (token: string) => service.readPasswordLink(token)!.viewers.map(({ key }) => key);
  await post('api/user', robin);
  const [owner, kim] = [
    service.findAccount(robin.email)!,
    await service.addAccount({ email: 'kim@example.com' }),
  ];
  const lee = await service.addAccount({ email: 'lee@example.com' });
  const shared = { accepted: 2, allow_view: 1 };
  owner.put('caregivers', 1, { ...shared, id: 1, user_id: kim.userId, fullname: 'Mum' });
  // This invitation belongs to no user yet, so it isn't listed as a viewer and must survive the
  // new password.
  owner.put('caregivers', 2, { id: 2, user_id: 0, fullname: 'Our doctor' });
  owner.put('plans', 3, { id: 3, name: 'Heart', is_public: 1 });
  owner.data.person = { ...owner.data.person, providerId: kim.userId };

  const token = await letter();
  const shown = viewers(token);
  expect(shown).toEqual([`person ${kim.userId}`, `provider ${kim.userId}`, 'plan 3']);
  // While the page is open, the invitation is given to another person.
  owner.put('caregivers', 1, { ...shared, id: 1, user_id: lee.userId, fullname: 'Mum' });
  // Keeps Kim and the plan, but not the provider. Keys name the person, not the row: row 1 now
  // belongs to Lee, whom the owner never saw on the page, so it is removed although Kim was kept.
  const closedTo = await service.choosePassword(token, 'something else', [shown[0], shown[2]]);
  expect(closedTo!.map(({ key }) => key)).toEqual([`person ${lee.userId}`, `provider ${kim.userId}`]);
  expect(owner.rows('caregivers').map(({ id }) => id)).toEqual([2]);
  expect([owner.get('plans', 3)!.is_public, owner.data.person.providerId]).toEqual([1, undefined]);
  // The address is proven now, so another link lists nobody, even though the plan is still public.
  expect(viewers(await letter())).toEqual([]);
});

/** Returns the login of somebody at a sign-in provider, with the claims of its token. */
const atApple = (tokenFields: object = {}) => ({
  provider_name: 'Apple',
  provider_id: '9',
  provider_token: createToken({ aud: 'Apple', sub: '9', ...tokenFields }),
});

test("uses the email address in the provider's token, not the one in the request", async () => {
  const { service, post } = startService();
  // The token proves one address while the request claims robin's. The account must get the proven
  // one, which leaves robin's address free for its owner.
  const login = { ...atApple({ email: 'day@example.com' }), user_profile: { email: robin.email } };
  await post('api/user', { ...login, email: robin.email });
  expect(service.findAccount(robin.email)).toBeUndefined();
  expect(await post('api/auth/login', login)).toMatchObject({ user: { email: 'day@example.com' } });
  expect(await post('api/user', robin)).toMatchObject({ status: true });
});

// The columns are the token's claims at the sign-up, those at a later sign-in, and the provider
// that a new password replaces. It is undefined where the provider has proven the address.
// `email_verified` may come as the text 'false', which must not count as true.
test.each([
  ['typed by the user', {}, {}, 'Apple'],
  ['unverified at the provider', { email: robin.email, email_verified: 'false' }, {}, 'Apple'],
  ['confirmed by the provider at the sign-up', { email: robin.email }, {}, undefined],
  ['confirmed by the provider at a later sign-in', {}, { email: robin.email.toUpperCase() }, undefined],
  ['another one than the provider confirms later', {}, { email: 'day@example.com' }, 'Apple'],
])(
  'lets the owner of an address take over an account if the address was %s',
  async (_, atSignUp, later, replacedProvider) => {
    const { service, post } = startService();
    await post('api/user', { ...atApple(atSignUp), email: robin.email });
    expect(await post('api/auth/login', atApple(later))).toMatchObject({ status: 1 });
    // The owner gets a link, unless the provider has proven that the account is theirs.
    expect(await post(...passwordRequest())).toEqual({ success: replacedProvider !== undefined });
    // No email was sent in this case, so there is no token to go on with.
    if (!replacedProvider) return;
    const [[, token]] = emails;
    expect(service.readPasswordLink(token)).toEqual({ replacedProvider, viewers: [] });
    await service.choosePassword(token, robin.password);
    expect(await post('api/auth/login', robin)).toMatchObject({ status: 1 });
    const profile = { user_profile: { email: robin.email } };
    // The same token that created the account no longer opens it once the owner has set a
    // password.
    expect(await post('api/auth/login', { ...atApple(atSignUp), ...profile })).toMatchObject({ status: 0 });
  },
);

test('links no care provider by the referral codes of a sign-up', async () => {
  const { service, post } = startService();
  // The codes below name this existing account, so they are ignored on purpose and not because
  // nobody matches them.
  await service.addAccount({ email: 'west@example.com', name: 'dr.west' });
  await post('api/user', {
    ...robin,
    refcode: 'dr.west',
    rcode: 'dr.west',
    referral_link: '/referral/dr.west/1',
  });
  expect(await post('api/auth/login', robin)).toMatchObject({ user: { referral_code: '' } });
});
