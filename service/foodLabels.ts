import type { FastifyInstance } from 'fastify';
import type { LabelAnswer } from '@/domain/logs/foodLabel';

/** What stands on every label, until a test says otherwise. */
const content = [
  { key: 'ENERC_KCAL', name: 'Energy', amount: 250, unit: 'kcal' },
  { key: 'FAT', name: 'Fat', amount: '8.5', unit: 'g' },
  { key: 'CHOCDF', name: 'Carbohydrate', amount: 30, unit: 'g' },
  { key: 'FIBTG', name: 'Fibre', amount: '4 g', unit: 'g' },
  { key: 'PROCNT', name: 'Protein', amount: 12.5, unit: 'g' },
  { key: 'CA', name: 'Calcium', amount: 260, unit: 'mg' },
  // The app counts it in another unit.
  { key: 'VITD', name: 'Vitamin D', amount: 20, unit: 'μg' },
  { key: 'VITC', name: 'Vitamin C', amount: 'l2?', unit: 'mg' },
  { key: 'LUTEIN', name: 'Lutein extract', amount: 6, unit: 'mg' },
];
const usual: LabelAnswer = { status: true, content };

let next: LabelAnswer = usual;

/** Reads a nutrition label: the same one on every photo. */
export const readLabel = (image: unknown): LabelAnswer =>
  typeof image === 'string' && image.startsWith('/9j/') ? next : { status: false, message: 'Not a JPEG' };

/** Tests choose the answer: `{ status: false, message: "Daily quota exceeded" }`; `{}` for the usual label. */
export function addFoodLabels(server: FastifyInstance): void {
  server.post<{ Body: LabelAnswer | undefined }>('/stand-in/labels/next', ({ body }) => {
    next = body?.status === undefined ? usual : body;
    return { data: 1 };
  });
}
