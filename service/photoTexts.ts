import type { FastifyInstance } from 'fastify';

/** The words on every photo, unless a test sets others. */
const defaultWords = ['Ibuprofen', '400', 'mg', 'coated', 'Tablets', '20', 'Tablets'];

/**
 * Adds a stand-in for the service that reads text from photos. Tests set the words of all photos from
 * now on: `{ words: [] }` for photos without text, `{ status: 503 }` for an error, `{}` for the default
 * words.
 */
export function addStandInPhotoReader(server: FastifyInstance): void {
  let testAnswer: { words?: string[]; status?: number } = {};
  server.post<{ Body: typeof testAnswer | undefined }>('/stand-in/texts/next', ({ body }) => {
    testAnswer = body ?? {};
    return { data: 1 };
  });
  server.post('/stand-in/texts/v1/images::annotate', (_request, reply) => {
    const { words = defaultWords, status = 200 } = testAnswer;
    if (status !== 200) return reply.code(status).send({ error: 'Not now' });
    const texts = words.length > 0 ? [words.join(' '), ...words] : [];
    return { responses: [{ textAnnotations: texts.map((description) => ({ description })) }] };
  });
}
