import { estimateMinutes, countQuestions, type Assessment } from '@/domain/catalogues/assessments';
import { durationText } from '@/domain/basics/durations';
import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';

/** Where it is known by more than its letters, or by none. */
const shortForms: Partial<Record<Assessment['slot'], string>> = {
  gad: 'GAD-7',
  phq: 'PHQ-9',
  who: 'WHO-5',
  weiss: 'WFIRS',
  eat: 'EDE-Q',
  bri: 'BRIEF',
  pql: 'PedsQL',
  love: '❤️',
};

/** For a picture beside the whole name. */
export const shortForm = ({ slot }: Assessment): string => shortForms[slot] ?? slot.toUpperCase();

/** What a questionnaire is about, in a few words. */
export const aboutText = ({ slot }: Assessment): string => translations[`assessment_${slot}_about`];

/** "9 questions · 2 minutes" */
export const sizeText = (assessment: Assessment): string => {
  // Of some, only those that fit the person are asked.
  const questions = assessment.questionsFor
    ? assessment.questionsFor([0]).length
    : countQuestions(assessment);
  return `${plural('assessment_size', questions)} · ${durationText(estimateMinutes(assessment))}`;
};
