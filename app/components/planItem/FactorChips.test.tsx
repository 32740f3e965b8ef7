import { fireEvent, render, screen } from '@testing-library/react';
import { builtInCategories } from '@/domain/catalogues/factors/builtIn';
import translations from '@/i18n/translations';
import { factorGroup } from '@/domain/catalogues/factors/catalogue';
import { ChipGroup, FactorChips } from './FactorChips';

const factor = (id: number, name: string) => ({ id, name, category_id: 1, category_title: 'Day' });
const builtIn = builtInCategories
  .flatMap(({ factors }) => factors)
  .slice(0, 16)
  .map(([id, , name]) => factor(id, translations[name]));
const own = ['Pollen', 'Night shift', 'Visit', 'Garden'].map((name, place) => factor(90_001 + place, name));

test('hides some built-in factors of a long group, but none of the user’s own', () => {
  render(
    <ChipGroup
      label="Day"
      tracker="factors"
      factors={[...builtIn, ...own]}
      isChosen={() => false}
      onPress={jest.fn()}
    />,
  );
  const names = () => screen.getAllByRole('checkbox').map((chip) => chip.getAttribute('aria-label'));
  expect(names()).toEqual([...builtIn.slice(0, 12), ...own].map(({ name }) => expect.stringContaining(name)));
  fireEvent.click(screen.getByRole('button', { name: translations.factors_more }));
  expect(names()).toHaveLength(20);
});

test('deselects the factors of a group that the user hides, and offers to show it again', () => {
  const feelings = factorGroup({ get: () => undefined }, 100);
  const [happy] = feelings.data;
  const press = jest.fn();
  const chips = (enable: boolean) => (
    <FactorChips
      canHide
      group={{ ...feelings, enable }}
      title="What does it feel like?"
      tracker="mood"
      chosen={[happy, factor(1, 'Rain')]}
      onPress={press}
    />
  );
  const { rerender } = render(chips(true));
  rerender(chips(false));
  expect(press.mock.calls).toEqual([[happy]]);
  expect(screen.queryByRole('checkbox')).toBeNull();
  screen.getByRole('button', { name: /^Show/ });
});
