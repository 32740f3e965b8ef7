import { translatedNames } from './translatedNames';

/** Nutrients and their groups. */
export const nutrientName = translatedNames('nutrients');
