import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { Button } from '@/components/buttons/Button';
import type { Navigation } from '@/components/pages/navigation';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import { pregnancyRelated } from '@/domain/records/healthRecords/condition';
import type { Id } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { records } from '@/store/records';

/**
 * Leads to the conditions, where a pregnancy is recorded. This ends the predictions of fertile days, and
 * suggestions that could harm. If there is a pregnancy already, the button leads to the list, to delete
 * it or to change its date.
 */
export const ConditionsButton = observer(({ planId }: { planId: Id | undefined }) => {
  const navigation = useNavigation<Navigation>();
  const isPregnancyRecorded = healthRecordsIn(records, 'condition').some(({ med_condition }) =>
    pregnancyRelated.includes(Number(med_condition)),
  );
  if (isPregnancyRecorded) {
    const open = () => navigation.navigate('ConditionsSettingsScreen');
    return <Button kind="quiet" text={translations.my_conditions} onPress={open} />;
  }
  const add = () => navigation.navigate('AddConditionSettingsScreen', { plan_id: planId });
  return <Button kind="quiet" text={translations.add_condition} onPress={add} />;
});
