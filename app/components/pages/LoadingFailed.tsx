import translations from '@/i18n/translations';
import { EmptyState } from '../lists/EmptyState';

/** Shown if loading has failed. Offers to try again. */
export const LoadingFailed = ({ onRetry }: { onRetry: () => void }) => (
  <EmptyState
    icon="offline"
    title={translations.network_error}
    subTitle={translations.connect_to_the_internet}
    btnText={translations.retry}
    btnPress={onRetry}
  />
);
