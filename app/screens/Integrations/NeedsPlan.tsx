import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { Hint } from '@/components/lists/Hint';
import type { Navigation } from '@/components/pages/navigation';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** Without a care plan of the person's own, nothing that was read has anywhere to go. */
export const NeedsPlan = observer(function NeedsPlan() {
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
