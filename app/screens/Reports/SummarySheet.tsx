import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Accordion } from '@/components/Accordion';
import { Badge } from '@/components/Badge';
import { Icon } from '@/components/Icon';
import { Sheet } from '@/components/Sheet';
import { AppText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import { Tile } from '@/components/Tile';
import { historyKinds } from '@/domain/logHistory/historyKinds';
import type { HistorySummary } from '@/domain/logHistory/types';
import { rangeText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import type { LogHistory } from './LogHistory';

interface SummarySheetProps {
  history: LogHistory;
  visible: boolean;
  close: () => void;
}

/** How much was logged of each kind, and what it comes to. */
export const SummarySheet = observer(({ history, visible, close }: SummarySheetProps) => {
  const styles = useStyles();
  return (
    <Sheet flush visible={visible} onClose={close} title={translations.reports_summary}>
      <AppText type="note" style={styles.range}>
        {rangeText(history.scope.range)}
      </AppText>
      {history.history.summaries.map((summary) => (
        <KindSummary key={summary.kind} summary={summary} />
      ))}
    </Sheet>
  );
});

function KindSummary({ summary: { kind, count, rows } }: { summary: HistorySummary }) {
  const styles = useStyles();
  const { title, icon, color } = historyKinds[kind];
  const name = translations[title];
  const head = (isOpen?: boolean) => (
    <View style={styles.head}>
      <Tile emoji={icon} tracker={color} size={36} />
      <AppText type="row" style={styles.name}>
        {name}
      </AppText>
      <Badge>{count}</Badge>
      {rows.length > 0 && <Icon name={isOpen ? 'up' : 'down'} size={18} color="placeholder" />}
    </View>
  );
  if (rows.length === 0) return <View style={styles.alone}>{head()}</View>;
  return (
    <Accordion label={`${name}, ${count}`} headerContent={head}>
      {rows.map((row) => (
        <View key={row.name} style={styles.line}>
          <AppText style={styles.name}>{row.name}</AppText>
          <AppText type="strongText">{row.value}</AppText>
        </View>
      ))}
    </Accordion>
  );
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  range: { textAlign: 'center', paddingBottom: space.m },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1, minWidth: 0 },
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
