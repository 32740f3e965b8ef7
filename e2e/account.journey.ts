// Accounts: signing out and in, resetting a password, signing up with another provider, deleting an account.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { apiEndpoints } from '@/config/apiEndpoints';
import {
  checkAccessibility,
  darkModeSwitch,
  goOffline,
  expectScreen,
  fetchAccountData,
  openMore,
  openPhone,
  openSettings,
  openSignedIn,
  pressExact as press,
  signIn,
  signInAgain,
  createAccount,
  startService,
  submitSignInForm,
  waitUntil,
} from './phone';

const service = startService();

const password = 'a long secret';

/** Creates an account at the service, without a phone. Returns its e-mail address. */
async function createTestAccount(name: string): Promise<string> {
  const email = `${name}@example.com`;
  await createAccount(service, email, password);
  return email;
}

/** Logs out. Confirms it if the app warns of unsent changes. */
async function logOut(page: Page): Promise<void> {
  await press(page, 'Log out');
  const sheet = page.getByRole('dialog', { name: 'Log out' });
  const welcome = page.getByText('Welcome back');
  await sheet.or(welcome).first().waitFor();
  if (await sheet.isVisible()) await sheet.getByRole('button', { name: 'Log out' }).tap();
  await welcome.waitFor();
}

test('keeps unsent changes for their user while another one uses the phone', async () => {
  const [ada, ben] = [await createTestAccount('ada'), await createTestAccount('ben')];
  const phone = await openPhone(service);
  await signIn(phone, ada, password);
  await openSettings(phone);
  await goOffline(phone);
  await darkModeSwitch(phone, false).tap();
  await logOut(phone);
  await phone.context().setOffline(false);
  const address = phone.getByLabel('Email');
  await address.tap();
  // The address is selected a moment after the tap.
  await phone.waitForFunction(() => String(getSelection()) !== '');
  await phone.keyboard.type('ben');
  assert.equal(await address.inputValue(), 'ben');
  await signInAgain(phone, ben, password);
  await openSettings(phone);
  await darkModeSwitch(phone, false).waitFor();
  await logOut(phone);

  await signInAgain(phone, ada, password);
  await openSettings(phone);
  await darkModeSwitch(phone, true).waitFor();
  await goOffline(phone);
  // The app counts as offline after two seconds.
  await phone.waitForTimeout(3000);
  await press(phone, 'Log out');
  await phone.getByText(/you can only sign in again with a connection/).waitFor();
});

test('stays signed in if the user goes back while the journal loads', async () => {
  const email = await createTestAccount('kim');
  const phone = await openPhone(service);
  const journalRequest = /all_offline_data/;
  let releaseJournal = () => undefined as void;
  const released = new Promise<void>((resolve) => (releaseJournal = resolve));
  await phone.route(journalRequest, (route) => released.then(() => route.continue()));
  await press(phone, 'Sign in');
  await submitSignInForm(phone, email, password);
  await press(phone, 'Not now');
  const loading = phone.getByText('Getting your data ready');
  await loading.waitFor();
  await phone.evaluate(() => history.back());
  await phone.waitForTimeout(500);
  assert.ok(await loading.isVisible());
  releaseJournal();
  await phone.getByRole('tablist').waitFor();
});

test('starts anew if the user clears the browser’s data while the app is open', async () => {
  const phone = await openSignedIn(service);
  // Closes the explanation of the check-in. Wait until that is stored: a write would notice the missing data.
  await openMore(phone);
  await phone.waitForTimeout(2000);
  const devTools = await phone.context().newCDPSession(phone);
  await devTools.send('Storage.clearDataForOrigin', { origin: service.address, storageTypes: 'all' });
  await phone.getByRole('heading', { name: 'Sign up' }).waitFor();
});

