import type english from './en/assessments';
import { loadLazyParts } from './languageParts';

/** A question of a questionnaire. One that has no options of its own takes those of all. */
export interface Question {
  text: string;
  options?: readonly string[];
  /** Stands above it, in place of the one of all. */
  lead?: string;
  /** What the two ends of its scale mean. */
  ends?: readonly [string, string];
}
type Questions = readonly (string | Question)[];

/** The words of a questionnaire, in one language. They are our own; the scoring needs them in this order. */
export interface Questionnaire {
  /** Stands above each question: "In the last two weeks". */
  lead?: string;
  /** From the first to the last, as the scoring counts them. */
  options?: readonly string[];
  ends?: Question['ends'];
  questions: Questions;
  /** Where two sorts of people may answer: who takes which questions. */
  forms?: readonly [string, string];
  /** Those of the second form. */
  others?: Questions;
}

export type QuestionnaireFile = () => Promise<{ default: Questionnaire }>;

/** The short forms of the questionnaires. */
export type Slot = keyof typeof english;

export type Questionnaires = Record<Slot, QuestionnaireFile>;

/** A questionnaire in the person's language. */
export async function loadQuestionnaire(slot: Slot, code: string): Promise<Questionnaire> {
  const { assessments } = await loadLazyParts(code);
  const { default: files } = await assessments();
  return (await files[slot]()).default;
}

/** A question with all that is shown with it. */
export function questionAt(questionnaire: Questionnaire, form: number, index: number): Question {
  const { lead, options, ends, questions, others = questions } = questionnaire;
  const question = (form === 0 ? questions : others)[index];
  return { lead, options, ends, ...(typeof question === 'string' ? { text: question } : question) };
}
