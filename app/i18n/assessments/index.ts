/** A question of a questionnaire. One that has no options of its own takes those of all. */
export interface Question {
  text: string;
  options?: readonly string[];
  /** Stands above it, in place of the one of all. */
  lead?: string;
}
type Questions = readonly (string | Question)[];

/** The words of a questionnaire, in one language. They are our own; the scoring needs them in this order. */
export interface Questionnaire {
  /** Stands above each question: "In the last two weeks". */
  lead?: string;
  /** From the first to the last, as the scoring counts them. */
  options?: readonly string[];
  /** What the two ends of a scale mean. */
  ends?: readonly [string, string];
  questions: Questions;
  /** Where two sorts of people may answer: who takes which questions. */
  forms?: readonly [string, string];
  /** Those of the second form. */
  others?: Questions;
}

/** The short forms of the questionnaires. */
export type Slot =
  'asrs' | 'bdi' | 'gad' | 'mdq' | 'phq' | 'poms' | 'pcl' | 'scat' | 'fas' | 'bpd' | 'sch' | 'avpd' | 'hads' | 'pcs' | 'adl' | 'iadl' | 'ess' | 'fosq' | 'gsrs' | 'who' | 'midas' | 'npi' | 'weiss' | 'nichq' | 'ybocs' | 'basdai' | 'raads' | 'eat' | 'did' | 'pql' | 'kps' | 'love' | 'bri'; // prettier-ignore

type Files = Record<'en' | 'gr', () => Promise<{ default: Questionnaire }>>;

/** Together they are longer than all other texts: each is fetched when somebody opens it. */
const questionnaires: Partial<Record<Slot, Files>> = {
  phq: { en: () => import('./en/phq'), gr: () => import('./gr/phq') },
};

export const hasQuestions = (slot: Slot): boolean => slot in questionnaires;

/** A questionnaire in the person's language. Where nobody has translated it, in English. */
export async function loadQuestionnaire(slot: Slot, code: string): Promise<Questionnaire> {
  const files: Partial<Record<string, Files['en']>> = questionnaires[slot]!;
  const load = files[code] ?? files.en!;
  return (await load()).default;
}

/** A question with all that is shown with it. */
export function questionIn(questionnaire: Questionnaire, form: number, place: number): Question {
  const { lead, options, questions, others = questions } = questionnaire;
  const question = (form === 0 ? questions : others)[place];
  return { lead, options, ...(typeof question === 'string' ? { text: question } : question) };
}
