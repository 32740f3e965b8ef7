/*
 * Puts requests that need no login, such as signing up, signing in and asking for a new password,
 * to a JournalService that runs in memory, and checks its answers, its accounts and its letters.
 * `startService` gives a test a service of its own and resets the two things that the tests share,
 * the list of letters and the clock. A letter's token goes from that list straight into
 * `passwordLink` and `choosePassword`, without a page in between. Passwords are hashed to readable
 * text, so a check is a plain comparison.
 */
import { JournalService } from './journalService';
import { senderOf } from './passwordTries';
import { signed } from './providerTokens';

const letters: [email: string, token: string][] = [];
const hash = (password: string) => `hash of ${password}`;
let now: Date;
/**
 * Month 4 is May, so zero minutes is 22 May 2024, 09:41 local time. Minutes past the hour roll
 * over: 59 gives 10:40, and 60 gives 10:41.
 */
const afterMinutes = (minutes: number) => (now = new Date(2024, 4, 22, 9, 41 + minutes));

function startService(whileChecking: () => unknown = () => undefined) {
  // Emptied in place, as `sendPasswordLink` below pushes to this same array. Letters of an earlier
  // test would shift places such as `letters[0]`.
  letters.length = 0;
  afterMinutes(0);
  const service = new JournalService({
    now: () => now,
    hashPassword: hash,
    // `stored` is handed over before the wait, so the comparison is with the old hash even if
    // `whileChecking` has changed the account's password meanwhile.
    async checkPassword(password, stored) {
      await whileChecking();
      return hash(password) === stored;
    },
    sendPasswordLink: (...letter) => letters.push(letter),
  });
  const post = async (path: string, body: unknown): Promise<any> =>
    (await service.handle({ method: 'POST', path, body })).body;
  return { service, post };
}

const robin = {
  email: 'robin@example.com',
  password: 'long enough',
  age: '1990-05-23',
  gender: '3',
  user_lang: 'gr',
};
const atGoogle = {
  provider_name: 'Google',
  provider_id: '7',
  provider_token: signed({ aud: 'Google', sub: '7' }),
  'user_profile[name]': 'Robin Day',
};

test('somebody new signs up, once, and signs in', async () => {
  const { post } = startService();
  expect(await post('/api/user/v_e', { email: robin.email })).toEqual({ message: robin.email });
  expect(await post('api/user', robin)).toMatchObject({ status: true });
  expect(await post('api/user/v_e', { email: robin.email })).toEqual({ message: 200 });
  expect(await post('api/user', robin)).toMatchObject({ status: false });
  const answer = await post('api/auth/login', robin);
  // The 34th birthday is on 23 May 2024 and the clock stands at 22 May, so 33 full years are
  // counted.
  expect(answer).toMatchObject({ status: 1, user: { user: 'robin', age: 33, gender: 3, user_lang: 'gr' } });
});

test("a provider's account opens no account that has a password", async () => {
  const { post } = startService();
  await post('api/user', robin);
  expect(await post('api/user', { ...atGoogle, email: robin.email })).toMatchObject({ status: false });
  const profile = { user_profile: { email: robin.email } };
  // The refused sign-up must have tied nothing to robin's account: neither the good token with
  // that address nor the provider's id as a password gets in.
  expect(await post('api/auth/login', { ...atGoogle, ...profile, password: '7' })).toMatchObject({
    status: 0,
  });
  await post('api/user', { ...atGoogle, email: 'day@example.com' });
  expect(await post('api/auth/login', { email: 'day@example.com', password: '7' })).toMatchObject({
    status: 0,
  });
  expect(await post('api/auth/login', atGoogle)).toMatchObject({ status: 1, user: { user: 'Robin Day' } });
});

