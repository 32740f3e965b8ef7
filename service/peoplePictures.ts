import type { FastifyInstance } from 'fastify';
import { createHash } from 'node:crypto';
import type { Account } from './account';
import { seesPictureOf } from './careTeam';
import type { JournalService } from './journalService';
import { sessionIn } from './sessionCookies';

interface Picture {
  type: string;
  body: Buffer;
}

/** The app reads a picture at an address made of whose it is. */
const isAt = (file: string, { data: { person } }: Account, type: string): boolean =>
  file === `${createHash('md5').update(`${person.userId}${person.name}`).digest('hex')}.${type}`;

/** That address can be worked out: only those get the picture whom the person has let in. */
export function pictureAt(service: JournalService, file: string, session?: string): Picture | undefined {
  const viewer = service.accountIn(session);
  for (const owner of viewer ? service.accounts() : []) {
    const { picture = '' } = owner.data.person;
    const [, type, content] = /^data:image\/(\w+);base64,(.*)$/s.exec(picture) ?? [];
    if (type && isAt(file, owner, type))
      return seesPictureOf(viewer!, owner) ? { type, body: Buffer.from(content, 'base64') } : undefined;
  }
  return undefined;
}

export function addPeoplePictures(server: FastifyInstance, service: JournalService): void {
  server.get<{ Params: { file: string } }>('/assets/img/user/:file', (request, reply) => {
    const picture = pictureAt(service, request.params.file, sessionIn(request));
    reply.header('cache-control', 'private, no-cache');
    return picture
      ? reply.type(`image/${picture.type}`).send(picture.body)
      : reply.code(404).send({ error: 'No picture' });
  });
}
