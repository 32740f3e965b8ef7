import { findChoices } from '@/components/choices/GroupedPicker';
import { SymptomChoices } from './SymptomChoices';

test('whoever says what bothers them in their own words finds it among the first steps', () => {
  const { groups } = new SymptomChoices([{ id: 2, name: 'Fatigue' }]);
  const named = (said: string) =>
    findChoices(groups, said).flatMap(({ data }) => data.map(({ name }) => name));
  expect([named('tired')[0], named('tooth pain')]).toEqual(['Fatigue', ['Toothache']]);
  // Too rare to be listed there
  expect(findChoices(groups, '').flatMap(({ data }) => data.map(({ name }) => name))).not.toContain(
    'Dry mouth',
  );
  expect(named('cottonmouth')).toEqual(['Dry mouth']);
});
