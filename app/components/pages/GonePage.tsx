import { StackActions, useNavigation } from '@react-navigation/native';
import type { StackNavigation } from './navigation';
import translations from '@/i18n/translations';
import { EmptyState } from '../lists/EmptyState';
import type { IconName } from '../look/Icon';
import { Screen } from './Screen';

interface GonePageProps {
  title: string;
  icon: IconName;
  text: string;
}

/** In place of what was deleted on another phone while its page was open, or before an old link led there. */
export function GonePage({ title, icon, text }: GonePageProps) {
  const navigation = useNavigation<StackNavigation>();
  return (
    <Screen back title={title}>
      <EmptyState
        icon={icon}
        title={text}
        btnText={translations.back}
        btnPress={() => navigation.dispatch(StackActions.pop())}
      />
    </Screen>
  );
}
