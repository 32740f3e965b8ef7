/*
 * Loads another person's plans through SharedRecords and lets ListedPlans turn them into
 * searchable cards. A single plan is shown directly in place of the list; otherwise pressing a row
 * opens the plan, with the owner's id sent along.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { EmptyState } from '@/components/lists/EmptyState';
import { RecordList } from '@/components/lists/RecordList';
import type { Navigation } from '@/components/pages/navigation';
import { SharedPage } from '@/components/pages/SharedPage';
import { LivePersonPage } from '@/components/pages/LivePersonPage';
import type { CarePlan, Id } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { OthersPlanView } from '@/screens/CarePlanView/OthersPlanView';
import { fetchSharedPlans } from '@/services/othersRecords';
import { SharedRecords } from '@/store/SharedRecords';
import { ListedPlans } from './ListedPlans';
import { NoPlanFound, PlanRow, PlanSearch } from './PlanRows';

interface OthersPlansProps {
  /** The user id of the plans' owner. */
  dependent: Id | string;
  navigation: Navigation;
}

/**
 * The care plans of somebody whom the user looks after, read-only. If there is only one, it opens at
 * once.
 */
export const OthersPlans = observer(({ dependent, navigation }: OthersPlansProps) => {
  // The state's initializer runs once, so later renders keep the same loader and do not start
  // over. It also captures the first dependent, which therefore has to stay the same while this is
  // mounted. An answer without stacks counts as an empty list, not as one still loading.
  const [shared] = useState(
    () =>
      new SharedRecords<CarePlan[]>(
        () => fetchSharedPlans(dependent),
        (answer) => answer?.stacks ?? [],
      ),
  );
  const [list] = useState(() => new ListedPlans(shared));
  const { plans, foundPlans } = list;
  // This looks at all plans and not at the found ones, so a search with a single hit does not open
  // that plan.
  if (plans?.length === 1) {
    const [{ id, name }] = plans;
    // The key gives a different plan a fresh view if the only plan is replaced by another after a
    // reload.
    return (
      <LivePersonPage userId={dependent} reload={shared.load}>
        <OthersPlanView key={id} planId={id} dependent={dependent} name={name} navigation={navigation} />
      </LivePersonPage>
    );
  }
  // This branch also covers the time before plans are loaded. Once there are plans, an empty list
  // can only come from the search, hence the two different messages.
  return (
    <SharedPage of={shared} userId={dependent} title={translations.others_plans}>
      <RecordList
        groups={[{ data: foundPlans }]}
        keyOf={(plan) => plan.id}
        renderRow={(plan) => (
          <PlanRow
            plan={plan}
            onPress={() =>
              navigation.navigate('CarePlanView', { plan_id: plan.id, plan_name: plan.name, dependent })
            }
          />
        )}
        header={list.canSearch ? <PlanSearch list={list} /> : undefined}
        empty={
          plans?.length ? (
            <NoPlanFound list={list} />
          ) : (
            <EmptyState emoji="🌱" title={translations.no_careplan_found} />
          )
        }
      />
    </SharedPage>
  );
});
