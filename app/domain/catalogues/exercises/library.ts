import type { Exercise } from '@/domain/records/catalogueRecords';
import { equipment, exerciseRows, muscleNames, stops, type ExerciseRow } from './catalogue';

/** The exercises are told in English and German; whoever reads another language gets English. */
const spoken = (language: string | null | undefined) => (language === 'gr' ? 'gr' : 'en');

const byId = new Map(exerciseRows.map((row) => [row.id, row]));

export const exerciseRow = (id: unknown): ExerciseRow | undefined => byId.get(Number(id));

export function exerciseIn(language: string | null | undefined, row: ExerciseRow): Exercise {
  const code = spoken(language);
  const { title, intro, steps, benefits } = row[code];
  return {
    id: row.id,
    title,
    muscle_group: row.muscles,
    primer: intro,
    equipment: row.equipment.map((thing) => equipment[thing][code]).join(', '),
    steps: steps.join('\n'),
    benefits,
    variations: row.variations.map((id) => byId.get(id)![code].title).join(', '),
    img: null,
    images: null,
  };
}

export const exercisesIn = (language: string | null | undefined): Exercise[] =>
  exerciseRows.map((row) => exerciseIn(language, row));

export const stopText = (language: string | null | undefined, { stop }: ExerciseRow): string =>
  stops[stop][spoken(language)];

export const partsOf = (text: string | null | undefined, separator = ','): string[] =>
  (text ?? '')
    .split(separator)
    .map((part) => part.trim())
    .filter(Boolean);

/** The muscles' names to read. */
export const musclesIn = (language: string | null | undefined, { muscle_group }: Exercise): string[] =>
  partsOf(muscle_group).map((name) => (spoken(language) === 'gr' ? (muscleNames[name] ?? name) : name));

const plain = (title: string): string => title.toLowerCase().replaceAll('-', ' ').replace(/\s+/g, ' ').trim();

const byTitle = new Map(
  // The first of a title counts.
  [...exerciseRows].reverse().flatMap((row) => [row.gr, row.en].map(({ title }) => [plain(title), row])),
);

/** The exercise that an activity is named after, in either language. */
export const findByTitle = (title: string | null | undefined): ExerciseRow | undefined =>
  byTitle.get(plain(title ?? ''));

const mostRelated = 10;

/** Others for one of its muscles, in the catalogue's order. */
export function relatedTo({ id, muscle_group }: Exercise): ExerciseRow[] {
  const muscles = partsOf(muscle_group);
  const isRelated = (row: ExerciseRow) => row.id !== id && muscles.some((name) => row.muscles.includes(name));
  return exerciseRows.filter(isRelated).slice(0, mostRelated);
}

export const variationsOf = ({ id, variations }: Exercise): ExerciseRow[] => {
  const found = partsOf(variations).map(findByTitle);
  return [...new Set(found)].filter((row): row is ExerciseRow => !!row && row.id !== id);
};
