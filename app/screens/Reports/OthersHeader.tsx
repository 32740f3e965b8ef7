import { observer } from 'mobx-react';
import { View } from 'react-native';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { PersonHeader } from '@/components/pages/PersonHeader';
import { lastUpdateText } from '@/components/pages/reportCaption';
import { ActionMenu, type MenuAction } from '@/components/sheets/ActionMenu';
import translations from '@/i18n/translations';
import type { LogHistory } from './LogHistory';
import { PlanOfLogs } from './ReportsHeader';
import type { ReportView } from './ReportView';

interface OthersHeaderProps {
  history: LogHistory;
  view: ReportView;
  onAskForNew: () => void;
}

/** Whose reports these are, of which plan, and how new they are. */
export const OthersHeader = observer((props: OthersHeaderProps) => {
  const { history, view, onAskForNew } = props;
  const styles = useStyles();
  const lastSent = lastUpdateText(history.scope);
  const isTimeline = view.tab === 'timeline';
  const hasLogs = isTimeline && history.history.summaries.length > 0;
  const isSearching = history.search !== null;
  const ofLogs: MenuAction[] = [
    {
      icon: isSearching ? 'close' : 'search',
      text: isSearching ? translations.reports_show_everything : translations.search,
      onPress: () => (isSearching ? history.showAll() : history.setSearch('')),
    },
    { icon: 'list', text: translations.reports_summary, onPress: () => history.showSheet('summary') },
  ];
  return (
    <PersonHeader
      userId={history.scope.source.userId}
      title={translations.others_reports}
      subtitle={
        <View style={styles.lines}>
          <PlanOfLogs history={history} isOthers />
          {!!lastSent && (
            <AppText type="note" color="text">
              {lastSent}
            </AppText>
          )}
        </View>
      }
      actions={
        <ActionMenu
          label={translations.more_options}
          actions={[
            ...(hasLogs || isSearching ? ofLogs : []),
            { icon: 'refresh', text: translations.request_sync, onPress: onAskForNew },
          ]}
        />
      }
    />
  );
});

const useStyles = themedStyles(() => ({
  lines: { alignItems: 'flex-start' },
}));
