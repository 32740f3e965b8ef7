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
 * To where somebody says that they are pregnant: that condition ends fertile days, and suggestions that would harm. Once it is there,
 * the way leads to the list: after a wrong test it is deleted there, and for a later pregnancy it gets its new day, as each condition
 * stands there once.
 */
export const ToConditions = observer(({ planId }: { planId: Id | undefined }) => {
  const navigation = useNavigation<Navigation>();
  const isKnown = healthRecordsIn(records, 'condition').some(({ med_condition }) =>
    pregnancyRelated.includes(Number(med_condition)),
  );
  if (isKnown) {
    const open = () => navigation.navigate('ConditionsSettingsScreen');
    return <Button kind="quiet" text={translations.my_conditions} onPress={open} />;
  }
  const add = () => navigation.navigate('AddConditionSettingsScreen', { plan_id: planId });
  return <Button kind="quiet" text={translations.add_condition} onPress={add} />;
});
