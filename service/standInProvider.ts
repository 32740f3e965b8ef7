import type { FastifyInstance } from 'fastify';
import { formWith } from './fields';
import { escaped, field, hidden, page } from './htmlPages';
import { claimsIn, signed } from './providerTokens';

/** Plays the providers that people sign in with: believes whoever they say they are, and answers as the real ones do. */
export function addStandInProvider(server: FastifyInstance): void {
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
  const answered = formWith('client_id', 'redirect_uri', 'response_type', 'state');
  server.post<{ Body: Question & Record<string, string> }>('/stand-in/page', answered, ({ body }, reply) => {
    const { redirect_uri, response_type, state, client_id, ...claims } = body;
    const kind = response_type === 'token' ? 'access_token' : response_type;
    const answer = new URLSearchParams({ state, [kind]: signed({ ...claims, aud: client_id }) });
    return reply.redirect(`${redirect_uri}${kind === 'code' ? '?' : '#'}${answer}`, 303);
  });
  server.post<{ Body: { code: string } }>('/stand-in/tokens', formWith('code'), ({ body }) => ({
    id_token: body.code,
  }));
  server.get<{ Querystring: { access_token?: string } }>('/stand-in/me', ({ query }, reply) => {
    const claims = claimsIn(query.access_token ?? '');
    if (!claims) return reply.code(401).send({ error: 'Please sign in' });
    const { sub: id, email, given_name: first_name, family_name: last_name } = claims;
    return { id, ...(email && { email }), name: `${first_name} ${last_name}`, first_name, last_name };
  });
  server.get('/signed-in', (_, reply) => reply.type('text/html').send(page('You can close this window', '')));
}
