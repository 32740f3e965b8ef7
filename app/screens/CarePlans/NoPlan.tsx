import { EmptyState } from '@/components/lists/EmptyState';
import type { Navigation } from '@/components/pages/navigation';
import translations from '@/i18n/translations';

/** Shown if the user has no care plan. */
export const NoPlan = ({ navigation }: { navigation: Pick<Navigation, 'navigate'> }) => (
  <EmptyState
    emoji="🌱"
    title={translations.placeholder_planlist_title}
    subTitle={translations.placeholder_planlist_subtitle}
    btnText={translations.placeholder_planlist_btnText}
    btnPress={() => navigation.navigate('CarePlanMake', { isNew: true })}
  />
);
