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

type Files = Record<'en' | 'gr', () => Promise<{ default: Questionnaire }>>;

/** Together they are longer than all other texts: each is fetched when somebody opens it. */
const questionnaires = {
  asrs: { en: () => import('./en/asrs'), gr: () => import('./gr/asrs') },
  bdi: { en: () => import('./en/bdi'), gr: () => import('./gr/bdi') },
  gad: { en: () => import('./en/gad'), gr: () => import('./gr/gad') },
  mdq: { en: () => import('./en/mdq'), gr: () => import('./gr/mdq') },
  phq: { en: () => import('./en/phq'), gr: () => import('./gr/phq') },
  poms: { en: () => import('./en/poms'), gr: () => import('./gr/poms') },
  pcl: { en: () => import('./en/pcl'), gr: () => import('./gr/pcl') },
  scat: { en: () => import('./en/scat'), gr: () => import('./gr/scat') },
  fas: { en: () => import('./en/fas'), gr: () => import('./gr/fas') },
  bpd: { en: () => import('./en/bpd'), gr: () => import('./gr/bpd') },
  sch: { en: () => import('./en/sch'), gr: () => import('./gr/sch') },
  avpd: { en: () => import('./en/avpd'), gr: () => import('./gr/avpd') },
  hads: { en: () => import('./en/hads'), gr: () => import('./gr/hads') },
  pcs: { en: () => import('./en/pcs'), gr: () => import('./gr/pcs') },
  adl: { en: () => import('./en/adl'), gr: () => import('./gr/adl') },
  iadl: { en: () => import('./en/iadl'), gr: () => import('./gr/iadl') },
  ess: { en: () => import('./en/ess'), gr: () => import('./gr/ess') },
  fosq: { en: () => import('./en/fosq'), gr: () => import('./gr/fosq') },
  gsrs: { en: () => import('./en/gsrs'), gr: () => import('./gr/gsrs') },
  who: { en: () => import('./en/who'), gr: () => import('./gr/who') },
  midas: { en: () => import('./en/midas'), gr: () => import('./gr/midas') },
  npi: { en: () => import('./en/npi'), gr: () => import('./gr/npi') },
  weiss: { en: () => import('./en/weiss'), gr: () => import('./gr/weiss') },
  nichq: { en: () => import('./en/nichq'), gr: () => import('./gr/nichq') },
  ybocs: { en: () => import('./en/ybocs'), gr: () => import('./gr/ybocs') },
  basdai: { en: () => import('./en/basdai'), gr: () => import('./gr/basdai') },
  raads: { en: () => import('./en/raads'), gr: () => import('./gr/raads') },
  eat: { en: () => import('./en/eat'), gr: () => import('./gr/eat') },
  did: { en: () => import('./en/did'), gr: () => import('./gr/did') },
  pql: { en: () => import('./en/pql'), gr: () => import('./gr/pql') },
  kps: { en: () => import('./en/kps'), gr: () => import('./gr/kps') },
  love: { en: () => import('./en/love'), gr: () => import('./gr/love') },
  bri: { en: () => import('./en/bri'), gr: () => import('./gr/bri') },
} satisfies Record<string, Files>;

/** The short forms of the questionnaires. */
export type Slot = keyof typeof questionnaires;

/** A questionnaire in the person's language. Where nobody has translated it, in English. */
export async function loadQuestionnaire(slot: Slot, code: string): Promise<Questionnaire> {
  const files: Partial<Record<string, Files['en']>> = questionnaires[slot];
  const load = files[code] ?? files.en!;
  return (await load()).default;
}

/** A question with all that is shown with it. */
export function questionIn(questionnaire: Questionnaire, form: number, place: number): Question {
  const { lead, options, ends, questions, others = questions } = questionnaire;
  const question = (form === 0 ? questions : others)[place];
  return { lead, options, ends, ...(typeof question === 'string' ? { text: question } : question) };
}
