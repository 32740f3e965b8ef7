/*
 * Checks that the heading follows the list of dependents in the store while the header stays
 * mounted.
 */
import { act, render, screen } from '@testing-library/react';
import translations from '@/i18n/translations';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { PersonHeader } from './PersonHeader';

const heading = () => screen.getByRole('heading').textContent;
/**
 * Replaces the whole list. `act` lets the observers redraw before the next check.
 */
const hear = (dependents: object[]) =>
  act(async () => GlobalStore.updateCaregiversAndDependents({ caregivers: [], dependents } as never));

test('names the owner of reports, but not after the sharing has ended', async () => {
  await journal.load();
  await hear([{ id: 1, user_id: 7, user: 'kim' }]);
  render(<PersonHeader userId={7} title={translations.others_reports} />);
  expect(heading()).toBe('kim’s reports');
  // Person 7 is no longer found, so the heading falls back to the general title.
  await hear([]);
  expect(heading()).toBe('Care team');
});
