import { act, render, screen } from '@testing-library/react';
import translations, { loadLanguage } from '@/i18n/translations';
import CarePlanMake from './CarePlanMake';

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
