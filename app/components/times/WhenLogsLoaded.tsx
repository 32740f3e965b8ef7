import { observer } from 'mobx-react';
import type { ReactNode } from 'react';
import { rangeText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import type { LogDays } from '@/store/LogDays';
import { Card } from '../look/Card';
import { Skeleton, SkeletonShape } from '../look/Skeleton';
import { AppText } from '../look/texts';

/**
 * Wraps figures and charts that are computed from logs. Shows placeholders while logs are loading, and names
 * the days that can't be loaded.
 */
export const WhenLogsLoaded = observer(({ days, children }: { days: LogDays; children: ReactNode }) =>
  days.isLoading ? (
    <ChartPlaceholder />
  ) : (
    <>
      <MissingDays days={days} />
      {children}
    </>
  ),
);

/** "The logs from 1–9 May aren’t on this phone yet" */
export const MissingDays = observer(({ days: { missing } }: { days: LogDays }) =>
  missing ? (
    <AppText type="note" style={{ textAlign: 'center' }}>
      {fill(translations.days_not_here, { days: rangeText(missing) })}
    </AppText>
  ) : null,
);

/** Placeholders for a chart with its text. */
export const ChartPlaceholder = () => (
  <Skeleton>
    <Card padded>
      <SkeletonShape width="60%" height={28} />
      <SkeletonShape height={180} />
    </Card>
  </Skeleton>
);
