import type { FastifyInstance, FastifyReply } from 'fastify';
import type { Account } from './account';
import { accountTextsFor, type AccountTexts } from './accountTexts';
import { careProviderOf } from './careProviders';
import { requireFormFields } from './fields';
import { checkbox, escapeHtml, inputField, hiddenFields, htmlPage } from './htmlPages';
import type { JournalService } from './journalService';
import { readSession } from './sessionCookies';
import type { Viewer } from './viewers';

/** Sends a page that the browser must not cache, as it has names and would show again after signing out. */
const sendPage = (reply: FastifyReply, text: string) =>
  reply.type('text/html').header('cache-control', 'no-store').send(text);

const fillName = (text: string, name: unknown) => text.replaceAll('{name}', () => String(name));

// ---------------------------------------------------------------- a new password

/**
 * Returns a checkbox by which a viewer keeps their access to the journal. It is off until the user ticks
 * it.
 */
function viewerCheckbox(
  { key, access, name, nickname }: Viewer,
  texts: AccountTexts,
  keptKeys: string[],
): string {
  return checkbox(key, nickname || name, fillName(texts[access], name), keptKeys.includes(key));
}

const viewerCheckboxes = (viewers: Viewer[], texts: AccountTexts, keptKeys: string[]): string =>
  viewers.length === 0
    ? ''
    : `<fieldset><legend>${texts.whoSees}</legend><p>${texts.whoSeesNote}</p>
       ${viewers.map((viewer) => viewerCheckbox(viewer, texts, keptKeys)).join('')}</fieldset>`;

/** Adds the page that the link in a password email opens. */
function addPasswordPage(server: FastifyInstance, service: JournalService): void {
  /** Returns the page with the form for a new password, or one that says that the link has expired. */
  const createPasswordForm = (token: string, texts: AccountTexts, problem = '', keptKeys: string[] = []) => {
    const link = service.readPasswordLink(token);
    if (!link) return expiredLinkPage(texts);
    const { replacedProvider, viewers } = link;
    return htmlPage(
      texts.newPassword,
      `<form method="post"><p>${replacedProvider ? escapeHtml(fillName(texts.endsSignIn, replacedProvider)) : ''}</p>
       ${viewerCheckboxes(viewers, texts, keptKeys)}<p role="alert">${problem}</p>${hiddenFields({ token })}
       ${inputField(texts.passwordField, 'password', 'password')}<button>${texts.save}</button></form>`,
      texts.language,
    );
  };
  server.get<{ Querystring: { token?: string } }>('/new-password', (request, reply) =>
    sendPage(reply, createPasswordForm(String(request.query.token), accountTextsFor(request))),
  );
  server.post<{ Body: Record<'token' | 'password', string> }>(
    '/new-password',
    requireFormFields('token', 'password'),
    async (request, reply) => {
      const { token, password, ...boxes } = request.body;
      const [texts, keptKeys] = [accountTextsFor(request), Object.keys(boxes)];
      const removedViewers = await service.choosePassword(token, password, keptKeys);
      return sendPage(
        reply,
        removedViewers
          ? passwordSavedPage(texts, removedViewers)
          : createPasswordForm(token, texts, texts.tooShort, keptKeys),
      );
    },
  );
}

const removalTexts = {
  careTeam: 'closedToTeam',
  invitation: 'closedToTeam',
  careProvider: 'closedToProvider',
  publicPlan: 'closedPlan',
} as const;

/**
 * Returns one paragraph for each kind of access that has ended, as HTML. It names everybody who lost
 * this access, and says how to give it back.
 */
function removedViewerNotes(removedViewers: Viewer[], texts: AccountTexts): string {
  const list = new Intl.ListFormat(texts.language);
  const notes = [...new Set(removedViewers.map(({ access }) => removalTexts[access]))].map((note) => {
    const viewers = removedViewers.filter(({ access }) => removalTexts[access] === note);
    return fillName(texts[note], list.format(viewers.map(({ nickname, name }) => nickname || name)));
  });
  return notes.map((note) => `<p>${escapeHtml(note)}</p>`).join('');
}

/** Confirms a new password, and tells who lost access to the journal. */
const passwordSavedPage = (texts: AccountTexts, removedViewers: Viewer[]) =>
  htmlPage(
    texts.saved,
    `<p>${texts.savedNote}</p>${removedViewerNotes(removedViewers, texts)}`,
    texts.language,
  );

const expiredLinkPage = (texts: AccountTexts) =>
  htmlPage(
    texts.expired,
    `<p>${texts.expiredNote}</p><a class="button" href="/users/settings">${texts.askAgain}</a>`,
    texts.language,
  );

// ---------------------------------------------------------------- the account

/**
 * Returns which care provider can see the journal, with a button to end that, or a note that there is
 * none.
 */
function careProviderSection(account: Account, texts: AccountTexts): string {
  const provider = careProviderOf(account)?.data.person.name;
  return provider
    ? `<p>${escapeHtml(fillName(texts.providerSees, provider))}</p>
       <form method="post" action="/users/settings/end-link">
       <button>${escapeHtml(fillName(texts.endProvider, provider))}</button></form>`
    : `<p>${texts.noProvider}</p>`;
}

/**
 * Returns the account's page. Signed out, it only has the form that asks for a new password. `note`
 * confirms what the user has just done.
 */
function accountPage(account: Account | undefined, texts: AccountTexts, note = ''): string {
  const email = account?.data.person.email;
  const accountSection =
    account &&
    `<p>${escapeHtml(fillName(texts.signedInAs, email))}</p>
    <h2>${texts.provider}</h2>${careProviderSection(account, texts)}`;
  return htmlPage(
    texts.account,
    `<p role="status">${note}</p>${accountSection ?? ''}<h2>${texts.password}</h2>
     <form method="post">${inputField(texts.emailField, 'email', 'email', email)}
     <button>${texts.sendLink}</button></form>`,
    texts.language,
    true,
  );
}

/** Adds the page on which users ask for a new password, and end the access of their care provider. */
function addSettingsPage(server: FastifyInstance, service: JournalService): void {
  server.get('/users/settings', (request, reply) =>
    sendPage(reply, accountPage(service.findSignedIn(readSession(request)), accountTextsFor(request))),
  );
  server.post<{ Body: { email: string } }>(
    '/users/settings',
    requireFormFields('email'),
    async (request, reply) => {
      await service.handle({ method: 'POST', path: 'api/user/forgot_password', body: request.body });
      const texts = accountTextsFor(request);
      return sendPage(reply, accountPage(service.findSignedIn(readSession(request)), texts, texts.linkSent));
    },
  );
  server.post('/users/settings/end-link', async (request, reply) => {
    await service.handle({ method: 'POST', path: 'api/user/end_referral', session: readSession(request) });
    return reply.redirect('/users/settings', 303);
  });
}

/** Adds the web pages on which users manage their account and password. */
export function addAccountPages(server: FastifyInstance, service: JournalService): void {
  addPasswordPage(server, service);
  addSettingsPage(server, service);
}
