// Coming and going: signing out and in, a forgotten password, an account elsewhere, and leaving for good.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { apiEndpoints } from '@/config/apiEndpoints';
import {
  checkAccess,
  darkMode,
  goOffline,
  isAsked,
  onService,
  openMore,
  openPhone,
  openSettings,
  pressExact as press,
  signIn,
  signInAgain,
  signedUp,
  startService,
  tryPassword,
  until,
} from './phone';

const service = startService();

const password = 'a long secret';

async function addPerson(name: string): Promise<string> {
  const email = `${name}@example.com`;
  await signedUp(service, email, password);
  return email;
}

/** The app asks first when it knows of no connection and something is unsent. */
async function logOut(page: Page): Promise<void> {
  await press(page, 'Log out');
  const sheet = page.getByRole('dialog', { name: 'Log out' });
  const welcome = page.getByText('Welcome back');
  await sheet.or(welcome).first().waitFor();
  if (await sheet.isVisible()) await sheet.getByRole('button', { name: 'Log out' }).tap();
  await welcome.waitFor();
}

test('what was left unsent waits for its writer, whoever uses the phone in between', async () => {
  const [ada, ben] = [await addPerson('ada'), await addPerson('ben')];
  const phone = await openPhone(service);
  await signIn(phone, ada, password);
  await openSettings(phone);
  await goOffline(phone);
  await darkMode(phone, false).tap();
  await logOut(phone);
  await phone.context().setOffline(false);
  await signInAgain(phone, ben, password);
  await openSettings(phone);
  await darkMode(phone, false).waitFor();
  await logOut(phone);

  await signInAgain(phone, ada, password);
  await openSettings(phone);
  await darkMode(phone, true).waitFor();
});

test('whoever goes back while their journal comes stays signed in, and gets to it', async () => {
  const email = await addPerson('kim');
  const phone = await openPhone(service);
  const whole = /all_offline_data/;
  let bring = () => undefined as void;
  const isWanted = new Promise<void>((resolve) => (bring = resolve));
  await phone.route(whole, (route) => isWanted.then(() => route.continue()));
  await press(phone, 'Sign in');
  await tryPassword(phone, email, password);
  await press(phone, 'Not now');
  const loading = phone.getByText('Getting your data ready');
  await loading.waitFor();
  await phone.evaluate(() => history.back());
  await phone.waitForTimeout(500);
  assert.ok(await loading.isVisible());
  bring();
  await phone.getByRole('tablist').waitFor();
});

test('a forgotten password is replaced, and a phone that knows the old one asks for the new', async () => {
  const [email] = [await addPerson('eve'), await addPerson('east'), await addPerson('mum')];
  const other = await openPhone(service);
  await signIn(other, email, password);
  const send = (path: string, data: object) => other.request.post(`${service.address}/${path}`, { data });
  await send('api/user/add_referral', { ref_code: 'east' });
  await send(apiEndpoints.CREATE_CAREGIVER_ENDPOINT, { username: 'mum', allow_view: 1 });
  await openSettings(other);
  await goOffline(other);
  await darkMode(other, false).tap();

  const phone = await openPhone(service);
  await press(phone, 'Sign in');
  await tryPassword(phone, email, 'something else');
  await phone.getByText(/not the right password/).waitFor();
  await checkAccess(phone);
  await press(phone, /Reset it/);
  await press(phone, 'Send me a link');
  await phone.getByText(/sent you an email/).waitFor();
  await checkAccess(phone);
  const link = () => new RegExp(`To ${email}: .*(http\\S+)`).exec(service.said)?.[1];
  await until('the letter is there', async () => Boolean(link()));
  await phone.goto(link()!);
  await phone.getByRole('checkbox', { name: /^east/, checked: false }).check();
  await phone.getByRole('checkbox', { name: /^mum/, checked: false }).waitFor();
  await checkAccess(phone);
  const choose = async (words: string) => {
    await phone.getByLabel(/New password/).fill(words);
    await phone.getByRole('button', { name: 'Save' }).tap();
  };
  await choose('short');
  await phone.getByText('Use at least 8 characters.').waitFor();
  await choose('brand new words');
  await phone.getByText(/sign in with your new password/).waitFor();
  await phone.goto(link()!);
  await phone.getByRole('heading', { name: 'This link has expired' }).waitFor();

  await other.context().setOffline(false);
  await other.getByText(/Your password was changed/).waitFor();
  await press(other, 'OK');
  await signInAgain(other, email, 'brand new words');
  await openSettings(other);
  await darkMode(other, true).waitFor();
  const { caregivers } = (await onService(other)).records['/api/caregivers'];
  await other.goto(`${service.address}/users/settings`);
  await other.getByText(/^east can see your journal/).waitFor();
  // Whoever signs out leaves nobody's names behind the browser's "Back".
  await other.context().clearCookies();
  await other.goto(`${service.address}/pages/pharmacy`);
  await other.goBack();
  await other.getByRole('heading', { name: 'Account' }).waitFor();
  assert.equal(await other.getByText(/east/).count(), 0);
  assert.deepEqual(caregivers, []);
});

test('a care provider whose access was ended stays out, though the service fails the next moment', async () => {
  await addPerson('west');
  const { send, read } = await signedUp(service, 'lea@example.com', password);
  await send('api/user/add_referral', { ref_code: 'west' });
  assert.match(await read('users/settings'), /west can see your journal/);
  await send('users/settings/end-link', '');
  await service.stop('SIGKILL');
  await service.start();
  assert.match(await read('users/settings'), /No care provider sees your journal/);

  // Nor does anybody stop it for others.
  const nested = JSON.parse(`{"goals":${'['.repeat(1000)}${']'.repeat(1000)}}`);
  assert.equal((await send('api/user/settings', nested)).status, 400);
  assert.equal((await fetch(service.address)).status, 200);
});

test('an account that is deleted is gone', async () => {
  const email = await addPerson('kim');
  const phone = await openPhone(service);
  await signIn(phone, email, password);
  await openMore(phone);
  await checkAccess(phone);
  await press(phone, /^kim/);
  await press(phone, 'Delete account');
  await press(phone, 'Continue');
  await phone.getByRole('radio', { name: 'Something else' }).tap();
  await checkAccess(phone);
  await press(phone, 'Continue');
  await phone.getByLabel(/type “I agree”/).fill('I agree');
  await press(phone, 'Delete account');
  await phone.getByText('Welcome back').waitFor();
  await phone.getByText('Your account has been deleted').waitFor();
  assert.deepEqual(await phone.context().cookies(), []);
  await tryPassword(phone, email, password);
  await phone.getByText(/no account with this email/).waitFor();
});

test('somebody signs up with an account elsewhere, in the language of their phone', async () => {
  const phone = await openPhone(service, { locale: 'de-DE' });
  const window = phone.waitForEvent('popup');
  await press(phone, 'Mit Google fortfahren');
  const provider = await window;
  await provider.getByLabel(/^Email/).fill('robin@example.com');
  await provider.getByRole('button', { name: 'Continue' }).tap();
  await isAsked(phone, 'Wann hast du Geburtstag?');
  await press(phone, 'Weiter');
  await press(phone, 'Das stimmt');
  await phone.getByRole('radio', { name: 'Divers' }).tap();
  await press(phone, 'Jetzt nicht');
  await isAsked(phone, /^Warum möchtest du/);
});
