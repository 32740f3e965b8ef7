import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { planName } from '@/domain/plans/planList';
import { sameId } from '@/domain/basics/same';
import type { Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import type { FormerPlan } from '@/store/plans';
import { readStored, writeStored } from '@/store/stored';
import { Hint } from '../lists/Hint';

interface FormerPlanHintProps {
  /** The plan that the page shows. There is no hint if it is the former plan. */
  shownPlan?: Id;
  /** Hides the button, because the user has already entered something for the new plan. */
  hasEntries?: boolean;
  /** Called with the plan's name when the user returns to the former plan. */
  onBack?: (name: string) => void;
  /** Another hint, shown while this one isn't needed. */
  children?: React.ReactNode;
}

/**
 * Shown after a new plan has replaced the current one, as the user's medications seem to be gone. Names the
 * former plan and switches back to it.
 */
export const FormerPlanHint = observer(function FormerPlanHint({
  shownPlan,
  hasEntries,
  onBack,
  children,
}: FormerPlanHintProps) {
  const { user_default_plan: current, responses } = GlobalStore;
  const [former, setFormer] = useState<FormerPlan | null>(null);
  useEffect(() => {
    readStored<FormerPlan>('formerPlan').then((stored) => setFormer(stored ?? null), reportError);
  }, [current]);
  const isStillNew = former !== null && sameId(journal.currentId(former.replacedBy), current);
  const plan = isStillNew && responses.planlist.find(({ key }) => sameId(key, journal.currentId(former.id)));
  if (!plan || sameId(plan.key, shownPlan)) return children;
  if (former.isOwn && !GlobalStore.isOwnPlan(plan.key)) return children;
  const name = planName(plan);
  // With several other plans, the user's medications may be in any of them.
  const hasSeveralOthers = GlobalStore.ownPlans.filter(({ key }) => !sameId(key, current)).length > 1;
  const goBack = () => {
    void GlobalStore.turnToPlan(plan.key);
    onBack?.(name);
  };
  const dismiss = () => {
    setFormer(null);
    void writeStored('formerPlan', null);
  };
  return (
    <Hint
      icon="plan"
      text={hasSeveralOthers ? translations.former_plans : fill(translations.former_plan, { name })}
      action={
        hasEntries ? undefined : { text: fill(translations.former_plan_back, { name }), onPress: goBack }
      }
      onClose={dismiss}
    />
  );
});
