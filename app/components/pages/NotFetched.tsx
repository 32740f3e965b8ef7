import translations from '@/i18n/translations';
import { EmptyState } from '../lists/EmptyState';

/** In place of what could not be fetched. */
export const NotFetched = ({ onRetry }: { onRetry: () => void }) => (
  <EmptyState
    icon="offline"
    title={translations.network_error}
    subTitle={translations.connect_to_the_internet}
    btnText={translations.retry}
    btnPress={onRetry}
  />
);
