import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { planName } from '@/domain/plans/planList';
import { sameId } from '@/domain/basics/same';
import type { Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { formerPlanKey, type FormerPlan } from '@/store/plans';
import { readStored, writeStored } from '@/store/stored';
import { Hint } from '../lists/Hint';

interface FormerPlanHintProps {
  /** The plan that the page shows: nobody has to be led back to it. */
  shown?: Id;
  /** The page can't turn to another plan now: something was entered for the new one. */
  isBound?: boolean;
  /** The person goes on with the former plan, which has that name. */
  onBack?: (name: string) => void;
  /** Another hint, which waits while this one is there. */
  children?: React.ReactNode;
}

/** A new plan took the place of the current one, and what somebody takes seems to be gone: says where it is, and leads back. */
export const FormerPlanHint = observer(function FormerPlanHint({
  shown,
  isBound,
  onBack,
  children,
}: FormerPlanHintProps) {
  const { user_default_plan: current, responses } = GlobalStore;
  const [former, setFormer] = useState<FormerPlan | null>(null);
  useEffect(() => {
    readStored<FormerPlan>(formerPlanKey).then((stored) => setFormer(stored ?? null), reportError);
  }, [current]);
  const isStillNew = former !== null && sameId(journal.currentId(former.replacedBy), current);
  const plan = isStillNew && responses.planlist.find(({ key }) => sameId(key, journal.currentId(former.id)));
  if (!plan || sameId(plan.key, shown)) return children;
  if (former.isOwn && !GlobalStore.isOwnPlan(plan.key)) return children;
  const name = planName(plan);
  const goBack = () => {
    void GlobalStore.turnToPlan(plan.key);
    onBack?.(name);
  };
  const putAway = () => {
    setFormer(null);
    writeStored(formerPlanKey, null).catch(reportError);
  };
  return (
    <Hint
      icon="plan"
      text={fill(translations.former_plan, { name })}
      action={isBound ? undefined : { text: fill(translations.former_plan_back, { name }), onPress: goBack }}
      onClose={putAway}
    />
  );
});
