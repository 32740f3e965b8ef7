import { act, fireEvent, render, screen } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import translations, { loadLanguage } from '@/i18n/translations';
import { journal } from '@/services/data';
import CarePlanMake from './CarePlanMake';

test('of two children with an antibiotic, each has a plan that is called otherwise', async () => {
  await journal.load();
  await journal.change('server', (all) =>
    all.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: 1, name: 'Antibiotic' }]),
  );
  const navigate = jest.fn();
  render(<CarePlanMake navigation={{ navigate } as never} route={{} as never} />);
  const name = (text: string) => {
    fireEvent.change(screen.getByRole('textbox', { name: 'Name' }), { target: { value: text } });
    fireEvent.click(screen.getByRole('button', { name: 'Continue' }));
  };
  name('antibiotic ');
  screen.getByText('You already have a plan called “antibiotic”.');
  expect(navigate).not.toHaveBeenCalled();
  name('Mia: antibiotic');
  expect(navigate).toHaveBeenCalled();
});

test('whoever has chosen another language elsewhere reads the whole page in it', async () => {
  render(<CarePlanMake navigation={{} as never} route={{} as never} />);
  screen.getByText('Name your care plan');
  await act(async () => {
    await loadLanguage('gr');
    translations.setLanguage('gr');
  });
  screen.getByText('Gib deinem Plan einen Namen');
  screen.getByText('Für wen ist es?');
});
