import { severityMarks, usualMarks, vitalNamed, type ScaleMark } from '@/domain/catalogues/vitals';
import translations from '@/i18n/translations';
import type { ScaleWord } from './RatingScale';

const wordsOf = (marks: readonly ScaleMark[]): ScaleWord[] =>
  marks.map(({ text, value }) => ({ text: translations[text], value }));

export const severityWords = (): ScaleWord[] => wordsOf(severityMarks);

/** What the numbers of a measurement's scale mean. */
export function wordsOfScale(name: string): ScaleWord[] {
  const vital = vitalNamed(name);
  return wordsOf((vital?.measure === 'scale' && vital.marks) || usualMarks);
}