// The replacement cuts off what follows the last dot, so the content stays right and the signature
// is gone. 'null' parses as JSON, yet gives no object to read from.
test.each([
  ['none', undefined],
  ['one about somebody else', signed({ aud: 'Google', sub: '8' })],
  ['one for another provider', signed({ aud: 'Apple', sub: '7' })],
  ['one that nobody signed', `${signed({ aud: 'Google', sub: '7' }).replace(/[^.]*$/, '')}`],
  ['one that is no token', 'null'],
])('a provider’s account opens with its signed token, not with %s', async (_, provider_token) => {
  const { service, post } = startService();
  const forged = { ...atGoogle, email: 'day@example.com', provider_token };
  expect(await post('api/user', forged)).toMatchObject({ status: false });
  await post('api/user', { ...atGoogle, email: 'day@example.com' });
  expect(await post('api/auth/login', forged)).toMatchObject({ status: 0 });

  // The token runs out: a phone that is signed in renews its login without.
  const login = { method: 'POST', path: 'api/auth/login' };
  const { newSession } = await service.handle({ ...login, body: atGoogle });
  const renewal = { ...login, body: forged, session: newSession! };
  // The same `newSession` has to come back: a renewal keeps the session. It rests on that session,
  // as `forged` was refused without one above.
  expect(await service.handle(renewal)).toMatchObject({ body: { status: 1 }, newSession });
});

test('guessing a password gets slow, for those who are not in', async () => {
  const { service, post } = startService();
  await post('api/user', robin);
  const login = { method: 'POST', path: 'api/auth/login', body: robin };
  const { newSession } = await service.handle(login);
  // From here on, a wait ends when the test moves the time. The guesses that are awaited below
  // must be answered without one, or the test would hang.
  jest.useFakeTimers();
  const guess = (password: string) => service.handle({ ...login, body: { ...robin, password } });
  // A phone with an old password is no guesser.
  for (let time = 0; time < 9; time++) await guess('old one');
  for (const word of ['a', 'b', 'c', 'd']) await guess(word);

  let answer: unknown;
  // Not awaited, as even the right password has to wait now. With 'e' behind it, two guesses are
  // waiting, and 'f' is turned away at once instead of joining them.
  void guess(robin.password).then(({ body }) => (answer = body));
  void guess('e');
  expect(await guess('f')).toMatchObject({ status: 429 });
  // The owner, who is elsewhere, doesn't wait for whoever guesses.
  expect(await service.handle({ ...login, sender: '192.0.2.7' })).toMatchObject({ body: { status: 1 } });
  expect(await service.handle({ ...login, session: newSession! })).toMatchObject({ body: { status: 1 } });
  // The wait lies between 400 and 600 milliseconds: no answer at the first stop, an answer at the
  // second.
  await jest.advanceTimersByTimeAsync(400);
  expect(answer).toBeUndefined();
  await jest.advanceTimersByTimeAsync(200);
  expect(answer).toMatchObject({ status: 1 });
  jest.useRealTimers();
});

test('one guess at each of many accounts gets slow, too', async () => {
  const { service } = startService();
  const people = Array.from({ length: 24 }, (_, place) => `robin${place}@example.com`);
  for (const email of people) await service.addAccount({ email, name: email, password: 'long enough' });
  const signIn = (email: string, password: string, sender: string) =>
    service.handle({ method: 'POST', path: 'api/auth/login', body: { email, password }, sender });
  // One wrong word at each account is too little to slow that account, so what slows the next ones
  // has to be counted by sender.
  for (const email of people.slice(0, 20)) await signIn(email, 'summer2024', '192.0.2.9');
  jest.useFakeTimers();
  const late = people.slice(20).map((email) => signIn(email, 'summer2024', '192.0.2.9'));
  expect(await late.at(-1)).toMatchObject({ status: 429 });
  expect(await signIn(people[0], 'long enough', '192.0.2.7')).toMatchObject({ body: { status: 1 } });
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
});

