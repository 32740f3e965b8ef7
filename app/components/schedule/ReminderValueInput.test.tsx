import { fireEvent, render, screen } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { timeText } from '@/domain/basics/dates';
import type { PlanOccurrence } from '@/domain/records/dayReminders';
import { journal } from '@/services/data';
import { quickLog } from '@/services/quickLog';
import { ReminderValueInput } from './ReminderValueInput';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
const asked = (plan_name: string, unit: string) =>
  ({
    reminder_type: 'plan_reminder',
    isMeasurement: true,
    stack_id: planId,
    plan_name,
    unit,
  }) as PlanOccurrence;

test.each([
  ['backend_weight', 'lbs', '96', '96 kg', { value: '211.6' }],
  ['backend_bp', 'mmhg', '13886', '138/86', { value: '138', lower: '86' }],
  ['backend_bp', 'mmhg', '12 8', '120/80', { value: '120', lower: '80' }],
])('offers what else the typed number may mean: %s, %s, %s', async (name, unit, typed, chip, given) => {
  await journal.load();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ id: planId, name: 'Heart' }] }),
  );
  const weight = { name: 'backend_weight', value: '212.4', unit: 'lbs', start_time: timeText() };
  await quickLog('measurement', weight, { planId, time: weight.start_time });
  const onChange = jest.fn();
  render(
    <ReminderValueInput reminder={asked(name, unit)} entered={{}} onChange={onChange} onUnit={jest.fn()} />,
  );
  const fields = screen.getAllByRole('textbox');
  typed.split(' ').forEach((value, place) => {
    fireEvent.change(fields[place], { target: { value } });
    fireEvent.blur(fields[place]);
  });
  fireEvent.click(screen.getByRole('button', { name: chip }));
  expect(onChange).toHaveBeenLastCalledWith(given);
});
