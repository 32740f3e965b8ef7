import { observer } from 'mobx-react';
import { EmptyState } from '@/components/lists/EmptyState';
import { SkeletonRows } from '@/components/look/Skeleton';
import translations from '@/i18n/translations';
import type { StoreVisit } from './StoreVisit';

/**
 * Shown as long as the store's list was never loaded: a skeleton, or after a failed request a button to
 * retry.
 */
export const StorePlaceholder = observer(({ visit: { outcome, refresh } }: { visit: StoreVisit }) => {
  if (outcome === null) return <SkeletonRows count={5} />;
  const isOffline = outcome === 'offline';
  return (
    <EmptyState
      icon={isOffline ? 'offline' : 'warning'}
      title={isOffline ? translations.no_internet_lable : translations.Store_Beta}
      subTitle={translations.retrieving_store_items}
      btnText={translations.retry}
      btnPress={() => void refresh()}
    />
  );
});
