import { useNavigation } from '@react-navigation/native';
import translations from '@/i18n/translations';
import type { Navigation } from '../pages/navigation';
import { Question } from '../sheets/Question';

interface NoPlanQuestionProps {
  visible: boolean;
  onClose: () => void;
}

/** Asks a user without any care plan to create one first. */
export function NoPlanQuestion({ visible, onClose }: NoPlanQuestionProps) {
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
