import { StackActions, useNavigation } from '@react-navigation/native';
import type { StackNavigation } from './navigation';
import translations from '@/i18n/translations';
import { EmptyState } from '../lists/EmptyState';
import type { IconName } from '../look/Icon';
import { Screen } from './Screen';

interface DeletedPageProps {
  title: string;
  icon: IconName;
  text: string;
}

/**
 * Shown if the page's record was deleted, for example on another phone or before the user followed an old
 * link.
 */
export function DeletedPage({ title, icon, text }: DeletedPageProps) {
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
