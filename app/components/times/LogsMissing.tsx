import { observer } from 'mobx-react';
import { rangeText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { LogDays } from '@/store/LogDays';
import { EmptyState } from '../lists/EmptyState';
import { NotShared } from '../pages/NotShared';

/** Shown instead of a chart while its logs are missing, as nobody knows whether anything was logged. */
export const LogsMissing = observer(({ days, onRetry }: { days: LogDays; onRetry: () => void }) => {
  const { missing, source } = days;
  if (source.userId !== undefined) {
    const outcome = GlobalStore.isConnected ? 'failed' : 'offline';
    return <NotShared userId={source.userId} outcome={outcome} onRetry={onRetry} />;
  }
  return (
    <EmptyState
      emoji="☁️"
      title={missing && fill(translations.days_not_here, { days: rangeText(missing) })}
      subTitle={translations.days_not_here_hint}
      btnText={translations.retry}
      btnPress={onRetry}
    />
  );
});