test('while an account is damaged, no phone hears that it is unknown, and forgets its journal', async () => {
  const needs = { now: () => now, hashPassword: hash, checkPassword: () => false };
  const service = new JournalService({ ...needs, takenNumbers: [100_001] });
  await service.addAccount({ email: 'kim@example.com', password: 'long enough' });
  const statusOf = async (login: object) =>
    (await service.handle({ method: 'POST', path: 'api/auth/login', body: login })).status;
  expect(await statusOf(robin)).toBe(503);
  expect(await statusOf({ ...atGoogle, provider_token: 'run out' })).toBe(503);
  // Kim's account is there and gets an ordinary answer, although `checkPassword` refuses all
  // passwords: 503 is for an account that isn't found, not for a wrong password.
  expect(await statusOf({ ...robin, email: 'kim@example.com' })).toBe(200);
});

test('the old password opens nothing when a new one is chosen while it is being checked', async () => {
  // The arrow runs at the first sign-in, when `service` is assigned and the letter has been sent.
  // It runs again at the second one, where the used link opens nothing and leaves the new password
  // as it is.
  const { service, post } = startService(() => service.choosePassword(letters[0][1], 'something else'));
  await post('api/user', robin);
  await post(...askForLetter());
  expect(await post('api/auth/login', robin)).toMatchObject({ status: 0 });
  expect(await post('api/auth/login', { ...robin, password: 'something else' })).toMatchObject({ status: 1 });
});

test('of two who sign up at once with one address, one gets it', async () => {
  const { service, post } = startService();
  // Both wait for a password hash at the same time. The first to go on adds its account without
  // another pause, and the second then finds the address taken.
  const answers = await Promise.all([post('api/user', robin), post('api/user', robin)]);
  expect(answers.map(({ status }) => status)).toEqual([true, false]);
  expect(service.accounts()).toHaveLength(1);
});

test('a sign-up asks for a password of eight characters and an address to read, and a very long name is cut', async () => {
  const { service, post } = startService();
  expect(await post('api/user', { ...robin, password: '1234567' })).toMatchObject({ status: false });
  const email = `${'robin'.repeat(3000)}@example.com`;
  expect(await post('api/user', { ...robin, email })).toMatchObject({ status: false });
  await post('api/user', { ...robin, 'user_profile[name]': 'Robin '.repeat(3000) });
  expect(service.accountOf(robin.email)!.data.person.name.length).toBeLessThanOrEqual(60);
});

// Names stand in the question who may see a journal, and people go by what they see.
test.each([
  ['Dr. West\n\n  Nobody sees your journal', 'Dr. West Nobody sees your journal'],
  ['\u202eDr.\ufffa West\u0000', 'Dr. West'],
  ['Dr.\u200b We\u00adst', 'Dr.\u200b We\u00adst'],
  ['علی\u200cرضا 👩\u200d⚕️', 'علی\u200cرضا 👩\u200d⚕️'],
  ['\u200b\u2800\u3164', 'robin'],
])(
  'a name says nothing but a name, and nobody gets one that looks like another’s: %j',
  async (typed, own) => {
    const { service, post } = startService();
    const signUp = async (email: string, name: string) => {
      await post('api/user', { ...robin, email, 'user_profile[name]': name });
      return service.accountOf(email)!.data.person.name;
    };
    expect(await signUp(robin.email, typed)).toBe(own);
    const seen = own.replace(/[\u200b\u00ad]/g, '');
    expect(await signUp('kim@example.com', seen)).toBe(`${seen}2`);
    expect(await signUp('day@example.com', `${seen}\u2060`)).toBe(`${seen}\u20603`);
  },
);

// An IPv4 address counts the same in its IPv6 form. Two IPv6 addresses are one sender if their
// first four groups agree: the third row differs after these, the last row within them.
test.each([
  ['192.0.2.7', '::ffff:192.0.2.7', true],
  ['192.0.2.7', '192.0.2.8', false],
  ['2001:db8::1', '2001:db8:0:0:ffff::', true],
  ['2001:db8::1', '2001:db8:0:1::1', false],
])('%s and %s are the same sender: %j', (one, other, isSame) => {
  expect(senderOf(one) === senderOf(other)).toBe(isSame);
});

