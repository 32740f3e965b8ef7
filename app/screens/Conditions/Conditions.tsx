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

/** The latest first; those without a day follow. */
const latestFirst = (rows: readonly Condition[]): Condition[] =>
  [...rows].sort((one, other) => (dayIn(other.med_time) ?? '').localeCompare(dayIn(one.med_time) ?? ''));

/** All conditions of the person, or somebody else's, to read. */
function Conditions({ navigation, route }: ScreenProps<'ConditionsSettingsScreen'>) {
  const { dependent } = route.params ?? {};
  const [others] = useState(() =>
    dependent === undefined ? undefined : new OthersRecords('condition', dependent),
  );
  const [needsPlan, setNeedsPlan] = useState(false);
  const rows = latestFirst(others ? others.rows : healthRecordsIn(records, 'condition'));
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
  /** Then it belongs to one of the person's care plans. */
  isOwn: boolean;
  onOpen: () => void;
}

function ConditionRow({ condition, isOwn, onOpen }: ConditionRowProps) {
  const since = dayIn(condition.med_time);
  const plan = isOwn && planOfCondition(condition);
  const whose = plan ? planName(plan) : condition.stack_name;
  const state = [since && dateText(since), whose].filter(Boolean).join(' · ');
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
