/*
 * Checks the HTML string that `doctorPage` returns, once for an account with a doctor and once
 * without any account, so no server has to run.
 */
import { JournalService } from './journalService';
import { doctorPage } from './sitePages';

test('calls the user’s doctor as the app does: without the “(0)” after the country', async () => {
  const service = new JournalService({
    now: () => new Date(),
    hashPassword: (password) => password,
    checkPassword: (password, hash) => password === hash,
    sendPasswordLink: () => undefined,
  });
  const account = await service.addAccount({ email: 'anna@example.com', name: 'anna', isEmailProven: false });
  account.put('caregivers', 1, {
    id: 1,
    type: 'doctor',
    fullname: 'Dr. Vogel',
    ophone: '+49 (0)761 555-0199',
  });
  // The number keeps its plus sign, while spaces, hyphen and the bracketed zero must be gone.
  expect(doctorPage(account, 'en')).toContain('href="tel:+497615550199"');
});

test('links each emergency number, beside the countries where it reaches an ambulance', () => {
  expect(doctorPage(undefined, 'en')).toContain('<a href="tel:112">112</a> in the EU');
});
