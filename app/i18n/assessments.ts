import type english from './en/assessments';
import { loadLazyParts } from './languageParts';

/** A question. Without its own options, it has those of the questionnaire. */
export interface Question {
  text: string;
  options?: readonly string[];
  /** The introduction above the question. Replaces that of the questionnaire. */
  lead?: string;
  /** The meaning of the lowest and the highest value of its scale. */
  ends?: readonly [string, string];
}
type Questions = readonly (string | Question)[];

/** A questionnaire's texts in one language. The scoring relies on their order. */
export interface Questionnaire {
  /** The introduction above each question: "In the last two weeks". */
  lead?: string;
  /** In the order in which the scoring counts them. */
  options?: readonly string[];
  ends?: Question['ends'];
  questions: Questions;
  /** The names of the two forms, if different people get different questions. */
  forms?: readonly [string, string];
  /** The questions of the second form. */
  others?: Questions;
}

export type QuestionnaireFile = () => Promise<{ default: Questionnaire }>;

/** The short names of the questionnaires, such as `phq`. */
export type Slot = keyof typeof english;

export type Questionnaires = Record<Slot, QuestionnaireFile>;

/** Loads a questionnaire in this language. */
export async function loadQuestionnaire(slot: Slot, code: string): Promise<Questionnaire> {
  const { assessments } = await loadLazyParts(code);
  const { default: files } = await assessments();
  return (await files[slot]()).default;
}

/**
 * Returns a question of the first (0) or second (1) form, completed with the questionnaire's
 * introduction, options and scale.
 */
export function questionAt(questionnaire: Questionnaire, form: number, index: number): Question {
  const { lead, options, ends, questions, others = questions } = questionnaire;
  const question = (form === 0 ? questions : others)[index];
  return { lead, options, ends, ...(typeof question === 'string' ? { text: question } : question) };
}
