// The app lock, in a browser that can't verify the user: only signing out opens it.
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  checkAccessibility,
  goOffline,
  openSettings,
  openSignedIn,
  signInAgain,
  startService,
} from './phone';

const service = startService();

/** Turns the lock on as the switch in the settings of a phone does. */
const switchLockOn = (page: Page): Promise<void> =>
  page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        indexedDB.open('journal').onsuccess = ({ target }) => {
          const database = (target as IDBOpenDBRequest).result;
          const change = database.transaction('rows', 'readwrite');
          change.objectStore('rows').put('true', 'usePassword');
          change.oncomplete = () => {
            database.close();
            resolve();
          };
        };
      }),
  );

test('shows no question above the lock, and removes the lock with the sign-out', async () => {
  const phone = await openSignedIn(service);
  await openSettings(phone);
  await goOffline(phone);
  await phone.getByRole('switch', { name: 'Dark mode' }).tap();
  await switchLockOn(phone);
  await phone.context().setOffline(false);
  await phone.reload();
  await phone.getByText('Ravelton Locked').waitFor();
  await checkAccessibility(phone);

  // The session has expired, so the app wants the user to sign in again.
  await service.setFault({ fail: 401, count: 1000 });
  const refusal = phone.waitForResponse((answer) => answer.url().includes('login'));
  await goOffline(phone);
  await phone.context().setOffline(false);
  await refusal;
  // Leave time for that question to open: above the lock, it would catch the tap.
  await phone.waitForTimeout(500);
  await phone.getByRole('button', { name: 'Log out' }).locator('visible=true').last().tap();

  await phone.getByText('Welcome back').waitFor();
  await service.setFault({});
  await signInAgain(phone, 'demo@example.com', 'demo-demo');
});
