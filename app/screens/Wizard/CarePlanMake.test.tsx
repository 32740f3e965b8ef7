import { act, fireEvent, render, screen } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import translations, { loadLanguage } from '@/i18n/translations';
import { journal } from '@/services/data';
import CarePlanMake from './CarePlanMake';

test('asks for another name if a plan with this name exists', async () => {
  await journal.load();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: 1, name: 'Antibiotic' }]),
  );
  const navigate = jest.fn();
  render(<CarePlanMake navigation={{ navigate } as never} route={{} as never} />);
  const submitName = (text: string) => {
    fireEvent.change(screen.getByRole('textbox', { name: 'Name' }), { target: { value: text } });
    fireEvent.click(screen.getByRole('button', { name: 'Continue' }));
  };
  submitName('antibiotic ');
  screen.getByText('You already have a plan called “antibiotic”.');
  expect(navigate).not.toHaveBeenCalled();
  submitName('Mia: antibiotic');
  expect(navigate).toHaveBeenCalled();
});

test('shows all texts in a newly loaded language', async () => {
  render(<CarePlanMake navigation={{} as never} route={{} as never} />);
  screen.getByText('Name your care plan');
  await act(async () => {
    await loadLanguage('gr');
    translations.setLanguage('gr');
  });
  screen.getByText('Gib deinem Plan einen Namen');
  screen.getByText('Für wen ist es?');
});
