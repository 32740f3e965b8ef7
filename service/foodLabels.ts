import type { FastifyInstance } from 'fastify';
import type { LabelAnswer } from '@/domain/logs/foodLabel';

/** The content of every nutrition label, unless a test sets another one. */
const defaultContent = [
  { key: 'ENERC_KCAL', name: 'Energy', amount: 250, unit: 'kcal' },
  { key: 'FAT', name: 'Fat', amount: '8.5', unit: 'g' },
  { key: 'CHOCDF', name: 'Carbohydrate', amount: 30, unit: 'g' },
  { key: 'FIBTG', name: 'Fibre', amount: '4 g', unit: 'g' },
  { key: 'PROCNT', name: 'Protein', amount: 12.5, unit: 'g' },
  { key: 'CA', name: 'Calcium', amount: 260, unit: 'mg' },
  // The app uses another unit for this.
  { key: 'VITD', name: 'Vitamin D', amount: 20, unit: 'μg' },
  { key: 'VITC', name: 'Vitamin C', amount: 'l2?', unit: 'mg' },
  { key: 'LUTEIN', name: 'Lutein extract', amount: 6, unit: 'mg' },
];
const defaultAnswer: LabelAnswer = { status: true, content: defaultContent };

let currentAnswer: LabelAnswer = defaultAnswer;

/**
 * Stands in for reading a nutrition label from a photo. Every JPEG gets the same answer, any other file
 * an error.
 */
export const readFoodLabel = (image: unknown): LabelAnswer =>
  typeof image === 'string' && image.startsWith('/9j/')
    ? currentAnswer
    : { status: false, message: 'Not a JPEG' };

/**
 * Adds the address at which tests set the answer for all photos from now on: `{ status: false, message:
 * "Daily quota exceeded" }`, or `{}` for the default one.
 */
export function addFoodLabelControl(server: FastifyInstance): void {
  server.post<{ Body: LabelAnswer | undefined }>('/stand-in/labels/next', ({ body }) => {
    currentAnswer = body?.status === undefined ? defaultAnswer : body;
    return { data: 1 };
  });
}
