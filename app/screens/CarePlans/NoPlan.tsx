import { EmptyState } from '@/components/lists/EmptyState';
import type { Navigation } from '@/components/pages/navigation';
import translations from '@/i18n/translations';

/** What somebody without any care plan sees. */
export const NoPlan = ({ navigation }: { navigation: Pick<Navigation, 'navigate'> }) => (
  <EmptyState
    emoji="🌱"
    title={translations.placeholder_planlist_title}
    subTitle={translations.placeholder_planlist_subtitle}
    btnText={translations.placeholder_planlist_btnText}
    btnPress={() => navigation.navigate('CarePlanMake', { isNew: true })}
  />
);
