import type { Exercise } from '@/domain/records/catalogueRecords';
import type { ExerciseTexts } from '@/i18n/exercises';
import { ownNames } from '@/i18n/lists/translatedNames';
import { commaText } from '@/i18n/punctuation';
import { displayName } from '../displayName';
import { exerciseRows, type ExerciseRow } from './catalogue';

const byId = new Map(exerciseRows.map((row) => [row.id, row]));

export const exerciseRow = (id: unknown): ExerciseRow | undefined => byId.get(Number(id));

/** Its name in the person's language. */
export const exerciseTitle = ({ name }: ExerciseRow): string => displayName(name);

/** An exercise as the service tells of one. */
export function exerciseIn(texts: ExerciseTexts, row: ExerciseRow): Exercise {
  const { intro, steps, benefits } = texts.exercises[row.id as keyof ExerciseTexts['exercises']];
  return {
    id: row.id,
    title: exerciseTitle(row),
    muscle_group: row.muscle_group,
    primer: intro,
    equipment: commaText(row.equipment.map((thing) => texts.equipment[thing])),
    steps: steps.join('\n'),
    benefits,
    variations: commaText(row.variations.map((id) => byId.get(id)!.name)),
    img: null,
    images: null,
  };
}

export const partsOf = (text: string | null | undefined, separator = ','): string[] =>
  (text ?? '')
    .split(separator)
    .map((part) => part.trim())
    .filter(Boolean);

/** The muscles' names to read. */
export const musclesIn = (texts: ExerciseTexts, { muscle_group }: Exercise): string[] =>
  partsOf(muscle_group).map((name) => (texts.muscles as Record<string, string>)[name] ?? name);

const plain = (title: string): string => title.toLowerCase().replaceAll('-', ' ').replace(/\s+/g, ' ').trim();

/** The exercise that an activity is named after, in any language that is here. */
export function findByTitle(title: string | null | undefined): ExerciseRow | undefined {
  const wanted = plain(title ?? '');
  return exerciseRows.find(({ name }) => [name, ...ownNames(name)].some((one) => plain(one) === wanted));
}

const mostRelated = 10;

/** Others for one of its muscles, in the catalogue's order. */
export function relatedTo({ id, muscle_group }: Exercise): ExerciseRow[] {
  const muscles = partsOf(muscle_group);
  const isRelated = (row: ExerciseRow) =>
    row.id !== id && muscles.some((name) => row.muscle_group.includes(name));
  return exerciseRows.filter(isRelated).slice(0, mostRelated);
}

export const variationsOf = ({ id, variations }: Exercise): ExerciseRow[] => {
  const found = partsOf(variations).map(findByTitle);
  return [...new Set(found)].filter((row): row is ExerciseRow => !!row && row.id !== id);
};
