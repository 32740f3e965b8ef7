import { findChoices } from '@/components/choices/GroupedPicker';
import { SymptomChoices } from './SymptomChoices';

test("finds symptoms by everyday words, including rare ones that aren't listed", () => {
  const { groups } = new SymptomChoices([{ id: 2, name: 'Fatigue' }]);
  const findNames = (text: string) =>
    findChoices(groups, text).flatMap(({ data }) => data.map(({ name }) => name));
  expect([findNames('tired')[0], findNames('tooth pain')]).toEqual(['Fatigue', ['Toothache']]);
  // Rare symptoms are only found by a search.
  expect(findChoices(groups, '').flatMap(({ data }) => data.map(({ name }) => name))).not.toContain(
    'Dry mouth',
  );
  expect(findNames('cottonmouth')).toEqual(['Dry mouth']);
});
