import { makeAutoObservable } from 'mobx';
import type { ReportsParams } from '@/domain/catalogues/route';
import { getChartKind } from '@/domain/charts/chartKinds';
import english from '@/i18n/en/texts';
import { AnalyticsService } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';

type ReportTab = 'timeline' | 'charts';

const events: Record<ReportTab, string> = { timeline: 's_report_log', charts: 's_report_chart' };

/** Whether Reports shows the timeline or a chart, and which. */
export class ReportView {
  tab: ReportTab = usualTab();
  /** The chart that was chosen last. Other days may have no entries of it. */
  chart: number | null = null;
  /** Another screen leads to the chart: it is shown without entries, too. */
  isAsked = false;
  /** What each chart shows of its entries: their average, how often, at what time. */
  private views: Readonly<Record<number, number>> = {};

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  /** Does what the screen that leads here asks for. */
  open({ plan_id, isLog, isChart, chart }: ReportsParams) {
    if (chart) this.showChart(chart);
    else if (isChart) this.tab = 'charts';
    else if (isLog || GlobalStore.filterValue !== '') this.tab = 'timeline';
    else if (plan_id != null) this.tab = usualTab();
  }

  show(tab: ReportTab) {
    this.tab = tab;
    AnalyticsService.trackSingleEvent(events[tab]);
  }

  showChart(chart: number) {
    this.tab = 'charts';
    this.chart = chart;
    this.isAsked = true;
  }

  choose(chart: number) {
    const name = english[getChartKind(chart).title].toLowerCase();
    AnalyticsService.trackSingleEvent(events.charts, { chart: name });
    this.chart = chart;
    this.isAsked = false;
  }

  /** Whoever chooses other days wants to see the same chart. */
  keep(chart: number | undefined) {
    if (chart !== undefined) this.chart ??= chart;
  }

  viewOf(chart: number): number | undefined {
    return this.views[chart];
  }

  chooseView(chart: number, view: number) {
    this.views = { ...this.views, [chart]: view };
  }
}

/** As the person has set it. */
const usualTab = (): ReportTab => (GlobalStore.isLog ? 'timeline' : 'charts');
