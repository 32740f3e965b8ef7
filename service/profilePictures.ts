import type { FastifyInstance } from 'fastify';
import { createHash } from 'node:crypto';
import type { Account } from './account';
import { canSeePicture } from './careTeam';
import type { JournalService } from './journalService';
import { readSession } from './sessionCookies';

interface Picture {
  type: string;
  body: Buffer;
}

/**
 * True if `file` is the name under which the app requests this person's picture: a hash of the user id
 * and name, and the extension.
 */
const hasPictureAt = (file: string, { data: { person } }: Account, extension: string): boolean =>
  file === `${createHash('md5').update(`${person.userId}${person.name}`).digest('hex')}.${extension}`;

/**
 * Returns the profile picture with this file name, if the signed-in user may see it. Anybody could compute
 * the file name.
 */
export function findPicture(service: JournalService, file: string, session?: string): Picture | undefined {
  const viewer = service.findSignedIn(session);
  for (const owner of viewer ? service.allAccounts() : []) {
    const { picture = '' } = owner.data.person;
    const [, type, content] = /^data:image\/(\w+);base64,(.*)$/s.exec(picture) ?? [];
    if (type && hasPictureAt(file, owner, type))
      return canSeePicture(viewer!, owner) ? { type, body: Buffer.from(content, 'base64') } : undefined;
  }
  return undefined;
}

/** Adds the address of uploaded profile pictures. Users get 404 for those that they may not see. */
export function addProfilePictures(server: FastifyInstance, service: JournalService): void {
  server.get<{ Params: { file: string } }>('/assets/img/user/:file', (request, reply) => {
    const picture = findPicture(service, request.params.file, readSession(request));
    reply.header('cache-control', 'private, no-cache');
    return picture
      ? reply.type(`image/${picture.type}`).send(picture.body)
      : reply.code(404).send({ error: 'No picture' });
  });
}
