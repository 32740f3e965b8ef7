import { render, screen } from '@testing-library/react';
import type { PlanOccurrence } from '@/domain/records/dayReminders';
import { ReminderRow } from './ReminderRow';
import type { TodayModel } from './TodayModel';

test('names the plan in the labels of the controls if two people have the same reminder', () => {
  const mood = { reminder_type: 'plan_reminder', type: 12, plan_name: 'backend_mood', isBuiltIn: true };
  const model = {} as TodayModel;
  for (const stack_name of ['Heart', 'Mum']) {
    const reminder = { ...mood, stack_name, time: '2026-05-22 19:00:00' } as PlanOccurrence;
    render(<ReminderRow {...{ reminder, model }} isDone={false} canSnooze hasCircle canOpen showsPlan />);
  }
  for (const name of ['Mood (Mum): Done', 'Remind me later: Mood (Mum)', 'Remind me later: Mood (Heart)'])
    expect(screen.getByLabelText(name)).toBeTruthy();
});
