import { createNameTranslator } from './translatedNames';

/** Nutrients and their groups. */
export const nutrientName = createNameTranslator('nutrients');
