import type { Slot } from '@/i18n/assessments';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { downFrom, repeatPoints, withPointsAt, zeroTo, type OptionPoints } from './points';

/** A score of a questionnaire. Most questionnaires have one. */
export interface ScorePart {
  /** The name of the plan's measurement that stores the score. */
  measurement: string;
  /** What users read in place of the measurement's name. */
  label?: TextKey;
  /** The points of the options, for each question. */
  points: readonly OptionPoints[];
}

/** The answer to each question: the index of the chosen option, or the entered number. */
export type Answers = readonly (number | undefined)[];

/** A questionnaire. The texts of its questions are in `i18n/assessments`. */
export interface Assessment {
  /** Lessons and reminders store this id: it must never change. */
  id: number;
  /** The abbreviation. The list shows it, and the keys of the questionnaire's texts contain it. */
  slot: Slot;
  /** The English title in records. `displayName` translates it. */
  title: string;
  /** The title in older records. */
  formerTitle?: string;
  /** The number of the questionnaire's group in the list. */
  category: number;
  parts: readonly ScorePart[];
  /**
   * What the user enters if questions have no options: a number of days, or a point on a scale from 0 to 10.
   */
  input?: 'days' | 'scale';
  /** Computes the score from the sum of the points. If missing, the sum is the score. */
  toScore?: (sum: number) => number;
  /** The lowest and the highest possible score, if not every question is asked. */
  range?: readonly [number, number];
  /** Returns the indexes of the questions to ask after these answers. If missing, all are asked. */
  questionsFor?: (answers: Answers) => number[];
  /** The scores are listed from the highest to the lowest. */
  isRanking?: true;
  /** What a higher score means. If missing, the user is worse. */
  higher?: 'worse' | 'better' | 'likeYou';
  /** The index of the question about self-harm. Every answer but "never" has points. */
  selfHarm?: number;
  /** True if the user should discuss the answers with a doctor. */
  suggestsDoctor?: (answers: Answers) => boolean;
}

const singleScore = (name: string, points: readonly OptionPoints[]): readonly ScorePart[] => [
  { measurement: `${name} Score`, points },
];

/** Vigour and esteem lower the score. */
const negativePoints = zeroTo(4).map((index) => 0 - index);
const poms = withPointsAt(
  withPointsAt(repeatPoints(40, zeroTo(4)), [3, 5, 12, 17, 20, 23, 28, 32, 35], negativePoints),
  // Questions about a lack of esteem: their options are reversed.
  [11, 39],
  [...negativePoints].reverse(),
);

/** Every third question is a filler without points. Two ask about calm: their points are reversed. */
const scat = withPointsAt(
  withPointsAt(repeatPoints(15, [1, 2, 3]), [0, 3, 6, 9, 12], [0, 0, 0]),
  [5, 10],
  [3, 2, 1],
);

/** The first option is always "very often": 3 points for a complaint, 0 for something good. */
const hads = withPointsAt(repeatPoints(14, zeroTo(3)), [0, 2, 4, 5, 7, 9, 10, 12], downFrom(3));

/** One statement of each pair has a point: the first, but the second in these questions. */
const npi = withPointsAt(repeatPoints(40, [1, 0]), [3, 4, 6, 8, 9, 14, 16, 17, 18, 19, 21, 22, 25, 27, 31, 34, 39], [0, 1]); // prettier-ignore

/** The days of the last three months. */
const maxDays = 92;

/** The indexes of the questions about self-control. All others are about thinking. */
const controlQuestions = [0, 4, 7, 11, 15, 18, 20, 21, 27, 29, 35, 36, 42, 44, 46, 52, 54, 55, 57, 58, 61, 62, 65, 66, 69]; // prettier-ignore
const executivePoints = repeatPoints(71, [1, 2, 3]);
const thinkingQuestions = zeroTo(70).filter((index) => !controlQuestions.includes(index));
const noPoints = [0, 0, 0];

/**
 * The love languages of the two statements in each question. All languages are compared with each other three
 * times.
 */
