import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Row } from '@/components/lists/Row';
import { Badge } from '@/components/look/Badge';
import { themedStyles } from '@/components/look/theme';
import { Tile } from '@/components/look/Tile';
import type { ScreenProps } from '@/components/pages/navigation';
import { StoredPhoto } from '@/components/pictures/StoredPhoto';
import { RecordsPage } from '@/components/records/RecordsPage';
import { displayName } from '@/domain/catalogues/displayName';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import type { LabReport } from '@/domain/records/healthRecords/labReport';
import { dateText } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import { records } from '@/store/records';

/** Screen with all lab reports, newest first. */
function Labs({ navigation }: ScreenProps<'Labs'>) {
  const reports = [...healthRecordsIn(records, 'labReport')].sort((a, b) =>
    (b.date ?? '').localeCompare(a.date ?? ''),
  );
  return (
    <RecordsPage
      kind="labReport"
      groups={[{ data: reports }]}
      keyOf={({ id }) => id}
      renderRow={(report) => (
        <ReportRow report={report} onPress={() => navigation.navigate('AddReport', { id: report.id })} />
      )}
      onAdd={() => navigation.navigate('AddReport')}
    />
  );
}
export default observer(Labs);

function ReportRow({ report, onPress }: { report: LabReport; onPress: () => void }) {
  const pages = (report.images ?? []).filter(Boolean);
  const name = displayName(report.name);
  const day = report.date && dateText(report.date);
  const count = pages.length > 0 && plural('report_page_count', pages.length);
  return (
    <Row
      name={name}
      state={day}
      detail={report.notes}
      label={[name, day, report.notes, count].filter(Boolean).join(', ')}
      tile={pages.length > 0 ? <FirstPage pages={pages} /> : <Tile emoji="🧪" tracker="labs" />}
      onPress={onPress}
    />
  );
}

function FirstPage({ pages }: { pages: readonly string[] }) {
  const styles = useStyles();
  return (
    <View aria-hidden>
      <Tile tracker="labs">
        <StoredPhoto picture={pages[0]} style={styles.page} />
      </Tile>
      <View style={styles.count}>
        <Badge>{pages.length}</Badge>
      </View>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, size }) => ({
  // A white page needs a border on a white card.
  page: {
    width: size.tile,
    height: size.tile,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.tile,
  },
  count: {
    position: 'absolute',
    right: -8,
    bottom: -8,
    borderRadius: radius.round,
    backgroundColor: colors.card,
  },
}));
