import { nutrientSections } from '@/domain/catalogues/nutrients';
import translations, { addTexts } from '../translations';
import germanLists from '../gr/lists';
import { addListTexts } from './listTexts';
import { nutrientName } from './nutrients';

test('every translated name belongs to a nutrient or a group, and is shown in its language', () => {
  expect(nutrientName('Iron')).toBe('Iron');
  addListTexts('gr', germanLists);
  addTexts('gr', {});
  translations.setLanguage('gr');
  expect(['Iron', 'Vitamins', 'Vitamin C'].map(nutrientName)).toEqual(['Eisen', 'Vitamine', 'Vitamin C']);
  const known = nutrientSections.flatMap(({ title, data }) => [title, ...data.map(({ label }) => label)]);
  const translated = germanLists.nutrients
    .trim()
    .split('\n')
    .map((row) => row.split(' = ')[0]);
  expect(translated.filter((name) => !known.includes(name))).toEqual([]);
});
