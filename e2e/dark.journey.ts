// Accessibility of the main screens in dark mode and in German.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { checkAccessibility, openSettings, openSignedIn, startService } from './phone';

const service = startService();

/** Addresses of the screens, with their headings. */
const screenTitles = {
  today: 'Heute',
  plans: 'Digestive health',
  reports: 'Berichte',
  'reports/sleep': 'Dein Schlaf im Überblick',
  'check-in': 'Check-in',
  'check-in/stool': 'Stuhlgang',
  'check-in/mood': 'Stimmung',
  'check-in/symptoms': 'Symptome',
  'check-in/weather': 'Wetter',
  'reports/mood': 'Deine Stimmung im Überblick',
  'reports/stool': 'Dein Stuhlgang im Überblick',
  'reports/symptoms': 'Deine Symptome im Überblick',
  'reports/trends/symptoms': 'Zusammenhänge',
  reminders: 'Erinnerungen verwalten',
  'plans/all': 'Pläne',
  store: 'Plan-Store',
  'new-plan': 'Gib deinem Plan einen Namen',
  goals: 'Meine Ziele',
  settings: 'Einstellungen',
  'settings/account': 'Konto',
};

test('passes the accessibility check on every main screen', async () => {
  const phone = await openSignedIn(service);
  await openSettings(phone);
  await phone.getByRole('switch', { name: 'Dark mode' }).tap();
  await phone.getByRole('button', { name: /^Language/ }).tap();
  await phone.getByRole('radio', { name: 'Deutsch' }).tap();
  await phone.getByRole('heading', { name: 'Einstellungen' }).waitFor();
  await checkAccessibility(phone);
  // Scroll bars follow it.
  assert.equal(await phone.evaluate(() => getComputedStyle(document.documentElement).colorScheme), 'dark');
  const closeExplanation = phone.getByRole('dialog').getByRole('button', { name: 'Fertig' });
  await phone.addLocatorHandler(closeExplanation, () => closeExplanation.tap());
  for (const [address, title] of Object.entries(screenTitles)) {
    await phone.goto(`${service.address}/${address}`);
    await phone.getByRole('heading', { name: title }).first().waitFor();
    await checkAccessibility(phone);
  }
});
