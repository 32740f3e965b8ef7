/*
 * Shows whose shared reports are open, with a plan picker, the caption from `lastUpdateText` and a
 * menu. The state comes from `history` and `view`: the open tab and the search decide which menu
 * entries appear, and the entries write back to `history`. The request for a sync is left to the
 * caller through `onRequestSync` and is offered on both tabs.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { PersonHeader } from '@/components/pages/PersonHeader';
import { lastUpdateText } from '@/components/pages/reportCaption';
import { ActionMenu, type MenuAction } from '@/components/sheets/ActionMenu';
import translations from '@/i18n/translations';
import type { LogHistory } from './LogHistory';
import { ReportPlanPicker } from './ReportsHeader';
import type { ReportView } from './ReportView';

interface OthersHeaderProps {
  history: LogHistory;
  view: ReportView;
  onRequestSync: () => void;
}

/**
 * The header of another user's shared reports: their name, the plan, and when their phone last
 * synchronized.
 */
export const OthersHeader = observer((props: OthersHeaderProps) => {
  const { history, view, onRequestSync } = props;
  const styles = useStyles();
  const lastSent = lastUpdateText(history.scope);
  const isTimeline = view.tab === 'timeline';
  // The tab is checked first, so the summaries aren't read on the charts tab.
  const hasLogs = isTimeline && history.filtered.summaries.length > 0;
  // An empty string is an open search without text; `null` means that there is no search.
  const isSearching = history.search !== null;
  // These are also offered during a search without hits. With no summaries left, `hasLogs` is
  // false, and the menu would otherwise lose the entry that ends the search.
  const logActions: MenuAction[] = [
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
          <ReportPlanPicker history={history} isOthers />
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
            ...(hasLogs || isSearching ? logActions : []),
            { icon: 'refresh', text: translations.request_sync, onPress: onRequestSync },
          ]}
        />
      }
    />
  );
});

const useStyles = themedStyles(() => ({
  lines: { alignItems: 'flex-start' },
}));
