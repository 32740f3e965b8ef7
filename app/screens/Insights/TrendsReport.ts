import { makeAutoObservable } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { findTrends, type Trends } from '@/domain/insights/trends';
import type { TrendType } from '@/domain/insights/trendTypes';
import { measured } from '@/services/analytics';
import { chartLogs, chartScope } from '@/store/chartScope';
import type { CorrelationPair } from '@/domain/records/records';
import type { ReportScope } from '@/store/ReportScope';

/** The view model of the trends: what correlates with one type of entries in a report. */
export class TrendsReport {
  constructor(
    readonly report: ReportScope,
    readonly type: TrendType,
  ) {
    makeAutoObservable(this, { report: false, type: false }, { deep: false });
  }

  /** A computed value, so that trends are only searched again when the range or the logs change. */
  get found(): Trends {
    const { report, type } = this;
    const all = report.source.records.get(apiEndpoints.GET_CORRELATION) ?? [];
    const isOfPerson = ({ firstStackId, secondStackId }: CorrelationPair) =>
      report.isOfPerson(firstStackId) && report.isOfPerson(secondStackId);
    const serviceTrends = all.map((record) => ({ ...record, data: record.data?.filter(isOfPerson) }));
    return measured('reports_insights_load_time', () =>
      findTrends(chartLogs(report), chartScope(report), { type, range: report.range, serviceTrends }),
    );
  }
}
