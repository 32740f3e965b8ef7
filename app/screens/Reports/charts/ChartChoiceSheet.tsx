import { observer } from 'mobx-react';
import { ChoiceSheet } from '@/components/sheets/ChoiceSheet';
import { viewsOf, type ChartKind } from '@/domain/charts/chartKinds';
import { findChartsWithData } from '@/domain/charts/findCharts';
import { trackerOfKind } from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import { chartLogs, chartScope } from '@/store/chartScope';
import type { ReportScope } from '@/store/ReportScope';

interface ChartChoiceSheetProps {
  visible: boolean;
  close: () => void;
  title: string;
  report: ReportScope;
  chosen?: number;
  /** The other chart of a comparison, which isn't offered. */
  excluded?: ChartKind;
  onChoose: (kind: ChartKind) => void;
}

/**
 * Returns all views of the charts that have entries in the range. Some views may still be empty:
 * calories can be logged without fat.
 */
export const findChartChoices = (report: ReportScope, excluded?: ChartKind): ChartKind[] =>
  findChartsWithData(chartLogs(report), chartScope(report), report.trackerOrder)
    .flatMap(viewsOf)
    .filter((kind) => kind !== excluded);

export function chartRowProps({ title, tracker }: ChartKind) {
  const { icon: emoji, color } = trackerOfKind(tracker);
  return { name: translations[title], emoji, tracker: color };
}

/** Asks for a chart. */
export const ChartChoiceSheet = observer((props: ChartChoiceSheetProps) => {
  const { visible, close, title, report, chosen, excluded, onChoose } = props;
  return (
    <ChoiceSheet
      visible={visible}
      close={close}
      title={title}
      items={visible ? findChartChoices(report, excluded) : []}
      keyOf={({ id }) => String(id)}
      rowPropsOf={chartRowProps}
      chosen={chosen === undefined ? undefined : String(chosen)}
      onChoose={(kind) => {
        close();
        onChoose(kind);
      }}
      empty={{ title: translations.placeholder_report_title }}
    />
  );
});