const lovePairs =
  'ab cd ea bc de ac db ec ad be cb ed ba ce da eb cd ca bd ae da bc ec ab de ac be cd ea db'.split(' ');
/** Creates the score of a love language: a point for each question in which the user chose its statement. */
const loveScore = (name: string, language: string, label: TextKey): ScorePart => ({
  measurement: `Love Language: ${name}`,
  label,
  points: lovePairs.map((pair) => Array.from(pair, (statement) => Number(statement === language))),
});

/** Sorted by id. The list shows them in this order. */
// prettier-ignore
export const assessments: readonly Assessment[] = [
  {
    id: 1, slot: 'asrs', title: 'Adult ADHD Self-Report Scale (ASRS)', category: 6,
    parts: singleScore('ASRS', repeatPoints(18, zeroTo(4))),
    // At least 6 of 18 symptoms occur often or very often.
    suggestsDoctor: (answers) => answers.filter((answer) => Number(answer) > 2).length >= 6,
  },
  {
    id: 2, slot: 'bdi', title: 'Beck\'s Depression Inventory (BDI-II)', category: 1,
    parts: singleScore('BDI-II', repeatPoints(21, zeroTo(3))), selfHarm: 8,
  },
  { id: 3, slot: 'gad', title: 'General Anxiety Disorder-7', category: 1, parts: singleScore('GAD-7', repeatPoints(7, zeroTo(3))) },
  {
    id: 4, slot: 'mdq', title: 'Mood Disorder Scale (MDQ)', category: 1,
    parts: singleScore('MDQ', [...repeatPoints(14, [0, 1]), zeroTo(3)]),
    // More than 6 signs occurred at the same time, and caused more than a minor problem.
    suggestsDoctor: (answers) => answers.slice(0, 13).filter(Boolean).length > 6 && answers[13] === 1 && Number(answers[14]) > 1,
  },
  {
    id: 5, slot: 'phq', title: 'Patient Health Questionnaire', category: 1,
    parts: singleScore('PHQ9', repeatPoints(9, zeroTo(3))), selfHarm: 8,
  },
  { id: 6, slot: 'poms', title: 'Abbreviated POMS', category: 1, parts: singleScore('POMS', poms) },
  {
    id: 7, slot: 'pcl', title: 'PTSD Checklist for DSM-5 (PCL-5)', formerTitle: 'PTSD Checklist for DSM-5 (PCL-5) ', category: 1,
    parts: singleScore('PCL-5', repeatPoints(20, zeroTo(4))),
  },
  { id: 8, slot: 'scat', title: 'Sport Competition Anxiety Test (SCAT)', category: 1, parts: singleScore('SCAT', scat) },
  { id: 9, slot: 'fas', title: 'Fatigue Assessment Scale (FAS)', category: 4, parts: singleScore('FAS', repeatPoints(10, [1, 2, 3, 4, 5])) },
  {
    id: 10, slot: 'bpd', title: 'Borderline Personality Disorder Test (MSI-BPD)', category: 2,
    parts: singleScore('BPD', repeatPoints(10, [1, 0])), selfHarm: 1,
  },
  { id: 11, slot: 'sch', title: 'Schizophrenia Test', category: 2, parts: [{ measurement: 'Schizophrenia Score', label: 'score_sch', points: repeatPoints(13, [0, 1, 4, 12]) }] },
  { id: 12, slot: 'avpd', title: 'Avoidant Personality Disorder (AVPD)', category: 2, parts: singleScore('AVPD', repeatPoints(7, downFrom(4))) },
  { id: 13, slot: 'hads', title: 'Hospital Anxiety and Depression Scale (HADS)', category: 1, parts: singleScore('HADS', hads) },
  { id: 14, slot: 'pcs', title: 'Pain Catastrophizing Scale', category: 5, parts: singleScore('PCS', repeatPoints(13, zeroTo(3))) },
  {
    id: 15, slot: 'adl', title: 'Barthel Activities of Daily Living (ADL)', category: 3, higher: 'better',
    parts: singleScore('ADL', [2, 1, 1, 2, 2, 2, 2, 3, 3, 2].map(zeroTo)),
  },
  { id: 16, slot: 'iadl', title: 'Instrumental Activities of Daily Living (IADL)', category: 3, higher: 'better', parts: singleScore('IADL', repeatPoints(8, [0, 0, 1])) },
  { id: 17, slot: 'ess', title: 'Epworth Sleepiness Scale (ESS)', category: 4, parts: singleScore('ESS', repeatPoints(8, zeroTo(3))) },
  { id: 18, slot: 'fosq', title: 'Functional Outcomes of Sleep Questionnaire (FOSQ-10)', category: 4, higher: 'better', parts: singleScore('FOSQ', repeatPoints(10, [1, 2, 3, 4])) },
  { id: 20, slot: 'gsrs', title: 'Gastrointestinal Symptom Rating Scale (GSRS)', category: 5, parts: singleScore('GSRS', repeatPoints(15, zeroTo(6))) },
  { id: 21, slot: 'who', title: 'Well-Being Index (WHO-5)', category: 1, higher: 'better', parts: singleScore('WHO-5', repeatPoints(5, downFrom(5))) },
  {
    id: 22, slot: 'midas', title: 'Migraine Disability Assessment Test (MIDAS)', category: 5,
    parts: singleScore('MIDAS', repeatPoints(5, zeroTo(maxDays))), input: 'days',
  },
  { id: 23, slot: 'npi', title: 'Narcissistic Personality Inventory (NPI)', category: 2, higher: 'likeYou', parts: singleScore('NPI', npi) },
  {
    id: 24, slot: 'weiss', title: 'Weiss Functional Impairment Rating Scale (WFIRS-S)', category: 6,
    formerTitle: 'Weiss Functional Impairment Rating Scale ((WFIRS-S)',
    // The last option is "not applicable".
    parts: singleScore('WFIRS', repeatPoints(70, [0, 1, 2, 3, 0])),
  },
  { id: 25, slot: 'nichq', title: 'Vanderbilt Assessment Scale (NICHQ)', category: 6, parts: singleScore('NICHQ', repeatPoints(55, zeroTo(3))) },
  { id: 26, slot: 'ybocs', title: 'Yale-Brown Obsessive Compulsive Scale (Y-BOCS)', category: 6, parts: singleScore('YBOCS', repeatPoints(10, zeroTo(3))) },
  {
    id: 27, slot: 'basdai', title: 'Spinal Disease Activity (BASDAI)', category: 5,
    // The last two questions ask about the same symptom: together, they count as one.
    parts: singleScore('BASDAI', withPointsAt(repeatPoints(6, zeroTo(10)), [4, 5], zeroTo(10).map((index) => index / 2))),
    input: 'scale', toScore: (sum) => Math.round(sum * 2) / 10,
  },
  {
    id: 28, slot: 'raads', title: 'Ritvo Autism Asperger Diagnostic Scale Revised (RAADS-R)', category: 6, higher: 'likeYou',
    parts: singleScore('RAADS', [...repeatPoints(63, downFrom(3)), ...repeatPoints(17, zeroTo(3))]),
  },
  {
    id: 29, slot: 'eat', title: 'Eating Disorder Examination', formerTitle: 'Eating Disorder Examination)', category: 5,
    // These questions ask how often something happened, and have no points.
    parts: singleScore('EDE-Q', withPointsAt(repeatPoints(28, zeroTo(6)), [12, 13, 14, 15, 16, 17], zeroTo(6).map(() => 0))),
  },
  {
    id: 30, slot: 'did', title: 'Dissociative Identity Disorder', category: 2,
    // The options are 0%, 10%, … 100%. The score is their average.
    parts: singleScore('DID', repeatPoints(28, zeroTo(10))), toScore: (sum) => Math.round((sum * 10) / 28),
  },
  {
    id: 31, slot: 'pql', title: 'Pediatric Quality of Life Inventory (PedsQL)', category: 3,
    formerTitle: 'Pediatric Quality of Life Inventory (pql)', parts: singleScore('PQL', repeatPoints(23, zeroTo(4))),
  },
  {
    id: 32, slot: 'kps', title: 'Karnofsky/Lansky Performance Status (KPS)', category: 3, higher: 'better',
    // The first question selects a group, the second one asks about that group.
    parts: singleScore('KPS', [[0, 0, 0], [100, 90, 80], [70, 60, 50], [40, 30, 20, 10]]),
    questionsFor: ([group]) => (group === undefined ? [0] : [0, group + 1]), range: [10, 100],
  },
  {
    id: 33, slot: 'love', title: 'The Five Love Languages Assessment', category: 2, isRanking: true, higher: 'likeYou',
    parts: [
      loveScore('Words of Affirmation', 'a', 'score_love_words'),
      loveScore('Quality Time', 'b', 'score_love_time'),
      loveScore('Receiving Gifts', 'c', 'score_love_gifts'),
      loveScore('Acts of Service', 'd', 'score_love_help'),
      loveScore('Physical Touch', 'e', 'score_love_touch'),
    ],
  },
  {
    id: 34, slot: 'bri', title: 'Behavior Rating Inventory of Executive Function', category: 6,
    parts: [
      { measurement: 'Regulation Index (BRI)', label: 'score_bri_control', points: withPointsAt(executivePoints, thinkingQuestions, noPoints) },
      { measurement: 'Metacognition Index (MI)', label: 'score_bri_thinking', points: withPointsAt(executivePoints, controlQuestions, noPoints) },
      { measurement: 'Global Executive Composite (GEC)', label: 'score_bri_whole', points: executivePoints },
    ],
  },
];

