import { makeAutoObservable } from 'mobx';
import { chartKind, viewsOf, type ChartKind } from '@/domain/charts/chartKinds';
import { chartsWith, hasValues } from '@/domain/charts/chartsWith';
import { seriesOf } from '@/domain/charts/seriesOf';
import type { ChartData, ChartScope } from '@/domain/charts/types';
import { chartScope } from '@/store/chartScope';
import type { ReportScope } from '@/store/ReportScope';
import type { ReportView } from '../ReportView';

/** The chart in sight: only this one is worked out. */
export class ShownChart {
  constructor(
    private readonly report: ReportScope,
    private readonly view: ReportView,
  ) {
    makeAutoObservable<this, 'report' | 'view'>(
      this,
      { report: false, view: false },
      { deep: false, autoBind: true },
    );
  }

  /** Looked for when the days or their logs change, and not with every touch. */
  get found(): number[] {
    return chartsWith(this.report, this.scope, this.report.trackerOrder).map(({ id }) => id);
  }

  /** The charts to choose from: those that have entries on these days, and the one that was asked for. */
  get offered(): number[] {
    const { found } = this;
    const { chart, isAsked } = this.view;
    return isAsked && chart !== null && !found.includes(chart) ? [chart, ...found] : found;
  }

  /** Days without entries of what was chosen show another chart. */
  get chart(): number | undefined {
    const { offered } = this;
    return offered.find((chart) => chart === this.view.chart) ?? offered[0];
  }

  get hasAny(): boolean {
    return this.chart !== undefined;
  }

  get views(): ChartKind[] {
    return this.chart === undefined ? [] : viewsOf(chartKind(this.chart));
  }

  get kind(): ChartKind | undefined {
    const { views, report, scope } = this;
    const chosen = views.find(({ id }) => id === this.view.viewOf(this.chart!));
    return chosen ?? views.find((view) => hasValues(report, scope, view)) ?? views[0];
  }

  get scope(): ChartScope {
    return chartScope(this.report);
  }

  get data(): ChartData | undefined {
    return this.kind && seriesOf(this.report, this.kind, this.scope);
  }
}
