import { makeAutoObservable } from 'mobx';
import type { SharedDay } from '@/components/charts/useTouchedDay';
import { chartKind, type ChartKind } from '@/domain/charts/chartKinds';
import { seriesOf } from '@/domain/charts/seriesOf';
import type { ChartData } from '@/domain/charts/types';
import type { ChartParams } from '@/domain/catalogues/route';
import { chartScope } from '@/store/chartScope';
import { scopeFor, type ReportScope } from '@/store/ReportScope';

/** What another screen needs to show the same. */
export const chartParams = ({ range, plan }: ReportScope, chart: number, second?: number): ChartParams => ({
  ...range,
  plan_id: plan?.key,
  chart,
  second,
});

/** A link holds them as text. */
const idsIn = ({ chart, second }: ChartParams): number[] =>
  [chart, second].flatMap((id) => (id == null ? [] : Number(id)));

/** One chart, or two over the same days. */
export class ComparedCharts {
  readonly report: ReportScope;
  private ids: readonly number[];
  private touched: string | null = null;

  constructor(params: ChartParams) {
    const { chart, second, ...days } = params;
    this.report = scopeFor(days);
    this.ids = idsIn(params);
    makeAutoObservable(this, { report: false, dataOf: false }, { deep: false, autoBind: true });
  }

  /** Keeps up with the logs; returns how to stop. */
  follow(): () => void {
    this.report.setShown(true);
    return this.report.follow();
  }

  get kinds(): ChartKind[] {
    return this.ids.map(chartKind);
  }

  get scope() {
    return chartScope(this.report);
  }

  dataOf(kind: ChartKind): ChartData {
    return seriesOf(this.report, kind, this.scope);
  }

  get sharedDay(): SharedDay {
    return { touched: this.touched, touch: this.touch };
  }

  private touch(day: string | null) {
    this.touched = day;
  }

  /** Others were chosen on the full screen. */
  take(params: ChartParams) {
    this.ids = idsIn(params);
  }

  choose(place: number, { id }: ChartKind) {
    this.ids = this.ids.map((other, at) => (at === place ? id : other));
  }

  get params(): ChartParams {
    return chartParams(this.report, this.ids[0], this.ids[1]);
  }
}
