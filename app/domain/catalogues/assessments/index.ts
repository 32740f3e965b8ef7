import type { Slot } from '@/i18n/assessments';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { downFrom, each, except, upTo, type Counts } from './counts';

/** A score that a questionnaire gives; most give one. */
export interface ScorePart {
  /** The plan's measurement that keeps it. */
  measurement: string;
  /** What people read, where that isn't "PHQ9 Score". */
  label?: TextKey;
  /** A row for each question. */
  counts: readonly Counts[];
}

/** What was answered, question by question: the place of the chosen option, or the number that was given. */
export type Answers = readonly (number | undefined)[];

/** Everything that tells one questionnaire from another. Its questions stand in `i18n/assessments`. */
export interface Assessment {
  /** Lessons and reminders know it by this number. */
  id: number;
  /** Its short form: names its texts, and stands in the list. */
  slot: Slot;
  /** As records call it; `displayName` makes it readable. */
  title: string;
  /** As older records do. */
  formerTitle?: string;
  /** The group in which the list shows it. */
  category: number;
  parts: readonly ScorePart[];
  /** Questions without options: a number of days, or a place on a scale from 0 to 10. */
  input?: 'days' | 'scale';
  /** Makes the score of what the answers count together. */
  rounded?: (sum: number) => number;
  /** The lowest and the highest score, where not every question is asked. */
  range?: readonly [number, number];
  /** The questions to ask, as far as the answers tell; without it, all of them. */
  asks?: (answers: Answers) => number[];
  /** The highest score comes first. */
  isRanking?: true;
  /** What a higher score says: more trouble, if nothing else stands here. */
  higher?: 'worse' | 'better' | 'likeYou';
  /** The question about hurting oneself: every answer but "never" counts something. */
  selfHarm?: number;
  /** Whether the answers are worth talking about with a doctor. */
  flags?: (answers: Answers) => boolean;
}

const one = (name: string, counts: readonly Counts[]): readonly ScorePart[] => [
  { measurement: `${name} Score`, counts },
];

/** Vigour and esteem count against the other moods. */
const against = upTo(4).map((place) => 0 - place);
const poms = except(
  except(each(40, upTo(4)), [3, 5, 12, 17, 20, 23, 28, 32, 35], against),
  // Esteem, asked the other way round.
  [11, 39],
  [...against].reverse(),
);

/** Every third question only keeps the others company, and two ask for calm. */
const scat = except(except(each(15, [1, 2, 3]), [0, 3, 6, 9, 12], [0, 0, 0]), [5, 10], [3, 2, 1]);

/** What weighs on the person, and what does them good: both begin with "very often". */
const hads = except(each(14, upTo(3)), [0, 2, 4, 5, 7, 9, 10, 12], downFrom(3));

/** Of each pair of statements one counts: the first, but the second at these places. */
const npi = except(each(40, [1, 0]), [3, 4, 6, 8, 9, 14, 16, 17, 18, 19, 21, 22, 25, 27, 31, 34, 39], [0, 1]); // prettier-ignore

/** Nobody loses more of the last three months. */
const mostDays = 92;

/** The questions about self-control; the others are about thinking. */
const control = [0, 4, 7, 11, 15, 18, 20, 21, 27, 29, 35, 36, 42, 44, 46, 52, 54, 55, 57, 58, 61, 62, 65, 66, 69]; // prettier-ignore
const executive = each(71, [1, 2, 3]);
const thinking = upTo(70).filter((place) => !control.includes(place));
const none = [0, 0, 0];

/** The languages of each pair of statements: every two of the five meet three times. */
const lovePairs =
  'ab cd ea bc de ac db ec ad be cb ed ba ce da eb cd ca bd ae da bc ec ab de ac be cd ea db'.split(' ');
const love = (name: string, letter: string, label: TextKey): ScorePart => ({
  measurement: `Love Language: ${name}`,
  label,
  counts: lovePairs.map((pair) => Array.from(pair, (own) => Number(own === letter))),
});

