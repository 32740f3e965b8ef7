/*
 * Lists the charts that have entries in a report's range and lets the user pick one from a sheet.
 * The logs and scope of the report give the charts, each is spread into its views, and each view
 * becomes a row with a translated title and its tracker's emoji and color. The view to leave out
 * is compared by identity, so callers must pass the same object that `viewsOf` returns, not a
 * copy.
 */
import { observer } from 'mobx-react';
import { ChoiceSheet } from '@/components/sheets/ChoiceSheet';
import { viewsOf, type ChartKind } from '@/domain/charts/chartKinds';
import { findChartsWithData } from '@/domain/charts/findCharts';
import { trackerOfKind } from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import { chartLogs, chartScope } from '@/store/chartScope';
import type { ReportScope } from '@/store/ReportScope';

interface ChartChoiceProps {
  visible: boolean;
  close: () => void;
  title: string;
  report: ReportScope;
  chosen?: number;
  /** The chart that it is compared with. */
  without?: ChartKind;
  onChoose: (kind: ChartKind) => void;
}

/** Those that have entries on these days, in any of their views. */
export const chartsToChoose = (report: ReportScope, without?: ChartKind): ChartKind[] =>
  findChartsWithData(chartLogs(report), chartScope(report), report.trackerOrder)
    .flatMap(viewsOf)
    .filter((kind) => kind !== without);

/** What a chart's row says. */
export function rowOfChart({ title, tracker }: ChartKind) {
  const { icon: emoji, color } = trackerOfKind(tracker);
  return { name: translations[title], emoji, tracker: color };
}

/** Asks for one of them. */
export const ChartChoice = observer((props: ChartChoiceProps) => {
  const { visible, close, title, report, chosen, without, onChoose } = props;
  // The charts are searched for only while the sheet is visible, so a closed one costs no pass
  // over the logs.
  return (
    <ChoiceSheet
      visible={visible}
      close={close}
      title={title}
      items={visible ? chartsToChoose(report, without) : []}
      keyOf={({ id }) => String(id)}
      rowPropsOf={rowOfChart}
      chosen={chosen === undefined ? undefined : String(chosen)}
      onChoose={(kind) => {
        // Closing comes first, as the callback may navigate away or replace the chart.
        close();
        onChoose(kind);
      }}
      empty={{ title: translations.placeholder_report_title }}
    />
  );
});
