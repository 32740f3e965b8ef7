import { observer } from 'mobx-react';
import { findPlan } from '@/domain/planItems/itemViews';
import type { Id } from '@/domain/records/records';
import { planName } from '@/domain/plans/planList';
import translations from '@/i18n/translations';
import { records } from '@/store/records';
import { Hint } from '../lists/Hint';
import { switchReminders } from './reminderChanges';

/** Tells that the plan's reminders are off, with a button to switch them on. */
export const PlanRemindersOffHint = observer(({ planId }: { planId: Id }) => {
  const plan = findPlan(records, planId);
  // In `send_reminders`, 0 means on.
  if (!plan || Number(plan.send_reminders ?? 0) === 0) return null;
  const turnOn = () => void switchReminders(plan.id, planName(plan), true);
  return (
    <Hint
      tone="attention"
      icon="bellOff"
      text={translations.plan_reminders_off}
      action={{ text: translations.enable, onPress: turnOn }}
    />
  );
});
