import { minutesFor, questionsOf, type Assessment } from '@/domain/catalogues/assessments';
import { durationText } from '@/domain/basics/durations';
import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';

/** What a questionnaire is about, in a few words. */
export const aboutText = ({ slot }: Assessment): string => translations[`assessment_${slot}_about`];

/** "9 questions · 2 minutes" */
export const sizeText = (assessment: Assessment): string => {
  // Of some, only those that fit the person are asked.
  const questions = assessment.asks ? assessment.asks([0]).length : questionsOf(assessment);
  return `${plural('assessment_size', questions)} · ${durationText(minutesFor(assessment))}`;
};
