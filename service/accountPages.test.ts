/** @jest-environment node */
import fastify from 'fastify';
import { addAccountPages } from './accountPages';
import { JournalService } from './journalService';

const server = fastify();
afterAll(() => server.close());

test('names everybody who lost access after a new password, and how to invite them again', async () => {
  // Filled by `sendPasswordLink` while the forgot_password request below is handled, so it can
  // only be read after that.
  let token = '';
  const service = new JournalService({
    now: () => new Date(),
    hashPassword: (password) => password,
    checkPassword: (password, hash) => password === hash,
    sendPasswordLink: (_, sent) => (token = sent),
  });
  // Fastify takes no new routes once it listens, so the pages are added before `listen`.
  addAccountPages(server, service);
  const address = await server.listen({ host: '127.0.0.1', port: 0 });
  const [owner, ...family] = await Promise.all(
    ['anna', 'marie', 'tom', 'lea'].map((name) =>
      service.addAccount({ email: `${name}@example.com`, name, isEmailProven: false }),
    ),
  );
  // Tom's name has a `<`, which the page has to escape.
  ['Marie', 'Tom <3', 'Lea'].forEach((fullname, place) =>
    owner.put('caregivers', place, { id: place, user_id: family[place].userId, fullname, accepted: 2 }),
  );
  await service.handle({
    method: 'POST',
    path: 'api/user/forgot_password',
    body: { email: 'anna@example.com' },
  });
  // The handler reads only the names of the extra fields, not their values. This one is Lea's
  // checkbox, so she keeps her access while Marie and Tom lose theirs.
  const body = JSON.stringify({ token, password: 'her own words', [`person ${family[2].userId}`]: 'on' });
  const headers = { 'Content-Type': 'application/json' };
  const page = await (await fetch(`${address}/new-password`, { method: 'POST', headers, body })).text();
  expect(page).toMatch(/closed to Marie and Tom &#60;3 now.*“Care team”/);
  // Lea's box was ticked, so no note may name her.
  expect(page).not.toContain('Lea');
});
