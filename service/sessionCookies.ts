import type { FastifyReply, FastifyRequest } from 'fastify';

const oneYear = 365 * 24 * 60 * 60;
const cookieNames = ['ci_session', 'remember'];

export function sessionIn({ headers }: FastifyRequest): string | undefined {
  const cookies = new URLSearchParams((headers.cookie ?? '').replace(/;\s*/g, '&'));
  return cookieNames.map((name) => cookies.get(name)).find(Boolean) ?? undefined;
}

/** The first cookie ends with the browser, the second one stays. */
export function setSession(reply: FastifyReply, session: string | null): void {
  const lives = session === null ? ['; Max-Age=0', '; Max-Age=0'] : ['', `; Max-Age=${oneYear}`];
  const cookies = cookieNames.map(
    (name, place) => `${name}=${session ?? ''}; Path=/; HttpOnly; SameSite=Lax${lives[place]}`,
  );
  void reply.header('set-cookie', cookies);
}
