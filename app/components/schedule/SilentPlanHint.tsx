import { observer } from 'mobx-react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '@/domain/same';
import type { CarePlanSummary, Id } from '@/domain/records';
import { planName } from '@/domain/plans/planList';
import translations from '@/i18n/translations';
import { CacheManager } from '@/services/CacheManager';
import GlobalStore from '@/store/GlobalStore';
import { Hint } from '../Hint';
import { switchReminders } from './reminderChanges';

/** Says that no reminder of the plan rings, and mends it. */
export const SilentPlanHint = observer(({ planId }: { planId: Id }) => {
  // Reading it looks again when a plan was switched.
  void GlobalStore.responseArray;
  const plans = CacheManager.getFromCache<CarePlanSummary[]>(apiEndpoints.GET_PLAN_LIST_STACK);
  const plan = plans.find(({ id }) => sameId(id, planId));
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
