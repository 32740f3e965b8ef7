import { JournalService } from './journalService';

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
  const post = async (path: string, body: object): Promise<any> =>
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
const atGoogle = { provider_name: 'Google', provider_id: '7', 'user_profile[name]': 'Robin Day' };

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
