/*
 * Shows a sheet with one row per kind of entry in the range, which opens to its figures and a link
 * to its chart. The data runs from `history.filtered.summaries` through `Summaries` to one
 * `KindSummary` each, and the callback for showing a chart takes the same path. The sheet can
 * share itself as a picture: the callback is withheld for that moment, which removes the buttons
 * and arrows from the rows.
 */
import { observer } from 'mobx-react';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Accordion } from '@/components/lists/Accordion';
import { Button, TextButton } from '@/components/buttons/Button';
import { useIsNarrow } from '@/components/look/Flanked';
import { Icon } from '@/components/look/Icon';
import { Sheet } from '@/components/sheets/Sheet';
import { planText, reportCaption } from '@/components/pages/reportCaption';
import { shareScreen } from '@/components/pages/shareScreen';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import { AppText } from '@/components/look/texts';
import { WhenLogsLoaded } from '@/components/times/WhenLogsLoaded';
import { themedStyles } from '@/components/look/theme';
import { Tile } from '@/components/look/Tile';
import { chartIdOf } from '@/domain/charts/historyKindsOfChart';
import { historyKinds } from '@/domain/logHistory/historyKinds';
import type { HistorySummary } from '@/domain/logHistory/types';
import { dependentName } from '@/domain/records/careTeam';
import { rangeText } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';
import type { LogHistory } from './LogHistory';
import type { ReportView } from './ReportView';

interface SummarySheetProps {
  history: LogHistory;
  view: ReportView;
  visible: boolean;
  close: () => void;
}

/** The number of entries of each kind, with their averages and totals. */
export const SummarySheet = observer(({ history, view, visible, close }: SummarySheetProps) => {
  const styles = useStyles();
  // The part that is captured. It holds just the rows; the title, the range and the share button
  // lie outside.
  const page = useRef<View>(null);
  // The sheet covers the page's header, which names the person.
  const { person } = history.scope.source;
  // One's own journal has no person, so `filter` drops the empty part and the title is the
  // summary's name alone. For someone else it reads like "kim · " followed by that name.
  const title = [person && dependentName(person), translations.reports_summary].filter(Boolean).join(' · ');
  /** True while the picture is taken. Buttons are hidden then. */
  const [isTakingPicture, setTakingPicture] = useState(false);
  // The order matters: hide the buttons, wait, capture, show them again, close. The 50 ms give
  // React time to draw the rows without buttons; captured at once, the picture would still contain
  // them. The sheet has to stay open until the capture is done, as its view is what gets captured.
  const sharePicture = async () => {
    setTakingPicture(true);
    await new Promise((resolve) => setTimeout(resolve, 50));
    await shareScreen(page, 'logs', { caption: reportCaption(translations.reports_summary, history.scope) });
    setTakingPicture(false);
    close();
  };
  // Closes the sheet first and hands the change of tab to `sheetFlow` instead of making it right
  // away.
  const showChart = (chart: number) => {
    close();
    sheetFlow.afterwards(() => view.showChart(chart));
  };
  // Sharing is offered only for one's own journal and once it has loaded, so that the picture
  // isn't taken of unfinished rows.
  return (
    <Sheet
      flush
      visible={visible}
      onClose={close}
      title={title}
      action={
        history.scope.isOwn &&
        !history.scope.isLoading && (
          <Button
            kind="quiet"
            icon="share"
            text={translations.share_picture}
            onPress={() => void sharePicture()}
          />
        )
      }
    >
      <AppText type="note" style={styles.range}>
        {`${rangeText(history.scope.range)} · ${planText(history.scope)}`}
      </AppText>
      <View ref={page} collapsable={false} style={styles.page}>
        <WhenLogsLoaded days={history.scope.days}>
          <Summaries history={history} onShowChart={isTakingPicture ? undefined : showChart} />
        </WhenLogsLoaded>
      </View>
    </Sheet>
  );
});

