import { severityMarks, defaultMarks, findVital, type ScaleMark } from '@/domain/catalogues/vitals';
import translations from '@/i18n/translations';
import type { ScaleWord } from './RatingScale';

/** Returns the marks of a scale in the user's language. */
const translateMarks = (marks: readonly ScaleMark[]): ScaleWord[] =>
  marks.map(({ text, value }) => ({ text: translations[text], value }));

export const severityWords = (): ScaleWord[] => translateMarks(severityMarks);

/** What the numbers of a measurement's scale mean. */
export function wordsOfScale(name: string): ScaleWord[] {
  const vital = findVital(name);
  return translateMarks((vital?.measure === 'scale' && vital.marks) || defaultMarks);
}
