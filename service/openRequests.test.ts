import { JournalService } from './journalService';
import { signed } from './providerTokens';

const letters: [email: string, token: string][] = [];
const hash = (password: string) => `hash of ${password}`;

function startService() {
  letters.length = 0;
  const service = new JournalService({
    now: () => new Date(2024, 4, 22, 9, 41),
    hashPassword: hash,
    checkPassword: (password, stored) => hash(password) === stored,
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
  expect(answer).toMatchObject({ status: 1, user: { user: 'robin', age: 33, gender: 3, user_lang: 'gr' } });
});

test("a provider's account opens no account that has a password", async () => {
  const { post } = startService();
  await post('api/user', robin);
  expect(await post('api/user', { ...atGoogle, email: robin.email })).toMatchObject({ status: false });
  const profile = { user_profile: { email: robin.email } };
  expect(await post('api/auth/login', { ...atGoogle, ...profile, password: '7' })).toMatchObject({
    status: 0,
  });
  await post('api/user', { ...atGoogle, email: 'day@example.com' });
  expect(await post('api/auth/login', { email: 'day@example.com', password: '7' })).toMatchObject({
    status: 0,
  });
  expect(await post('api/auth/login', atGoogle)).toMatchObject({ status: 1, user: { user: 'Robin Day' } });
});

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
  expect(await service.handle(renewal)).toMatchObject({ body: { status: 1 }, newSession });
});

test('guessing a password gets slow, for those who are not in', async () => {
  const { service, post } = startService();
  await post('api/user', robin);
  const login = { method: 'POST', path: 'api/auth/login', body: robin };
  const { newSession } = await service.handle(login);
  jest.useFakeTimers();
  const guess = (password: string) => service.handle({ ...login, body: { ...robin, password } });
  // A phone with an old password is no guesser.
  for (let time = 0; time < 9; time++) await guess('old one');
  for (const word of ['a', 'b', 'c', 'd']) await guess(word);

  let answer: unknown;
  void guess(robin.password).then(({ body }) => (answer = body));
  void guess('e');
  expect(await guess('f')).toMatchObject({ status: 429 });
  expect(await service.handle({ ...login, session: newSession! })).toMatchObject({ body: { status: 1 } });
  await jest.advanceTimersByTimeAsync(400);
  expect(answer).toBeUndefined();
  await jest.advanceTimersByTimeAsync(200);
  expect(answer).toMatchObject({ status: 1 });
  jest.useRealTimers();
});

test.each([[null], [[]], ['text'], [7]])('a body that is no record is refused: %j', async (body) => {
  const { service } = startService();
  expect(await service.handle({ method: 'POST', path: 'api/user', body })).toMatchObject({ status: 400 });
});

test('a letter lets its reader choose a new password, once', async () => {
  const { service, post } = startService();
  await post('api/user', robin);
  expect(await post('api/user/forgot_password', { email: 'kim@example.com' })).toEqual({ success: false });
  expect(await post('api/user/forgot_password', { email: robin.email })).toEqual({ success: true });
  const [[, token]] = letters;
  expect(await service.choosePassword(token, 'short')).toBe(false);
  expect(await service.choosePassword(token, 'something else')).toBe(true);
  expect(await service.choosePassword(token, 'once more for me')).toBe(false);
  expect(await post('api/auth/login', robin)).toMatchObject({ status: 0 });
  expect(await post('api/auth/login', { ...robin, password: 'something else' })).toMatchObject({ status: 1 });
});
