import { observer } from 'mobx-react';
import { addDays, firstOfMonth, monthAfter } from '@/domain/basics/dates';
import type { DateRange } from '@/domain/basics/dateRange';
import type { ScreenParams } from '@/domain/catalogues/route';
import { useReport } from '@/screens/Insights/InsightFrame';
import GlobalStore from '@/store/GlobalStore';
import { CycleCalendar } from './CycleCalendar';

const monthOf = (day: string): DateRange => ({
  from: firstOfMonth(day),
  to: addDays(monthAfter(firstOfMonth(day), 1), -1),
});

/** The cycle in which a month begins has begun that long before. */
const daysBefore = 60;

/** The cycles of somebody whom the person looks after, as their logs tell them, month by month. */
export const OthersCycles = observer(({ params }: { params: ScreenParams['CycleInsights'] }) => {
  const report = useReport({ ...params, ...monthOf(GlobalStore.today) }, daysBefore);
  const { source, plans, range } = report;
  return (
    <CycleCalendar
      cycles={source.cyclesOf(plans, range)}
      onMonth={(firstDay) => report.setRange(monthOf(firstDay))}
    />
  );
});