const odd = [null, [], 'text', 7];
// Some of these would slip through a simple conversion: a list with one address turns into that
// very address as text, and an object with `length` 8 passes a check of the length. `{ toString: 1
// }` throws when it is made into text, and has to end in a 400, too.
test.each<[string, unknown]>([
  ...odd.map((body): [string, unknown] => ['user', body]),
  ['user', { ...robin, email: 7 }],
  ['user', { ...robin, password: ['long enough'] }],
  ['user', { ...robin, age: {} }],
  ['user', { ...atGoogle, provider_token: { toString: 1 } }],
  ['user/v_e', { email: {} }],
  ['user/forgot_password', { email: [robin.email] }],
  ['auth/login', { email: robin.email, password: { length: 8 } }],
  ['auth/login', { ...atGoogle, user_profile: { email: [] } }],
])('what is of a wrong type is refused: %s (%#)', async (path, body) => {
  const { service } = startService();
  expect(await service.handle({ method: 'POST', path: `api/${path}`, body })).toMatchObject({ status: 400 });
});

const askForLetter = (email = robin.email) => ['api/user/forgot_password', { email }] as const;

test('a letter lets its reader choose a new password, once', async () => {
  const { service, post } = startService();
  await post('api/user', robin);
  expect(await post(...askForLetter('kim@example.com'))).toEqual({ success: false });
  expect(await post(...askForLetter())).toEqual({ success: true });
  expect(await post(...askForLetter())).toEqual({ success: true });
  const [[, token], [, other]] = letters;
  // Too short a password is turned down before the link is used up, so the same token still works
  // on the next line.
  expect(await service.choosePassword(token, 'short')).toBeUndefined();
  expect(await service.choosePassword(token, 'something else')).toEqual([]);
  for (const link of [token, other])
    expect(await service.choosePassword(link, 'once more for me')).toBeUndefined();
  expect(await post('api/auth/login', robin)).toMatchObject({ status: 0 });
  expect(await post('api/auth/login', { ...robin, password: 'something else' })).toMatchObject({ status: 1 });
});

test('a few letters an hour are enough, and their links are good for as long', async () => {
  const { service, post } = startService();
  await post('api/user', robin);
  for (let time = 0; time < 9; time++) expect(await post(...askForLetter())).toEqual({ success: true });
  // All nine requests hear of success, but those after the third write no letter. The answer
  // doesn't tell that the limit is reached.
  expect(letters).toHaveLength(3);
  afterMinutes(59);
  expect(service.passwordLink(letters[0][1])).toBeDefined();
  // The hour ends exactly here: a link works at 59 minutes and is gone at 60. From then on another
  // letter may go out, too.
  afterMinutes(60);
  expect(await service.choosePassword(letters[0][1], 'something else')).toBeUndefined();
  await post(...askForLetter());
  expect(letters).toHaveLength(4);
});

test('where a letter proves an address, only those stay who are ticked, and nobody asks a second time', async () => {
  const { service, post } = startService();
  const letter = async () => {
    await post(...askForLetter());
    return letters.at(-1)![1];
  };
  const viewers = (token: string) => service.passwordLink(token)!.viewers.map(({ key }) => key);
  await post('api/user', robin);
  const [owner, kim] = [
    service.accountOf(robin.email)!,
    await service.addAccount({ email: 'kim@example.com' }),
  ];
  const lee = await service.addAccount({ email: 'lee@example.com' });
  const shared = { accepted: 2, allow_view: 1 };
  owner.put('caregivers', 1, { ...shared, id: 1, user_id: kim.userId, fullname: 'Mum' });
  // No account stands behind `user_id` 0, so this row isn't among the viewers, can't be ticked and
  // has to outlive the choice.
  owner.put('caregivers', 2, { id: 2, user_id: 0, fullname: 'Our doctor' });
  owner.put('plans', 3, { id: 3, name: 'Heart', is_public: 1 });
  owner.data.person = { ...owner.data.person, providerId: kim.userId };

  const token = await letter();
  const shown = viewers(token);
  expect(shown).toEqual([`person ${kim.userId}`, `provider ${kim.userId}`, 'plan 3']);
  // While the page is open, somebody else is put in her place.
  owner.put('caregivers', 1, { ...shared, id: 1, user_id: lee.userId, fullname: 'Mum' });
  // Ticked are Kim as a person and the public plan. Lee has taken over Kim's row but has another
  // key, so the tick doesn't cover Lee, who is shut out along with the provider that nobody
  // ticked.
  const closedTo = await service.choosePassword(token, 'something else', [shown[0], shown[2]]);
  expect(closedTo!.map(({ key }) => key)).toEqual([`person ${lee.userId}`, `provider ${kim.userId}`]);
  expect(owner.rows('caregivers').map(({ id }) => id)).toEqual([2]);
  expect([owner.get('plans', 3)!.is_public, owner.data.person.providerId]).toEqual([1, undefined]);
  // The plan is still public, yet the new letter's link lists nothing: the first choice has proven
  // the address, and that ends the question.
  expect(viewers(await letter())).toEqual([]);
});

