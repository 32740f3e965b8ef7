import { found } from '@/components/choices/GroupedPicker';
import { SymptomChoices } from './SymptomChoices';

test('whoever says what bothers them in their own words finds it among the first steps', () => {
  const { groups } = new SymptomChoices([{ id: 2, name: 'Fatigue' }]);
  const named = (said: string) => found(groups, said).flatMap(({ data }) => data.map(({ name }) => name));
  expect([named('tired'), named('tooth pain')]).toEqual([['Fatigue'], ['Toothache']]);
});
