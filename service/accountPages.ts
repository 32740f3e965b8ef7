import type { FastifyInstance } from 'fastify';
import type { JournalService } from './journalService';
import { claimsIn, signed } from './providerTokens';

export const escaped = (text: unknown): string =>
  String(text ?? '').replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

export const page = (title: string, content: string): string => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escaped(title)}</title>
<style>
  :root { color-scheme: light dark }
  body { font: 16px/1.5 system-ui, sans-serif; max-width: 22rem; margin: 3rem auto; padding: 0 1rem; color: #172036 }
  input, button { box-sizing: border-box; width: 100%; font: inherit; padding: .75rem; margin: .25rem 0 1rem }
  button, .button { border: 0; border-radius: .75rem; background: #3b81d3; color: white }
  .button { display: block; padding: .75rem; text-align: center; text-decoration: none }
  @media (prefers-color-scheme: dark) { body { background: #0c1326; color: white } }
</style>
<h1>${escaped(title)}</h1>${content}</html>`;

export const field = (label: string, name: string, type = 'text', value = ''): string =>
  `<label>${escaped(label)}<input name="${name}" type="${type}" value="${escaped(value)}"></label>`;

const hidden = (fields: Record<string, unknown>): string =>
  Object.entries(fields)
    .map(([name, value]) => `<input type="hidden" name="${escaped(name)}" value="${escaped(value)}">`)
    .join('');

/** The page that an e-mail about a forgotten password leads to. */
function addPasswordPage(server: FastifyInstance, service: JournalService): void {
  const form = (token: unknown, problem = '') =>
    page(
      'Choose a new password',
      `<form method="post"><p>${problem}</p>${hidden({ token })}
       ${field('New password, at least 8 characters', 'password', 'password')}<button>Save</button></form>`,
    );
  server.get<{ Querystring: { token: string } }>('/new-password', ({ query }, reply) =>
    reply.type('text/html').send(form(query.token)),
  );
  server.post<{ Body: { token: string; password: string } }>('/new-password', async ({ body }, reply) => {
    const isChosen = await service.choosePassword(String(body.token), String(body.password));
    const problem = 'That did not work. Use at least 8 characters, or ask for a new link.';
    const answer = isChosen
      ? page('Saved', '<p>You can sign in with your new password now.</p>')
      : form(body.token, problem);
    return reply.type('text/html').send(answer);
  });
}

/** Plays the providers that people sign in with: believes whoever they say they are, and answers as the real ones do. */
function addStandInProvider(server: FastifyInstance): void {
  type Question = Record<'client_id' | 'redirect_uri' | 'response_type' | 'state' | 'nonce', string>;
  server.get<{ Querystring: Question }>('/stand-in/page', ({ query }, reply) =>
    reply.type('text/html').send(
      page(
        `Sign in with ${query.client_id}`,
        `<p>This page stands in for ${escaped(query.client_id)} in development.</p>
         <form method="post" action="/stand-in/page">${hidden(query)}
         ${field('First name', 'given_name', 'text', 'Robin')}${field('Last name', 'family_name', 'text', 'Day')}
         ${field('Email, or nothing to keep it private', 'email', 'email')}
         ${field('Account number', 'sub', 'text', '1')}<button>Continue</button></form>`,
      ),
    ),
  );
  server.post<{ Body: Question & Record<string, string> }>('/stand-in/page', ({ body }, reply) => {
    const { redirect_uri, response_type, state, client_id, ...claims } = body;
    const kind = response_type === 'token' ? 'access_token' : response_type;
    const answer = new URLSearchParams({ state, [kind]: signed({ ...claims, aud: client_id }) });
    return reply.redirect(`${redirect_uri}${kind === 'code' ? '?' : '#'}${answer}`, 303);
  });
  server.post<{ Body: { code: string } }>('/stand-in/tokens', ({ body }) => ({ id_token: body.code }));
  server.get<{ Querystring: { access_token: string } }>('/stand-in/me', ({ query }, reply) => {
    const claims = claimsIn(query.access_token);
    if (!claims) return reply.code(401).send({ error: 'Please sign in' });
    const { sub: id, email, given_name: first_name, family_name: last_name } = claims;
    return { id, ...(email && { email }), name: `${first_name} ${last_name}`, first_name, last_name };
  });
  server.get('/signed-in', (_, reply) => reply.type('text/html').send(page('You can close this window', '')));
}

/** Pages for a browser around people's accounts. */
export function addAccountPages(server: FastifyInstance, service: JournalService): void {
  addPasswordPage(server, service);
  addStandInProvider(server);
}