/** In the order of their numbers, as the list shows them. */
// prettier-ignore
export const assessments: readonly Assessment[] = [
  {
    id: 1, slot: 'asrs', title: 'Adult ADHD Self-Report Scale (ASRS)', category: 6,
    parts: one('ASRS', each(18, upTo(4))),
    // A third of it is often so, or nearly always.
    flags: (answers) => answers.filter((answer) => Number(answer) > 2).length >= 6,
  },
  {
    id: 2, slot: 'bdi', title: 'Beck\'s Depression Inventory (BDI-II)', category: 1,
    parts: one('BDI-II', each(21, upTo(3))), selfHarm: 8,
  },
  { id: 3, slot: 'gad', title: 'General Anxiety Disorder-7', category: 1, parts: one('GAD-7', each(7, upTo(3))) },
  {
    id: 4, slot: 'mdq', title: 'Mood Disorder Scale (MDQ)', category: 1,
    parts: one('MDQ', [...each(14, [0, 1]), upTo(3)]),
    // Many signs, at the same time, and they were more than a small problem.
    flags: (answers) => answers.slice(0, 13).filter(Boolean).length > 6 && answers[13] === 1 && Number(answers[14]) > 1,
  },
  {
    id: 5, slot: 'phq', title: 'Patient Health Questionnaire', category: 1,
    parts: one('PHQ9', each(9, upTo(3))), selfHarm: 8,
  },
  { id: 6, slot: 'poms', title: 'Abbreviated POMS', category: 1, parts: one('POMS', poms) },
  {
    id: 7, slot: 'pcl', title: 'PTSD Checklist for DSM-5 (PCL-5)', formerTitle: 'PTSD Checklist for DSM-5 (PCL-5) ', category: 1,
    parts: one('PCL-5', each(20, upTo(4))),
  },
  { id: 8, slot: 'scat', title: 'Sport Competition Anxiety Test (SCAT)', category: 1, parts: one('SCAT', scat) },
  { id: 9, slot: 'fas', title: 'Fatigue Assessment Scale (FAS)', category: 4, parts: one('FAS', each(10, [1, 2, 3, 4, 5])) },
  {
    id: 10, slot: 'bpd', title: 'Borderline Personality Disorder Test (MSI-BPD)', category: 2,
    parts: one('BPD', each(10, [1, 0])), selfHarm: 1,
  },
  { id: 11, slot: 'sch', title: 'Schizophrenia Test', category: 2, parts: [{ measurement: 'Schizophrenia Score', label: 'score_sch', counts: each(13, [0, 1, 4, 12]) }] },
  { id: 12, slot: 'avpd', title: 'Avoidant Personality Disorder (AVPD)', category: 2, parts: one('AVPD', each(7, downFrom(4))) },
  { id: 13, slot: 'hads', title: 'Hospital Anxiety and Depression Scale (HADS)', category: 1, parts: one('HADS', hads) },
  { id: 14, slot: 'pcs', title: 'Pain Catastrophizing Scale', category: 5, parts: one('PCS', each(13, upTo(3))) },
  {
    id: 15, slot: 'adl', title: 'Barthel Activities of Daily Living (ADL)', category: 3, higher: 'better',
    parts: one('ADL', [2, 1, 1, 2, 2, 2, 2, 3, 3, 2].map(upTo)),
  },
  { id: 16, slot: 'iadl', title: 'Instrumental Activities of Daily Living (IADL)', category: 3, higher: 'better', parts: one('IADL', each(8, [0, 0, 1])) },
  { id: 17, slot: 'ess', title: 'Epworth Sleepiness Scale (ESS)', category: 4, parts: one('ESS', each(8, upTo(3))) },
  { id: 18, slot: 'fosq', title: 'Functional Outcomes of Sleep Questionnaire (FOSQ-10)', category: 4, higher: 'better', parts: one('FOSQ', each(10, [1, 2, 3, 4])) },
  { id: 20, slot: 'gsrs', title: 'Gastrointestinal Symptom Rating Scale (GSRS)', category: 5, parts: one('GSRS', each(15, upTo(6))) },
  { id: 21, slot: 'who', title: 'Well-Being Index (WHO-5)', category: 1, higher: 'better', parts: one('WHO-5', each(5, downFrom(5))) },
  {
    id: 22, slot: 'midas', title: 'Migraine Disability Assessment Test (MIDAS)', category: 5,
    parts: one('MIDAS', each(5, upTo(mostDays))), input: 'days',
  },
  { id: 23, slot: 'npi', title: 'Narcissistic Personality Inventory (NPI)', category: 2, higher: 'likeYou', parts: one('NPI', npi) },
  {
    id: 24, slot: 'weiss', title: 'Weiss Functional Impairment Rating Scale (WFIRS-S)', category: 6,
    formerTitle: 'Weiss Functional Impairment Rating Scale ((WFIRS-S)',
    // The last option says that the question doesn't apply.
    parts: one('WFIRS', each(70, [0, 1, 2, 3, 0])),
  },
  { id: 25, slot: 'nichq', title: 'Vanderbilt Assessment Scale (NICHQ)', category: 6, parts: one('NICHQ', each(55, upTo(3))) },
  { id: 26, slot: 'ybocs', title: 'Yale-Brown Obsessive Compulsive Scale (Y-BOCS)', category: 6, parts: one('YBOCS', each(10, upTo(3))) },
  {
    id: 27, slot: 'basdai', title: 'Spinal Disease Activity (BASDAI)', category: 5,
    // The last two are about one thing: together they count like one of the others.
    parts: one('BASDAI', except(each(6, upTo(10)), [4, 5], upTo(10).map((place) => place / 2))),
    input: 'scale', rounded: (sum) => Math.round(sum * 2) / 10,
  },
  {
    id: 28, slot: 'raads', title: 'Ritvo Autism Asperger Diagnostic Scale Revised (RAADS-R)', category: 6, higher: 'likeYou',
    parts: one('RAADS', [...each(63, downFrom(3)), ...each(17, upTo(3))]),
  },
  {
    id: 29, slot: 'eat', title: 'Eating Disorder Examination', formerTitle: 'Eating Disorder Examination)', category: 5,
    // How often something happened is asked for the person's own overview.
    parts: one('EDE-Q', except(each(28, upTo(6)), [12, 13, 14, 15, 16, 17], upTo(6).map(() => 0))),
  },
  {
    id: 30, slot: 'did', title: 'Dissociative Identity Disorder', category: 2,
    // Tens of percent, and their average.
    parts: one('DID', each(28, upTo(10))), rounded: (sum) => Math.round((sum * 10) / 28),
  },
  {
    id: 31, slot: 'pql', title: 'Pediatric Quality of Life Inventory (PedsQL)', category: 3,
    formerTitle: 'Pediatric Quality of Life Inventory (pql)', parts: one('PQL', each(23, upTo(4))),
  },
  {
    id: 32, slot: 'kps', title: 'Karnofsky/Lansky Performance Status (KPS)', category: 3, higher: 'better',
    // The first question finds the group, and one more is asked about that.
    parts: one('KPS', [[0, 0, 0], [100, 90, 80], [70, 60, 50], [40, 30, 20, 10]]),
    asks: ([group]) => (group === undefined ? [0] : [0, group + 1]), range: [10, 100],
  },
  {
    id: 33, slot: 'love', title: 'The Five Love Languages Assessment', category: 2, isRanking: true, higher: 'likeYou',
    parts: [
      love('Words of Affirmation', 'a', 'score_love_words'),
      love('Quality Time', 'b', 'score_love_time'),
      love('Receiving Gifts', 'c', 'score_love_gifts'),
      love('Acts of Service', 'd', 'score_love_help'),
      love('Physical Touch', 'e', 'score_love_touch'),
    ],
  },
  {
    id: 34, slot: 'bri', title: 'Behavior Rating Inventory of Executive Function', category: 6,
    parts: [
      { measurement: 'Regulation Index (BRI)', label: 'score_bri_control', counts: except(executive, thinking, none) },
      { measurement: 'Metacognition Index (MI)', label: 'score_bri_thinking', counts: except(executive, control, none) },
      { measurement: 'Global Executive Composite (GEC)', label: 'score_bri_whole', counts: executive },
    ],
  },
];

