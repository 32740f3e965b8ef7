import { hasScreen } from '@/components/pages/hasScreen';
import type { ScreenName } from '@/domain/catalogues/route';
import type { HelpKey, HelpTexts } from '@/i18n/help';
import translations, { type TextKey } from '@/i18n/translations';

export interface HelpQuestion {
  q: string;
  a: string;
  /** Synonyms for the search. */
  words?: string;
}

export interface HelpSection {
  id: string;
  emoji: string;
  name: string;
  title: string;
  /** The description. It may be empty, and so may the list of questions. */
  des: string;
  queList: HelpQuestion[];
}

type Key = HelpKey | TextKey;

interface SectionRow {
  id: string;
  emoji: string;
  name: Key;
  /** Defaults to the name. */
  title?: Key;
  des?: HelpKey;
  /** The prefixes of the text keys for questions and answers, and their numbers in the order on the page. */
  questions?: [question: string, answer: string, numbers: readonly number[]];
  lastQuestion?: { q: HelpKey; a: HelpKey };
}

const numbersUpTo = (count: number): number[] => Array.from({ length: count }, (_, place) => place + 1);

const rows: readonly SectionRow[] = [
  {
    id: 'care_plan',
    emoji: '🗂️',
    name: 'careplan',
    title: 'careplantitle',
    des: 'careplandes',
    questions: ['careques', 'careans', [1, 2, 3, 4, 5, 11, 6, 7, 8, 9, 10]],
  },
  {
    id: 'check_in',
    emoji: '✅',
    name: 'Checkins',
    title: 'checkintitle',
    des: 'checkindes',
    questions: ['checkinques', 'checkinans', [1, 2, 3, 14, 4, 5, 6, 7, 8, 9, 10, 11, 13, 15]],
  },
  {
    id: 'report',
    emoji: '📊',
    name: 'reportsandlogs',
    questions: ['reportque', 'reportans', numbersUpTo(9)],
  },
  {
    id: 'symptoms',
    emoji: '🤒',
    name: 'symptomsandconditions',
    questions: ['symptomque', 'symptomans', numbersUpTo(3)],
  },
  {
    id: 'care_team',
    emoji: '🤝',
    name: 'careteam',
    questions: ['careteamque', 'careteamans', numbersUpTo(7)],
    lastQuestion: { q: 'careteam_request_question', a: 'careteam_request_answer' },
  },
  { id: 'immunization', emoji: '💉', name: 'immunizations', des: 'immunizationdes' },
  {
    id: 'appointment',
    emoji: '📅',
    name: 'appointments',
    des: 'appointmentdes',
    questions: ['appointmentque', 'appointmentans', numbersUpTo(1)],
  },
  { id: 'goals', emoji: '🎯', name: 'goals', des: 'goalsdes' },
  { id: 'factors', emoji: '🧩', name: 'jfactor', questions: ['factorsque', 'factorsans', numbersUpTo(1)] },
  { id: 'account', emoji: '🔑', name: 'account', questions: ['accountques', 'accountans', numbersUpTo(5)] },
];

/** Texts that mention a screen. They are hidden if this build doesn't have it. */
const requiredScreens: Partial<Record<HelpKey, ScreenName>> = {
  checkinques4: 'AdvanceModule',
  checkinques5: 'AdvanceModule',
  checkinques11: 'integrations',
  symptomque2: 'ConditionsSettingsScreen',
  immunizationdes: 'ImmunizationScreen',
};

const isAvailable = (key: HelpKey): boolean => !requiredScreens[key] || hasScreen(requiredScreens[key]);

/** Creates the sections from the texts of a language, without those that don't apply to this build. */
export function createHelpSections(texts: HelpTexts): HelpSection[] {
  const text = (key: Key): string => texts[key as HelpKey] ?? translations[key as TextKey];
  const questionsOf = ({
    questions: [question, answer, numbers] = ['', '', []],
    lastQuestion,
  }: SectionRow) => [
    ...numbers
      .map((number) => ({ q: `${question}${number}` as HelpKey, a: `${answer}${number}` as HelpKey }))
      .filter(({ q }) => isAvailable(q))
      .map(({ q, a }) => ({ q: text(q), a: text(a), words: texts[`${q}_words` as HelpKey] })),
    ...(lastQuestion ? [{ q: text(lastQuestion.q), a: text(lastQuestion.a) }] : []),
  ];
  return rows
    .filter(({ des }) => !des || isAvailable(des))
    .map((row) => ({
      id: row.id,
      emoji: row.emoji,
      name: text(row.name),
      title: text(row.title ?? row.name),
      des: row.des ? text(row.des) : '',
      queList: questionsOf(row),
    }));
}
