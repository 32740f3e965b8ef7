import { observer } from 'mobx-react';
import { useRef, useState } from 'react';
import type { RecordListHandle } from '@/components/lists/RecordList';
import type { ScreenProps } from '@/components/pages/navigation';
import { withSharedReports } from '@/components/pages/withSharedReports';
import { Screen } from '@/components/pages/Screen';
import { showToast } from '@/components/sheets/Toast';
import { dependentName } from '@/domain/records/careTeam';
import translations, { fill } from '@/i18n/translations';
import { useReport } from '@/screens/Insights/InsightFrame';
import { askForNewData } from '@/store/careTeam';
import { othersReports } from '@/store/othersReports';
import { ChartsView } from './charts/ChartsView';
import { DayList } from './DayList';
import { EntrySheets } from './EntrySheets';
import { LogHistory } from './LogHistory';
import { OpenEntry } from './OpenEntry';
import { OthersHeader } from './OthersHeader';
import { ReportTabs } from './ReportTabs';
import { ReportView } from './ReportView';
import { SummarySheet } from './SummarySheet';

/** The shared reports of another user, read-only. */
const MyReports = observer(({ navigation, route: { params } }: ScreenProps<'MyReports'>) => {
  const scope = useReport(params);
  const [view] = useState(() => new ReportView());
  const [history] = useState(() => new LogHistory(scope));
  const [entry] = useState(() => new OpenEntry(history, navigation, view));
  const list = useRef<RecordListHandle>(null);
  const { person } = othersReports(params.user_id);
  const name = person ? dependentName(person) : translations.somebody;
  const isTimeline = view.tab === 'timeline';
  const askPersonToSync = async () => {
    const { isSent, text } = await askForNewData(person!);
    showToast(text, { kind: isSent ? 'done' : 'info' });
  };
  const showEntries = (chart: number) => {
    history.filterByChart(chart);
    view.showTab('timeline');
  };
  const empty = {
    subTitle: translations.placeholder_report_subtitle,
    btnText: translations.request_sync,
    btnPress: () => void askPersonToSync(),
  };
  return (
    <Screen
      scroll={!isTimeline}
      header={
        <>
          <OthersHeader {...{ history, view }} onRequestSync={() => void askPersonToSync()} />
          <ReportTabs view={view} />
        </>
      }
    >
      {isTimeline ? (
        <DayList {...{ history, entry, list, empty }} note={fill(translations.others_read_only, { name })} />
      ) : (
        <ChartsView {...{ scope, view, navigation, empty }} onShowEntries={showEntries} />
      )}
      <EntrySheets entry={entry} />
      <SummarySheet
        {...{ history, view }}
        visible={history.sheet === 'summary'}
        close={() => history.showSheet(null)}
      />
    </Screen>
  );
});
export default withSharedReports(MyReports);
