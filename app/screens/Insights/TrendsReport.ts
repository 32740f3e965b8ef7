import { makeAutoObservable } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { trendsOf, type Trends } from '@/domain/insights/trends';
import type { TrendType } from '@/domain/insights/trendTypes';
import { measured } from '@/services/analytics';
import { chartLogs, chartScope } from '@/store/chartScope';
import type { CorrelationPair } from '@/domain/records/records';
import type { ReportScope } from '@/store/ReportScope';

/** What goes together with things of one type, on the days of a report. */
export class TrendsReport {
  constructor(
    readonly report: ReportScope,
    readonly type: TrendType,
  ) {
    makeAutoObservable(this, { report: false, type: false }, { deep: false });
  }

  /** Worked out when the days or their logs change, and not with every touch. */
  get found(): Trends {
    const { report, type } = this;
    const all = report.source.records.get(apiEndpoints.GET_CORRELATION) ?? [];
    const isOfPerson = ({ firstStackId, secondStackId }: CorrelationPair) =>
      report.isOfPerson(firstStackId) && report.isOfPerson(secondStackId);
    const told = all.map((one) => ({ ...one, data: one.data?.filter(isOfPerson) }));
    return measured('reports_insights_load_time', () =>
      trendsOf(chartLogs(report), chartScope(report), { type, range: report.range, told }),
    );
  }
}
