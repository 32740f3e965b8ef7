import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { OthersRecords } from '@/components/records/OthersRecords';
import { addDays, firstOfMonth, addMonths } from '@/domain/basics/dates';
import type { DateRange } from '@/domain/basics/dateRange';
import type { ScreenParams } from '@/domain/catalogues/route';
import { findPregnancyStart } from '@/domain/logs/cycles';
import { findDependent, canSeePart } from '@/domain/records/careTeam';
import type { Condition } from '@/domain/records/healthRecords/condition';
import { useReport } from '@/screens/Insights/InsightFrame';
import GlobalStore from '@/store/GlobalStore';
import { CycleCalendar } from './CycleCalendar';

const monthRangeOf = (day: string): DateRange => ({
  from: firstOfMonth(day),
  to: addDays(addMonths(firstOfMonth(day), 1), -1),
});

/** The days to load before a month, because its first cycle has started earlier. */
const daysBefore = 60;

/** Loads the conditions of another user, if they share them. */
function useSharedConditions(userId: unknown): readonly Condition[] {
  const [conditions] = useState(() => new OthersRecords('condition', Number(userId)));
  const dependent = findDependent({ dependents: GlobalStore.dependents }, userId);
  const isShared = dependent !== undefined && canSeePart(dependent, 'carePlans');
  useEffect(() => {
    if (isShared) void conditions.load();
  }, [conditions, isShared]);
  return isShared ? conditions.rows : [];
}

/** Shows the cycles of a user for whom this user is a caregiver, month by month. */
export const OthersCycles = observer(({ params }: { params: ScreenParams['CycleInsights'] }) => {
  const report = useReport({ ...params, ...monthRangeOf(GlobalStore.today) }, daysBefore);
  const conditions = useSharedConditions(params.user_id);
  const { source, plans, range } = report;
  const cycles = source.cyclesOf(plans, range);
  const lastStart = cycles
    .map(({ start_date }) => start_date)
    .sort()
    .at(-1);
  return (
    <CycleCalendar
      cycles={cycles}
      pregnancy={findPregnancyStart(lastStart, conditions)}
      onMonth={(firstDay) => report.setRange(monthRangeOf(firstDay))}
    />
  );
});