test('resets a forgotten password, and asks other phones for the new one', async () => {
  const [email] = [
    await createTestAccount('eve'),
    await createTestAccount('east'),
    await createTestAccount('mum'),
  ];
  const other = await openPhone(service);
  await signIn(other, email, password);
  const send = (path: string, data: object) => other.request.post(`${service.address}/${path}`, { data });
  await send('api/user/add_referral', { ref_code: 'east' });
  await send(apiEndpoints.CREATE_CAREGIVER_ENDPOINT, { username: 'mum', allow_view: 1 });
  await openSettings(other);
  await goOffline(other);
  await darkModeSwitch(other, false).tap();

  const phone = await openPhone(service);
  await press(phone, 'Sign in');
  await submitSignInForm(phone, email, 'something else');
  await phone.getByText(/not the right password/).waitFor();
  await checkAccessibility(phone);
  await press(phone, /Reset it/);
  await press(phone, 'Send me a link');
  await phone.getByText(/sent you an email/).waitFor();
  await checkAccessibility(phone);
  /** Returns the link to reset the password from the e-mail, or undefined before it is sent. */
  const findLink = () => new RegExp(`To ${email}: .*(http\\S+)`).exec(service.output)?.[1];
  await waitUntil('the email was sent', async () => Boolean(findLink()));
  await phone.goto(findLink()!);
  await phone.getByRole('checkbox', { name: /^east/, checked: false }).check();
  await phone.getByRole('checkbox', { name: /^mum/, checked: false }).waitFor();
  await checkAccessibility(phone);
  /** Enters a new password on the service's web page, and double-clicks "Save". */
  const savePassword = async (newPassword: string) => {
    await phone.getByLabel(/New password/).fill(newPassword);
    await phone.getByRole('button', { name: 'Save' }).dblclick({ delay: 20 });
  };
  await savePassword('short');
  await phone.getByText('Use at least 8 characters.').waitFor();
  await savePassword('brand new words');
  await phone.getByText(/sign in with your new password/).waitFor();
  await phone.goto(findLink()!);
  await phone.getByRole('heading', { name: 'This link has expired' }).waitFor();

  await other.context().setOffline(false);
  await other.getByText(/Your password was changed/).waitFor();
  await press(other, 'OK');
  await signInAgain(other, email, 'brand new words');
  await openSettings(other);
  await darkModeSwitch(other, true).waitFor();
  const { caregivers } = (await fetchAccountData(other)).records['/api/caregivers'];
  await other.goto(`${service.address}/users/settings`);
  await other.getByText(/^east can see your journal/).waitFor();
  // After a sign-out, the browser's "Back" shows no names.
  await other.context().clearCookies();
  await other.goto(`${service.address}/pages/pharmacy`);
  await other.goBack();
  await other.getByRole('heading', { name: 'Account' }).waitFor();
  assert.equal(await other.getByText(/east/).count(), 0);
  assert.deepEqual(caregivers, []);
});

test('keeps a care provider’s access revoked if the service crashes right after', async () => {
  await createTestAccount('west');
  const { send, readPage } = await createAccount(service, 'lea@example.com', password);
  await send('api/user/add_referral', { ref_code: 'west' });
  assert.match(await readPage('users/settings'), /west can see your journal/);
  await send('users/settings/end-link', '');
  await service.stop('SIGKILL');
  await service.start();
  assert.match(await readPage('users/settings'), /No care provider sees your journal/);

  // Deeply nested JSON is refused, and doesn't stop the service.
  const nested = JSON.parse(`{"goals":${'['.repeat(1000)}${']'.repeat(1000)}}`);
  assert.equal((await send('api/user/settings', nested)).status, 400);
  assert.equal((await fetch(service.address)).status, 200);
});

test('deletes an account', async () => {
  const email = await createTestAccount('kim');
  const phone = await openPhone(service);
  await signIn(phone, email, password);
  await openMore(phone);
  await checkAccessibility(phone);
  await press(phone, /^kim/);
  await press(phone, 'Delete account');
  await press(phone, 'Continue');
  await phone.getByRole('radio', { name: 'Something else' }).tap();
  await checkAccessibility(phone);
  await press(phone, 'Continue');
  await phone.getByLabel(/type “I agree”/).fill('I agree');
  await press(phone, 'Delete account');
  await phone.getByText('Welcome back').waitFor();
  await phone.getByText('Your account has been deleted').waitFor();
  assert.deepEqual(await phone.context().cookies(), []);
  await submitSignInForm(phone, email, password);
  await phone.getByText(/no account with this email/).waitFor();
});

test('signs up with a Google account, in the language of the phone', async () => {
  const phone = await openPhone(service, { locale: 'de-DE' });
  const window = phone.waitForEvent('popup');
  await press(phone, 'Mit Google fortfahren');
  const provider = await window;
  await provider.getByLabel(/^Email/).fill('robin@example.com');
  await provider.getByRole('button', { name: 'Continue' }).tap();
  await expectScreen(phone, 'Wann bist du geboren?');
  await press(phone, 'Weiter');
  await press(phone, 'Das stimmt');
  await phone.getByRole('radio', { name: 'Divers' }).tap();
  await press(phone, 'Jetzt nicht');
  await expectScreen(phone, /^Warum möchtest du/);
});