interface SummariesProps {
  history: LogHistory;
  /** Missing while a picture is taken, which hides the button. */
  onShowChart?: (chart: number) => void;
}

/** Its own component, so that the summaries are computed only when the sheet is open. */
const Summaries = observer(({ history, onShowChart }: SummariesProps) =>
  history.filtered.summaries.map((summary) => (
    <KindSummary key={summary.kind} summary={summary} onShowChart={onShowChart} />
  )),
);

interface KindSummaryProps {
  summary: HistorySummary;
  onShowChart?: (chart: number) => void;
}

/**
 * Draws one kind, either as a plain row or as an accordion if there is something to open.
 */
function KindSummary({ summary: { kind, count, rows }, onShowChart }: KindSummaryProps) {
  const styles = useStyles();
  const chart = chartIdOf(kind);
  // A kind can be opened if it has rows or a chart. The chart is compared with `null`, so an id of
  // 0 would count as a chart too.
  const hasMore = rows.length > 0 || chart !== null;
  const { title, icon, color } = historyKinds[kind];
  const name = translations[title];
  const entries = plural('export_entries', count);
  // The average is found by its translated name, so the summary has to name that row with the same
  // translation. If there is none, the header and the label go without it. The note below the
  // value appears from two entries on, as a single value isn't an average.
  const average = rows.find((row) => row.name === translations.average)?.value;
  const averageTexts = average && (
    <>
      <AppText type="row">{average}</AppText>
      {count > 1 && <AppText type="note">{translations.chart_average}</AppText>}
    </>
  );
  // On a narrow screen, a name beside the average would break within a word.
  const isNarrow = useIsNarrow();
  // The accordion calls this with its state, while the plain row calls it without one. The arrow
  // needs something to open and `onShowChart`, so it is missing from plain rows and from pictures.
  const renderHeader = (isOpen?: boolean) => (
    <View style={styles.head}>
      <Tile emoji={icon} tracker={color} size={36} />
      <View style={styles.name}>
        <AppText type="row">{name}</AppText>
        <AppText type="note">{entries}</AppText>
        {isNarrow && averageTexts}
      </View>
      {!isNarrow && <View style={styles.average}>{averageTexts}</View>}
      {hasMore && onShowChart && <Icon name={isOpen ? 'up' : 'down'} size={18} color="placeholder" />}
    </View>
  );
  // Without rows and chart, an accordion would open to nothing.
  if (!hasMore) return <View style={styles.alone}>{renderHeader()}</View>;
  // The label joins what the header shows, such as "Blood Pressure, 2 entries, 120/76 mmHg". The
  // rows' keys include the note, because two rows may share a name and differ only there.
  return (
    <Accordion label={[name, entries, average].filter(Boolean).join(', ')} headerContent={renderHeader}>
      {rows.map((row) => (
        <View key={`${row.name} ${row.note}`} style={styles.line}>
          <View style={styles.name}>
            <AppText>{row.name}</AppText>
            {row.note && <AppText type="note">{row.note}</AppText>}
          </View>
          <AppText type="strongText">{row.value}</AppText>
        </View>
      ))}
      {chart !== null && onShowChart && (
        <TextButton icon="chart" text={translations.show_chart} onPress={() => onShowChart(chart)} />
      )}
    </Accordion>
  );
}

/**
 * The page has its own background because the sheet's lies outside the captured view. `minWidth:
 * 0` lets long names shrink rather than push the value out. The left padding of `line` is the
 * tile's 36 plus the gap of `head`, so the figures start right below the kind's name; change it
 * together with the tile's size.
 */
const useStyles = themedStyles(({ colors, size, space }) => ({
  page: { backgroundColor: colors.card },
  range: { textAlign: 'center', paddingHorizontal: space.l, paddingBottom: space.m },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1, minWidth: 0 },
  average: { alignItems: 'flex-end' },
  alone: {
    minHeight: size.button,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  line: { flexDirection: 'row', gap: space.m, paddingLeft: 36 + space.m },
}));
