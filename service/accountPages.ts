import type { FastifyInstance, FastifyReply } from 'fastify';
import type { Account } from './account';
import { providerOf } from './careProviders';
import { formWith } from './fields';
import { escaped, field, hidden, page } from './htmlPages';
import type { JournalService } from './journalService';
import { sessionIn } from './sessionCookies';

const send = (reply: FastifyReply, text: string) => reply.type('text/html').send(text);

// ---------------------------------------------------------------- a new password

/** The page that an e-mail about a forgotten password leads to. */
function addPasswordPage(server: FastifyInstance, service: JournalService): void {
  const form = (token: string, problem = '') => {
    const link = service.passwordLink(token);
    if (!link) return spentLinkPage;
    const provider = escaped(link.endsSignInAt);
    const change =
      provider &&
      `So far, this account opens with ${provider}. A new password ends that: nobody gets in with ${provider} any more.
       To leave it as it is, close this page.`;
    return page(
      'Choose a new password',
      `<form method="post"><p>${change}</p><p role="alert">${problem}</p>${hidden({ token })}
       ${field('New password, at least 8 characters', 'password', 'password')}<button>Save</button></form>`,
    );
  };
  server.get<{ Querystring: { token?: string } }>('/new-password', ({ query }, reply) =>
    send(reply, form(String(query.token))),
  );
  server.post<{ Body: { token: string; password: string } }>(
    '/new-password',
    formWith('token', 'password'),
    async ({ body: { token, password } }, reply) => {
      const isChosen = await service.choosePassword(token, password);
      return send(reply, isChosen ? savedPage : form(token, 'Use at least 8 characters.'));
    },
  );
}

const savedPage = page('Saved', '<p>You can sign in with your new password now.</p>');

const spentLinkPage = page(
  'This link has run out',
  `<p>A link works for an hour, until a new password is chosen.</p>
   <a class="button" href="/users/settings">Ask for a new one</a>`,
);

// ---------------------------------------------------------------- the account

/** Whoever let a care provider see their journal ends it here. */
function linkOf(account: Account): string {
  const provider = escaped(providerOf(account)?.data.person.name);
  return provider
    ? `<p>${provider} can see your journal, as you allowed when you took their care plan. You keep the plan either way.</p>
       <form method="post" action="/users/settings/end-link"><button>End this for ${provider}</button></form>`
    : '<p>No care provider sees your journal.</p>';
}

function accountPage(account: Account | undefined, note = ''): string {
  const email = account?.data.person.email;
  const linked =
    account &&
    `<p>You are signed in as ${escaped(email)}.</p>
    <h2>Your care provider</h2>${linkOf(account)}`;
  return page(
    'Your account',
    `<p role="status">${note}</p>${linked ?? ''}<h2>Your password</h2>
     <form method="post">${field('Your e-mail address', 'email', 'email', email)}
     <button>Send me a link for a new password</button></form>`,
  );
}

function addAccountPage(server: FastifyInstance, service: JournalService): void {
  server.get('/users/settings', (request, reply) =>
    send(reply, accountPage(service.accountIn(sessionIn(request)))),
  );
  server.post<{ Body: { email: string } }>('/users/settings', formWith('email'), async (request, reply) => {
    await service.handle({ method: 'POST', path: 'api/user/forgot_password', body: request.body });
    const note = 'If there is an account with this address, the link is on its way.';
    return send(reply, accountPage(service.accountIn(sessionIn(request)), note));
  });
  server.post('/users/settings/end-link', async (request, reply) => {
    await service.handle({ method: 'POST', path: 'api/user/end_referral', session: sessionIn(request) });
    return reply.redirect('/users/settings', 303);
  });
}

/** Pages for a browser around people's accounts. */
export function addAccountPages(server: FastifyInstance, service: JournalService): void {
  addPasswordPage(server, service);
  addAccountPage(server, service);
}
