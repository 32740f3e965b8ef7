import type { FastifyReply, FastifyRequest } from 'fastify';

const oneYear = 365 * 24 * 60 * 60;
const cookieNames = ['ci_session', 'remember'];

/** Returns the session from the request's cookies. */
export function readSession({ headers }: FastifyRequest): string | undefined {
  const cookies = new URLSearchParams((headers.cookie ?? '').replace(/;\s*/g, '&'));
  return cookieNames.map((name) => cookies.get(name)).find(Boolean) ?? undefined;
}

/**
 * Sets the session cookies, or deletes them for `null`. The first one ends with the browser, the second one
 * lasts.
 */
export function setSession(reply: FastifyReply, session: string | null): void {
  const lifetimes = session === null ? ['; Max-Age=0', '; Max-Age=0'] : ['', `; Max-Age=${oneYear}`];
  const cookies = cookieNames.map(
    (name, index) => `${name}=${session ?? ''}; Path=/; HttpOnly; SameSite=Lax${lifetimes[index]}`,
  );
  void reply.header('set-cookie', cookies);
}
