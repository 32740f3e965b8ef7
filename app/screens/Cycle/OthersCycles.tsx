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

const monthOf = (day: string): DateRange => ({
  from: firstOfMonth(day),
  to: addDays(addMonths(firstOfMonth(day), 1), -1),
});

/** The cycle in which a month begins has begun that long before. */
const daysBefore = 60;

/** What somebody has written down of their conditions, if they share that. */
function useConditionsOf(userId: unknown): readonly Condition[] {
  const [conditions] = useState(() => new OthersRecords('condition', Number(userId)));
  const person = findDependent({ dependents: GlobalStore.dependents }, userId);
  const isShared = person !== undefined && canSeePart(person, 'carePlans');
  useEffect(() => {
    if (isShared) void conditions.load();
  }, [conditions, isShared]);
  return isShared ? conditions.rows : [];
}

/** The cycles of somebody whom the person looks after, as their logs tell them, month by month. */
export const OthersCycles = observer(({ params }: { params: ScreenParams['CycleInsights'] }) => {
  const report = useReport({ ...params, ...monthOf(GlobalStore.today) }, daysBefore);
  const conditions = useConditionsOf(params.user_id);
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
      onMonth={(firstDay) => report.setRange(monthOf(firstDay))}
    />
  );
});
