// The lock, in a browser that cannot ask who is there: it stays shut until the person signs out.
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { checkAccess, goOffline, openSettings, openSignedIn, signInAgain, startService } from './phone';

const service = startService();

/** As the switch in the settings of a phone does. */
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

test('nothing is asked above the lock, and it goes with the person who signs out', async () => {
  const phone = await openSignedIn(service);
  await openSettings(phone);
  await goOffline(phone);
  await phone.getByRole('switch', { name: 'Dark mode' }).tap();
  await switchLockOn(phone);
  await phone.context().setOffline(false);
  await phone.reload();
  await phone.getByText('Ravelton Locked').waitFor();
  await checkAccess(phone);

  // The service takes the login no more, and the app has to ask the person to sign in again.
  await service.misbehave({ fail: 401, count: 1000 });
  const refusal = phone.waitForResponse((answer) => answer.url().includes('login'));
  await goOffline(phone);
  await phone.context().setOffline(false);
  await refusal;
  // Time enough for a question to rise above the lock, where it would take the touch.
  await phone.waitForTimeout(500);
  await phone.getByRole('button', { name: 'Log out' }).locator('visible=true').last().tap();

  await phone.getByText('Welcome back').waitFor();
  await service.misbehave({});
  await signInAgain(phone, 'demo@example.com', 'demo-demo');
});
