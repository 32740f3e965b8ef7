import { makeAutoObservable } from 'mobx';
import type { ReportsParams } from '@/domain/catalogues/route';
import { getChartKind } from '@/domain/charts/chartKinds';
import english from '@/i18n/en/texts';
import { AnalyticsService } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';

type ReportTab = 'timeline' | 'charts';

const tabEvents: Record<ReportTab, string> = { timeline: 's_report_log', charts: 's_report_chart' };

/** The tab of Reports, and the chosen chart. */
export class ReportView {
  tab: ReportTab = defaultTab();
  /** The chosen chart, which may have no entries in the range. `ShownChart` then shows another one. */
  chart: number | null = null;
  /** True if another screen has opened this chart. It is then shown even without entries. */
  isRequested = false;
  /** The chosen view of each chart, such as its average or its times, by the chart's id. */
  private views: Readonly<Record<number, number>> = {};

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  /**
   * Applies the route's params: shows the requested chart or tab. With only a plan, as after a check-in,
   * shows the tab that the user has chosen in the settings.
   */
  applyParams({ plan_id, isLog, isChart, chart }: ReportsParams) {
    if (chart) this.showChart(chart);
    else if (isChart) this.tab = 'charts';
    else if (isLog || GlobalStore.filterValue !== '') this.tab = 'timeline';
    else if (plan_id != null) this.tab = defaultTab();
  }

  showTab(tab: ReportTab) {
    this.tab = tab;
    AnalyticsService.trackSingleEvent(tabEvents[tab]);
  }

  /** Opens the charts tab with this chart, even if the chart has no entries. */
  showChart(chart: number) {
    this.tab = 'charts';
    this.chart = chart;
    this.isRequested = true;
  }

  /** Called when the user chooses another chart on the charts tab. */
  chooseChart(chart: number) {
    const name = english[getChartKind(chart).title].toLowerCase();
    AnalyticsService.trackSingleEvent(tabEvents.charts, { chart: name });
    this.chart = chart;
    this.isRequested = false;
  }

  /** Chooses this chart unless one is chosen, so that a change of the range doesn't replace it. */
  keepChart(chart: number | undefined) {
    if (chart !== undefined) this.chart ??= chart;
  }

  viewOf(chart: number): number | undefined {
    return this.views[chart];
  }

  chooseView(chart: number, view: number) {
    this.views = { ...this.views, [chart]: view };
  }
}

/** The tab of the user's setting. */
const defaultTab = (): ReportTab => (GlobalStore.isLog ? 'timeline' : 'charts');
