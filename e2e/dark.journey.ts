// The main screens at night and in German, for those who use the keys or a screen reader.
import { test } from 'node:test';
import { checkAccess, openSettings, openSignedIn, startService } from './phone';

const service = startService();

/** By their headings. */
const screens = {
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

test('every main screen can be read in the dark look and in German', async () => {
  const phone = await openSignedIn(service);
  await openSettings(phone);
  await phone.getByRole('switch', { name: 'Dark mode' }).tap();
  await phone.getByRole('button', { name: /^Language/ }).tap();
  await phone.getByRole('radio', { name: 'Deutsch' }).tap();
  await phone.getByRole('heading', { name: 'Einstellungen' }).waitFor();
  await checkAccess(phone);
  const explained = phone.getByRole('dialog').getByRole('button', { name: 'Fertig' });
  await phone.addLocatorHandler(explained, () => explained.tap());
  for (const [address, title] of Object.entries(screens)) {
    await phone.goto(`${service.address}/${address}`);
    await phone.getByRole('heading', { name: title }).first().waitFor();
    await checkAccess(phone);
  }
});
