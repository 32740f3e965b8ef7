import { useNavigation } from '@react-navigation/native';
import translations from '@/i18n/translations';
import type { Navigation } from '../pages/navigation';
import { Question } from '../sheets/Question';

interface PlanFirstProps {
  visible: boolean;
  onClose: () => void;
}

/** Said to somebody without any care plan, before they begin what belongs to one. */
export function PlanFirst({ visible, onClose }: PlanFirstProps) {
  const navigation = useNavigation<Navigation>();
  return (
    <Question
      visible={visible}
      title={translations.placeholder_planlist_title}
      text={translations.placeholder_planlist_subtitle}
      no={translations.cancel}
      yes={translations.placeholder_planlist_btnText}
      onYes={() => navigation.navigate('CarePlanMake', { isNew: true })}
      onClose={onClose}
    />
  );
}
