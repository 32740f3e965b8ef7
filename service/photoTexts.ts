import type { FastifyInstance } from 'fastify';

/** What stands on every photo, until a test says otherwise. */
const label = ['Ibuprofen', '400', 'mg', 'coated', 'Tablets', '20', 'Tablets'];

/**
 * Stands in for the service that reads photos. Tests choose the words: `{ words: [] }` for a photo without any,
 * `{ status: 503 }` for a refusal, `{}` for the usual label.
 */
export function addPhotoTexts(server: FastifyInstance): void {
  let next: { words?: string[]; status?: number } = {};
  server.post<{ Body: typeof next | undefined }>('/stand-in/texts/next', ({ body }) => {
    next = body ?? {};
    return { data: 1 };
  });
  server.post('/stand-in/texts/v1/images::annotate', (_request, reply) => {
    const { words = label, status = 200 } = next;
    if (status !== 200) return reply.code(status).send({ error: 'Not now' });
    const texts = words.length > 0 ? [words.join(' '), ...words] : [];
    return { responses: [{ textAnnotations: texts.map((description) => ({ description })) }] };
  });
}
