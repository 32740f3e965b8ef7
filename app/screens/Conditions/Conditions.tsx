import { observer } from 'mobx-react';
import { useState } from 'react';
import { NoPlanQuestion } from '@/components/choices/NoPlanQuestion';
import { Row } from '@/components/lists/Row';
import type { ScreenProps } from '@/components/pages/navigation';
import { OthersRecords } from '@/components/records/OthersRecords';
import { RecordsPage } from '@/components/records/RecordsPage';
import { dayIn } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import { planName } from '@/domain/plans/planList';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import type { Condition } from '@/domain/records/healthRecords/condition';
import { dateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { planOfCondition } from './ConditionDraft';

/** Sorts conditions by the day of the diagnosis, latest first. Those without a day come last. */
const sortLatestFirst = (rows: readonly Condition[]): Condition[] =>
  [...rows].sort((a, b) => (dayIn(b.med_time) ?? '').localeCompare(dayIn(a.med_time) ?? ''));

/** Lists the user's conditions, or those of somebody else, read-only. */
function Conditions({ navigation, route }: ScreenProps<'ConditionsSettingsScreen'>) {
  const { dependent } = route.params ?? {};
  const [others] = useState(() =>
    dependent === undefined ? undefined : new OthersRecords('condition', dependent),
  );
  const [needsPlan, setNeedsPlan] = useState(false);
  const rows = sortLatestFirst(others ? others.rows : healthRecordsIn(records, 'condition'));
  /** Opens the page for a new condition. Without a care plan, asks to create that first. */
  const add = () => {
    if (GlobalStore.responses.planlist.length === 0) setNeedsPlan(true);
    else navigation.navigate('AddConditionSettingsScreen');
  };
  return (
    <>
      <RecordsPage
        kind="condition"
        others={others}
        groups={[{ data: rows }]}
        keyOf={({ users_med_conditions_id }) => users_med_conditions_id}
        renderRow={(condition) => (
          <ConditionRow
            condition={condition}
            isOwn={!others}
            onOpen={() =>
              navigation.navigate('ConditionDetails', { id: condition.users_med_conditions_id, dependent })
            }
          />
        )}
        extraData={GlobalStore.responses}
        onAdd={add}
      />
      <NoPlanQuestion visible={needsPlan} onClose={() => setNeedsPlan(false)} />
    </>
  );
}
export default observer(Conditions);

interface ConditionRowProps {
  condition: Condition;
  /** True for the user's conditions. Each should belong to one of their care plans. */
  isOwn: boolean;
  onOpen: () => void;
}

/**
 * A condition in the list, with its day and its plan. If one of the user's own has no plan, the row asks for
 * it.
 */
function ConditionRow({ condition, isOwn, onOpen }: ConditionRowProps) {
  const since = dayIn(condition.med_time);
  const plan = isOwn && planOfCondition(condition);
  const planText = plan ? planName(plan) : condition.stack_name;
  const state = [since && dateText(since), planText].filter(Boolean).join(' · ');
  return (
    <Row
      whole
      emoji="🩺"
      name={displayName(condition.name)}
      state={state}
      problem={isOwn && !plan ? translations.Select_Care_Plan : undefined}
      onPress={onOpen}
    />
  );
}
