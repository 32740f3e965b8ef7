import { hasScreen } from '@/components/pages/hasScreen';
import type { ScreenName } from '@/domain/catalogues/route';
import type { HelpKey, HelpTexts } from '@/i18n/help';
import translations, { type TextKey } from '@/i18n/translations';

export interface HelpQuestion {
  q: string;
  a: string;
  /** Other words that find it. */
  words?: string;
}

export interface HelpSection {
  id: string;
  emoji: string;
  name: string;
  title: string;
  /** May be empty, as may be the list of questions. */
  des: string;
  queList: HelpQuestion[];
}

type Key = HelpKey | TextKey;

interface SectionRow {
  id: string;
  emoji: string;
  name: Key;
  /** Without it, the name. */
  title?: Key;
  des?: HelpKey;
  /** How the keys of questions and answers begin, with their numbers in order. */
  questions?: [question: string, answer: string, numbers: readonly number[]];
  last?: { q: HelpKey; a: HelpKey };
}

const upTo = (count: number): number[] => Array.from({ length: count }, (_, place) => place + 1);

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
  { id: 'report', emoji: '📊', name: 'reportsandlogs', questions: ['reportque', 'reportans', upTo(9)] },
  {
    id: 'symptoms',
    emoji: '🤒',
    name: 'symptomsandconditions',
    questions: ['symptomque', 'symptomans', upTo(3)],
  },
  {
    id: 'care_team',
    emoji: '🤝',
    name: 'careteam',
    questions: ['careteamque', 'careteamans', upTo(7)],
    last: { q: 'careteam_request_question', a: 'careteam_request_answer' },
  },
  { id: 'immunization', emoji: '💉', name: 'immunizations', des: 'immunizationdes' },
  {
    id: 'appointment',
    emoji: '📅',
    name: 'appointments',
    des: 'appointmentdes',
    questions: ['appointmentque', 'appointmentans', upTo(1)],
  },
  { id: 'goals', emoji: '🎯', name: 'goals', des: 'goalsdes' },
  { id: 'factors', emoji: '🧩', name: 'jfactor', questions: ['factorsque', 'factorsans', upTo(1)] },
  { id: 'account', emoji: '🔑', name: 'account', questions: ['accountques', 'accountans', upTo(5)] },
];

/** What an answer leads to has to be there. */
const needs: Partial<Record<HelpKey, ScreenName>> = {
  checkinques4: 'AdvanceModule',
  checkinques5: 'AdvanceModule',
  checkinques11: 'integrations',
  symptomque2: 'ConditionsSettingsScreen',
  immunizationdes: 'ImmunizationScreen',
};

const isTrue = (key: HelpKey): boolean => !needs[key] || hasScreen(needs[key]);

/** The sections in the person's language, with all that is true of this app. */
export function sectionsOf(texts: HelpTexts): HelpSection[] {
  const text = (key: Key): string => texts[key as HelpKey] ?? translations[key as TextKey];
  const questionsOf = ({ questions: [question, answer, numbers] = ['', '', []], last }: SectionRow) => [
    ...numbers
      .map((number) => ({ q: `${question}${number}` as HelpKey, a: `${answer}${number}` as HelpKey }))
      .filter(({ q }) => isTrue(q))
      .map(({ q, a }) => ({ q: text(q), a: text(a), words: texts[`${q}_words` as HelpKey] })),
    ...(last ? [{ q: text(last.q), a: text(last.a) }] : []),
  ];
  return rows
    .filter(({ des }) => !des || isTrue(des))
    .map((row) => ({
      id: row.id,
      emoji: row.emoji,
      name: text(row.name),
      title: text(row.title ?? row.name),
      des: row.des ? text(row.des) : '',
      queList: questionsOf(row),
    }));
}
