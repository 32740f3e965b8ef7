import type { FastifyInstance, FastifyReply } from 'fastify';
import type { Account } from './account';
import { accountTexts, type AccountTexts } from './accountTexts';
import { providerOf } from './careProviders';
import { formWith } from './fields';
import { choice, escaped, field, hidden, page } from './htmlPages';
import type { JournalService } from './journalService';
import { sessionIn } from './sessionCookies';
import type { Viewer } from './viewers';

/** They name people: nobody reads them by the browser's way back after the sign-out. */
const send = (reply: FastifyReply, text: string) =>
  reply.type('text/html').header('cache-control', 'no-store').send(text);

const filled = (text: string, name: unknown) => text.replaceAll('{name}', () => String(name));

// ---------------------------------------------------------------- a new password

/** Nobody is ticked until the person has done so. */
function viewerChoice({ key, by, name, calledHere }: Viewer, texts: AccountTexts, ticked: string[]): string {
  return choice(key, calledHere || name, filled(texts[by], name), ticked.includes(key));
}

const viewerChoices = (viewers: Viewer[], texts: AccountTexts, ticked: string[]): string =>
  viewers.length === 0
    ? ''
    : `<fieldset><legend>${texts.whoSees}</legend><p>${texts.whoSeesNote}</p>
       ${viewers.map((viewer) => viewerChoice(viewer, texts, ticked)).join('')}</fieldset>`;

/** The page that an e-mail about a forgotten password leads to. */
function addPasswordPage(server: FastifyInstance, service: JournalService): void {
  const form = (token: string, texts: AccountTexts, problem = '', ticked: string[] = []) => {
    const link = service.passwordLink(token);
    if (!link) return spentLinkPage(texts);
    const { endsSignInAt, viewers } = link;
    return page(
      texts.newPassword,
      `<form method="post"><p>${endsSignInAt ? escaped(filled(texts.endsSignIn, endsSignInAt)) : ''}</p>
       ${viewerChoices(viewers, texts, ticked)}<p role="alert">${problem}</p>${hidden({ token })}
       ${field(texts.passwordField, 'password', 'password')}<button>${texts.save}</button></form>`,
      texts.language,
    );
  };
  server.get<{ Querystring: { token?: string } }>('/new-password', (request, reply) =>
    send(reply, form(String(request.query.token), accountTexts(request))),
  );
  server.post<{ Body: Record<'token' | 'password', string> }>(
    '/new-password',
    formWith('token', 'password'),
    async (request, reply) => {
      const { token, password, ...boxes } = request.body;
      const [texts, ticked] = [accountTexts(request), Object.keys(boxes)];
      const others = await service.choosePassword(token, password, ticked);
      return send(reply, others ? savedPage(texts, others) : form(token, texts, texts.tooShort, ticked));
    },
  );
}

const closedTo = {
  careTeam: 'closedToTeam',
  invitation: 'closedToTeam',
  careProvider: 'closedToProvider',
  publicPlan: 'closedPlan',
} as const;

/** Who wasn't ticked, and what lets them see the journal again. */
function closedNotes(others: Viewer[], texts: AccountTexts): string {
  const list = new Intl.ListFormat(texts.language);
  const notes = [...new Set(others.map(({ by }) => closedTo[by]))].map((note) => {
    const theirs = others.filter(({ by }) => closedTo[by] === note);
    return filled(texts[note], list.format(theirs.map(({ calledHere, name }) => calledHere || name)));
  });
  return notes.map((note) => `<p>${escaped(note)}</p>`).join('');
}

const savedPage = (texts: AccountTexts, others: Viewer[]) =>
  page(texts.saved, `<p>${texts.savedNote}</p>${closedNotes(others, texts)}`, texts.language);

const spentLinkPage = (texts: AccountTexts) =>
  page(
    texts.spent,
    `<p>${texts.spentNote}</p><a class="button" href="/users/settings">${texts.askAgain}</a>`,
    texts.language,
  );

// ---------------------------------------------------------------- the account

/** Whoever let a care provider see their journal ends it here. */
function linkOf(account: Account, texts: AccountTexts): string {
  const provider = providerOf(account)?.data.person.name;
  return provider
    ? `<p>${escaped(filled(texts.providerSees, provider))}</p>
       <form method="post" action="/users/settings/end-link">
       <button>${escaped(filled(texts.endProvider, provider))}</button></form>`
    : `<p>${texts.noProvider}</p>`;
}

function accountPage(account: Account | undefined, texts: AccountTexts, note = ''): string {
  const email = account?.data.person.email;
  const linked =
    account &&
    `<p>${escaped(filled(texts.signedInAs, email))}</p>
    <h2>${texts.provider}</h2>${linkOf(account, texts)}`;
  return page(
    texts.account,
    `<p role="status">${note}</p>${linked ?? ''}<h2>${texts.password}</h2>
     <form method="post">${field(texts.emailField, 'email', 'email', email)}
     <button>${texts.sendLink}</button></form>`,
    texts.language,
  );
}

function addAccountPage(server: FastifyInstance, service: JournalService): void {
  server.get('/users/settings', (request, reply) =>
    send(reply, accountPage(service.accountIn(sessionIn(request)), accountTexts(request))),
  );
  server.post<{ Body: { email: string } }>('/users/settings', formWith('email'), async (request, reply) => {
    await service.handle({ method: 'POST', path: 'api/user/forgot_password', body: request.body });
    const texts = accountTexts(request);
    return send(reply, accountPage(service.accountIn(sessionIn(request)), texts, texts.linkSent));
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
