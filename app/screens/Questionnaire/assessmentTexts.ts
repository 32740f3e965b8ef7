import { estimateMinutes, countQuestions, type Assessment } from '@/domain/catalogues/assessments';
import { durationText } from '@/domain/basics/durations';
import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';

/** Short names that aren't just the capital letters of the slot. */
const shortNames: Partial<Record<Assessment['slot'], string>> = {
  gad: 'GAD-7',
  phq: 'PHQ-9',
  who: 'WHO-5',
  weiss: 'WFIRS',
  eat: 'EDE-Q',
  bri: 'BRIEF',
  pql: 'PedsQL',
  love: '❤️',
};

/** Returns the short name, such as "PHQ-9", which stands beside the full one. */
export const findShortName = ({ slot }: Assessment): string => shortNames[slot] ?? slot.toUpperCase();

/** Returns a short description of the questionnaire. */
export const aboutText = ({ slot }: Assessment): string => translations[`assessment_${slot}_about`];

/** Returns "9 questions · 2 minutes". */
export const sizeText = (assessment: Assessment): string => {
  // Some questionnaires skip questions, depending on the first answer.
  const questions = assessment.questionsFor
    ? assessment.questionsFor([0]).length
    : countQuestions(assessment);
  return `${plural('assessment_size', questions)} · ${durationText(estimateMinutes(assessment))}`;
};
