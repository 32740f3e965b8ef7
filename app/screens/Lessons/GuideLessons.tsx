/*
 * Finds the plan of the route in the user's plan list, and the template that its lessons come
 * from. Both are needed to show the lessons, so an empty state takes their place if either is
 * missing.
 */
import { observer } from 'mobx-react';
import { EmptyState } from '@/components/lists/EmptyState';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { planName } from '@/domain/plans/planList';
import { sameId } from '@/domain/basics/same';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { findTemplateId } from './Course';
import { PlanLessons } from './PlanLessons';

/** The page with the lessons of a guided plan. */
function GuideLessons({ route }: ScreenProps<'GuideLessons'>) {
  const { plan_id: planId } = route.params;
  const templateId = findTemplateId(planId);
  // PlanLessons gets the `key` of the entry found here, not the id from the route.
  const plan = GlobalStore.responses.planlist.find(({ key }) => sameId(key, planId));
  return (
    <Screen back title={translations.lessons_header} subtitle={plan && planName(plan)}>
      {plan && templateId ? (
        <PlanLessons planId={plan.key} templateId={templateId} />
      ) : (
        <EmptyState icon="book" title={translations.lessons_not_here} />
      )}
    </Screen>
  );
}
export default observer(GuideLessons);
