/*
 * Serves a sign-in page for development and answers as a provider would, without keeping any state
 * between requests. What the user types there becomes the claims of one token, which goes back to
 * redirect_uri as a code, an ID token or an access token. The token and profile routes then work
 * from that token alone.
 */
import type { FastifyInstance } from 'fastify';
import { requireFormFields } from './fields';
import { escapeHtml, inputField, hiddenFields, htmlPage } from './htmlPages';
import { verifyToken, createToken } from './providerTokens';

/**
 * Adds a stand-in for sign-in providers. Users sign in as anybody they like, and the answers have the real
 * providers' format.
 */
export function addStandInProvider(server: FastifyInstance): void {
  type SignInRequest = Record<'client_id' | 'redirect_uri' | 'response_type' | 'state' | 'nonce', string>;
  server.get<{ Querystring: SignInRequest }>('/stand-in/page', ({ query }, reply) =>
    reply.type('text/html').send(
      htmlPage(
        `Sign in with ${query.client_id}`,
        `<p>This page stands in for ${escapeHtml(query.client_id)} in development.</p>
         <form method="post" action="/stand-in/page">${hiddenFields(query)}
         ${inputField('First name', 'given_name', 'text', 'Robin')}${inputField('Last name', 'family_name', 'text', 'Day')}
         ${inputField('Email, or nothing to keep it private', 'email', 'email')}
         ${inputField('Account number', 'sub', 'text', '1')}<button>Continue</button></form>`,
      ),
    ),
  );
  const routeOptions = requireFormFields('client_id', 'redirect_uri', 'response_type', 'state');
  server.post<{ Body: SignInRequest & Record<string, string> }>(
    '/stand-in/page',
    routeOptions,
    ({ body }, reply) => {
      // Whatever is left after these four fields becomes a claim, including the nonce if the form
      // has one.
      const { redirect_uri, response_type, state, client_id, ...claims } = body;
      // Only 'token' needs another parameter name in the answer; 'code' and 'id_token' are used as
      // they are.
      const kind = response_type === 'token' ? 'access_token' : response_type;
      const answer = new URLSearchParams({ state, [kind]: createToken({ ...claims, aud: client_id }) });
      // A code goes into the query, which reaches the server. Tokens go after '#', a part that
      // browsers don't send. Status 303 makes the browser continue with GET after this POST.
      return reply.redirect(`${redirect_uri}${kind === 'code' ? '?' : '#'}${answer}`, 303);
    },
  );
  // The code is already the finished token, so exchanging it only returns it under the name
  // id_token.
  server.post<{ Body: { code: string } }>('/stand-in/tokens', requireFormFields('code'), ({ body }) => ({
    id_token: body.code,
  }));
  server.get<{ Querystring: { access_token?: string } }>('/stand-in/me', ({ query }, reply) => {
    const claims = verifyToken(query.access_token ?? '');
    if (!claims) return reply.code(401).send({ error: 'Please sign in' });
    // Renames the claims to the profile's field names. An empty email is left out of the answer
    // entirely.
    const { sub: id, email, given_name: first_name, family_name: last_name } = claims;
    return { id, ...(email && { email }), name: `${first_name} ${last_name}`, first_name, last_name };
  });
  server.get('/signed-in', (_, reply) =>
    reply.type('text/html').send(htmlPage('You can close this window', '')),
  );
}
