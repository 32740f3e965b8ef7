/*
 * Renders the links with a seeded journal and presses the reminder row twice, with a save that
 * first fails and then succeeds. Navigation is replaced by a mock, so the test can count how often
 * a screen was opened.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { assessmentById } from '@/domain/catalogues/assessments';
import { journal } from '@/services/data';
import { AssessmentLinks } from './AssessmentLinks';
import { QuestionnaireStep } from './QuestionnaireStep';

const mockNavigate = jest.fn();
// Jest moves this call above the imports. The `mock` prefix permits the reference to
// `mockNavigate`, which is read only when the component renders.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ navigate: mockNavigate }),
}));
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

test('saves the score before it opens the reminder, and stays if that fails', async () => {
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: 7, name: 'Calm' }]);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [{ id: 7, name: 'Calm', custom_fields: [] }],
    });
  });
  // The first save resolves to false, later ones to true.
  const onLeave = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  const step = new QuestionnaireStep({ isNormal: true });
  render(<AssessmentLinks step={step} assessment={assessmentById(5)!} onBeforeLeave={onLeave} />);
  const pressReminderRow = () =>
    act(async () => void fireEvent.click(screen.getByRole('button', { name: 'Remind me to take it' })));
  await pressReminderRow();
  // One save was tried, and no screen opened.
  expect([onLeave.mock.calls.length, mockNavigate.mock.calls.length]).toEqual([1, 0]);
  await pressReminderRow();
  expect([onLeave.mock.calls.length, mockNavigate.mock.calls.length]).toEqual([2, 1]);
});
