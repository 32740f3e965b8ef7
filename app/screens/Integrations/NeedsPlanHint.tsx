import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { Hint } from '@/components/lists/Hint';
import type { Navigation } from '@/components/pages/navigation';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** Asks the user to create a care plan if they have none of their own: imported data needs one. */
export const NeedsPlanHint = observer(function NeedsPlanHint() {
  const navigation = useNavigation<Navigation>();
  if (!GlobalStore.lacksHealthPlan) return null;
  const makePlan = () => navigation.navigate('CarePlanMake', { isNew: true });
  return (
    <Hint
      tone="attention"
      text={translations.health_needs_plan}
      action={{ text: translations.create_care_plan, onPress: makePlan }}
    />
  );
});