export const assessmentById = (id: unknown): Assessment | undefined =>
  assessments.find((assessment) => assessment.id === Number(id));

const assessmentsByTitle = new Map<unknown, Assessment>();
const scoresByName = new Map<unknown, { assessment: Assessment; part: ScorePart }>();
for (const assessment of assessments) {
  assessmentsByTitle.set(assessment.title, assessment);
  if (assessment.formerTitle) assessmentsByTitle.set(assessment.formerTitle, assessment);
  for (const part of assessment.parts) scoresByName.set(part.measurement, { assessment, part });
}

/** Finds the score that is stored in the measurement with this name, and its questionnaire. */
export const findScore = (name: unknown) => scoresByName.get(name);

/** Finds a questionnaire by its title or by the name of one of its scores. */
export const findAssessment = (name: unknown): Assessment | undefined =>
  assessmentsByTitle.get(name) ?? scoresByName.get(name)?.assessment;

/** True if the measurement with this name stores the score of a questionnaire. */
export const isScoreName = (name: unknown): boolean => scoresByName.has(name);

/** The usual spelling of abbreviations that records write differently. */
const abbreviations: Record<string, string> = { PHQ9: 'PHQ-9', PQL: 'PedsQL' };

/** Translates the title of a questionnaire or the name of a score. Returns undefined for all other names. */
export function assessmentName(name: string): string | undefined {
  const score = scoresByName.get(name)?.part;
  if (score?.label) return translations[score.label];
  if (score) {
    const short = name.replace(/ Score$/, '');
    return fill(translations.score_name, { name: abbreviations[short] ?? short });
  }
  const slot = assessmentsByTitle.get(name)?.slot;
  return slot && translations[titleKey(slot)];
}

/** Returns the text key of a questionnaire's title. */
const titleKey = (slot: Slot): TextKey => (slot === 'ess' ? 'sleep_hygeine_label' : `assessment_${slot}`);

/** The unit of the measurements that store the questionnaire's scores. */
export const scoreUnit = ({ slot }: Assessment): string => (slot === 'ess' ? 'sum' : 'score');

export const countQuestions = ({ parts: [{ points }] }: Assessment): number => points.length;

/** Estimates the minutes that a questionnaire takes. */
export const estimateMinutes = (assessment: Assessment): number => Math.ceil(countQuestions(assessment) / 6);

/** Returns the indexes of the questions to ask after these answers, in their order. */
export const askedQuestions = (assessment: Assessment, answers: Answers): readonly number[] =>
  assessment.questionsFor?.(answers) ?? zeroTo(countQuestions(assessment) - 1);