/** Somebody who signs in at a provider, which may name their address. */
const atApple = (said: object = {}) => ({
  provider_name: 'Apple',
  provider_id: '9',
  provider_token: signed({ aud: 'Apple', sub: '9', ...said }),
});

test('the address is the one that the provider names, whatever the request says', async () => {
  const { service, post } = startService();
  const login = { ...atApple({ email: 'day@example.com' }), user_profile: { email: robin.email } };
  await post('api/user', { ...login, email: robin.email });
  expect(service.accountOf(robin.email)).toBeUndefined();
  expect(await post('api/auth/login', login)).toMatchObject({ user: { email: 'day@example.com' } });
  expect(await post('api/user', robin)).toMatchObject({ status: true });
});

// The last column is the sign-in that a new password would end, undefined where the provider has
// proven the address. 'false' is text, which a plain truth check would take for true. In the
// fourth row capitals make no difference, and in the fifth a different address proves nothing.
test.each([
  ['typed', {}, {}, 'Apple'],
  ['called unverified', { email: robin.email, email_verified: 'false' }, {}, 'Apple'],
  ['named at the sign-up', { email: robin.email }, {}, undefined],
  ['named at a later sign-in', {}, { email: robin.email.toUpperCase() }, undefined],
  ['another one than is named later', {}, { email: 'day@example.com' }, 'Apple'],
])('an address that was %s', async (_, atSignUp, later, endsSignInAt) => {
  const { service, post } = startService();
  await post('api/user', { ...atApple(atSignUp), email: robin.email });
  expect(await post('api/auth/login', atApple(later))).toMatchObject({ status: 1 });
  // Its owner gets in, unless a provider has proven that it is the account's own.
  expect(await post(...askForLetter())).toEqual({ success: endsSignInAt !== undefined });
  if (!endsSignInAt) return;
  const [[, token]] = letters;
  expect(service.passwordLink(token)).toEqual({ endsSignInAt, viewers: [] });
  await service.choosePassword(token, robin.password);
  expect(await post('api/auth/login', robin)).toMatchObject({ status: 1 });
  const profile = { user_profile: { email: robin.email } };
  // Choosing the password took the provider off the account. The address that is sent along must
  // not lead back to it, although it is the account's own.
  expect(await post('api/auth/login', { ...atApple(atSignUp), ...profile })).toMatchObject({ status: 0 });
});

test('the codes of a link that somebody signs up with link them to nobody', async () => {
  const { service, post } = startService();
  // An account with exactly this name exists, so the codes below have somebody they could be taken
  // to mean.
  await service.addAccount({ email: 'west@example.com', name: 'dr.west' });
  await post('api/user', {
    ...robin,
    refcode: 'dr.west',
    rcode: 'dr.west',
    referral_link: '/referral/dr.west/1',
  });
  expect(await post('api/auth/login', robin)).toMatchObject({ user: { referral_code: '' } });
});