export const assessmentById = (id: unknown): Assessment | undefined =>
  assessments.find((one) => one.id === Number(id));

const titles = new Map<unknown, Assessment>();
const scores = new Map<unknown, { assessment: Assessment; part: ScorePart }>();
for (const assessment of assessments) {
  titles.set(assessment.title, assessment);
  if (assessment.formerTitle) titles.set(assessment.formerTitle, assessment);
  for (const part of assessment.parts) scores.set(part.measurement, { assessment, part });
}

/** The questionnaire, and which of its scores a measurement of that name keeps. */
export const scoreNamed = (name: unknown) => scores.get(name);

/** The questionnaire of that title, or the one whose score has that name. */
export const assessmentNamed = (name: unknown): Assessment | undefined =>
  titles.get(name) ?? scores.get(name)?.assessment;

/** Whether a measurement of that name keeps the score of a questionnaire. */
export const isScoreName = (name: unknown): boolean => scores.has(name);

/** Where records write it otherwise than everybody else. */
const writtenShort: Record<string, string> = { PHQ9: 'PHQ-9', PQL: 'PedsQL' };

/** A questionnaire's title, or a score's name, in the person's language. */
export function assessmentText(name: string): string | undefined {
  const score = scores.get(name)?.part;
  if (score?.label) return translations[score.label];
  if (score) {
    const short = name.replace(/ Score$/, '');
    return fill(translations.score_name, { name: writtenShort[short] ?? short });
  }
  const slot = titles.get(name)?.slot;
  return slot && translations[titleOf(slot)];
}

const titleOf = (slot: Slot): TextKey => (slot === 'ess' ? 'sleep_hygeine_label' : `assessment_${slot}`);

/** The unit of the measurements that keep its scores. */
export const unitOf = ({ slot }: Assessment): string => (slot === 'ess' ? 'sum' : 'score');

export const questionsOf = ({ parts: [{ counts }] }: Assessment): number => counts.length;

/** How long it takes, in minutes. */
export const minutesFor = (assessment: Assessment): number => Math.ceil(questionsOf(assessment) / 6);

/** The questions to ask, in their order. */
export const askedIn = (assessment: Assessment, answers: Answers): readonly number[] =>
  assessment.asks?.(answers) ?? upTo(questionsOf(assessment) - 1);
