import { EmptyState } from '@/components/EmptyState';
import type { Navigation } from '@/components/navigation';
import { apiEndpoints } from '@/config/apiEndpoints';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { record } from '@/store/records';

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

let hasLedThere = false;

/** Leads somebody without a plan to making one: once after a start, so that nobody is caught in it. */
export function leadToFirstPlan(lead: () => void): void {
  const isKnown = record(apiEndpoints.GET_PLAN_LIST_STACK) !== undefined;
  if (hasLedThere || !isKnown || GlobalStore.responses.planlist.length > 0) return;
  hasLedThere = true;
  lead();
}
