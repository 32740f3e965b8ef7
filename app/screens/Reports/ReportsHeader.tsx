/*
 * Builds the header of Reports: title, plan picker, search button and menu, together with the
 * sheets that the menu opens. Which sheet is open is kept in `history.sheet`, so a menu entry just
 * sets a name there and the matching sheet becomes visible. The plan picker is a component of its
 * own that needs no more than a history, and it changes the plan through the scope.
 */
import { observer } from 'mobx-react';
import type { RefObject } from 'react';
import type { View } from 'react-native';
import { ActionMenu, type MenuAction } from '@/components/sheets/ActionMenu';
import { IconButton } from '@/components/buttons/Button';
import { Header } from '@/components/pages/Header';
import { InfoSheet } from '@/components/choices/InfoSheet';
import type { Navigation } from '@/components/pages/navigation';
import { openPage } from '@/components/pages/openPage';
import { ownPlansText, reportCaption, planText } from '@/components/pages/reportCaption';
import { PlanChoice } from '@/components/choices/PlanChoice';
import { shareScreen } from '@/components/pages/shareScreen';
import { HeaderText } from '@/components/look/texts';
import translations from '@/i18n/translations';
import { bugForm } from '@/screens/Account/webPages';
import { ExportSheet } from './ExportSheet';
import type { LogHistory } from './LogHistory';
import type { ReportView } from './ReportView';
import { SummarySheet } from './SummarySheet';

interface ReportsHeaderProps {
  history: LogHistory;
  view: ReportView;
  /** The view that a shared picture shows. */
  page: RefObject<View | null>;
  /**
   * Used to open the downloads and the page for reporting a bug.
   */
  navigation: Navigation;
}

/** The title of Reports with its plan picker, search and menu. */
export const ReportsHeader = observer(({ history, view, page, navigation }: ReportsHeaderProps) => {
  // `sheet` holds a single name or `null`, so opening one of these sheets replaces another.
  const { sheet, showSheet } = history;
  // Compared with `null`, because an empty string is a search that has just been opened. The
  // button switches between these two values, so closing the search also drops its text.
  const isSearching = history.search !== null;
  const isTimeline = view.tab === 'timeline';
  const isOthers = !history.scope.isOfOneself;
  const close = () => showSheet(null);
  // Serves both the menu and `ExportSheet`, which calls it through `onExported`.
  const openExports = () => navigation.navigate('Downloads');
  // The menu entry for a bug is left out if this gives no address.
  const bugFormUrl = bugForm();
  // Don't read the summaries on the charts tab: computing them slows down a change of the range.
  const hasLogs = isTimeline && history.filtered.summaries.length > 0;
  // Captures the view behind `page`. The entry is part of `logActions`, which appear only on the
  // timeline with at least one summary.
  const sharePicture = () =>
    void shareScreen(page, 'logs', { caption: reportCaption(translations.timeline, history.scope) });
  const logActions: MenuAction[] = [
    { icon: 'list', text: translations.reports_summary, onPress: () => showSheet('summary') },
    { icon: 'download', text: translations.export_logs, onPress: () => showSheet('export') },
    { icon: 'share', text: translations.share_picture, onPress: sharePicture },
  ];
  // These stay in the menu on both tabs, even without logs.
  const otherActions: MenuAction[] = [
    { icon: 'history', text: translations.infopop_download_title, onPress: openExports },
    { icon: 'info', text: translations.checkin_explain, onPress: () => showSheet('info') },
    ...(bugFormUrl
      ? [
          {
            icon: 'flag' as const,
            text: translations.report_bug,
            // `bugFormUrl` was checked when the entry was added, so it is set here.
            onPress: () => openPage(navigation, translations.report_bug, bugFormUrl),
          },
        ]
      : []),
  ];
  return (
    <Header
      isOthers={isOthers}
      actions={
        <>
          {isTimeline && (
            <IconButton
              icon={isSearching ? 'close' : 'search'}
              label={isSearching ? translations.close : translations.search}
              onPress={() => history.setSearch(isSearching ? null : '')}
            />
          )}
          <ActionMenu
            label={translations.more_options}
            actions={[...(hasLogs ? logActions : []), ...otherActions]}
          />
        </>
      }
    >
      <HeaderText type="screenTitle" aria-level={1} numberOfLines={1}>
        {translations.reports}
      </HeaderText>
      <ReportPlanPicker history={history} isOthers={isOthers} />
      <SummarySheet {...{ history, view }} visible={sheet === 'summary'} close={close} />
      <ExportSheet history={history} visible={sheet === 'export'} close={close} onExported={openExports} />
      <InfoSheet
        isDelayed
        topic="reports"
        setting="info_pop_reports"
        visible={sheet === 'info'}
        onClose={close}
      />
    </Header>
  );
});

/**
 * Shows the name of the current choice and lets the user pick a plan. The entry for all plans has
 * the key `'all'`, which goes to `choosePlan` just like a plan's own key.
 */
export const ReportPlanPicker = observer(
  ({ history, isOthers }: { history: LogHistory; isOthers: boolean }) => {
    const { scope } = history;
    const { plans } = scope.source;
    // Without plans there is nothing to choose from, so the picker disappears.
    if (plans.length === 0) return null;
    // The entry for all plans is offered only if the scope has more than one. Without a chosen
    // plan, it is marked if several plans are shown; if just one is shown, that plan is marked
    // instead. Example: with plans 1 and 2 shown and none chosen, the mark is on `'all'`.
    const allPlans = { key: 'all' as const, name: ownPlansText(scope) ?? translations.show_all };
    return (
      <PlanChoice
        name={planText(scope)}
        plans={scope.allPlans.length > 1 ? [allPlans, ...plans] : plans}
        chosen={scope.plan ?? (scope.plans.length > 1 ? allPlans : scope.plans[0])}
        onChoose={({ key }) => scope.choosePlan(key)}
        isOthers={isOthers}
      />
    );
  },
);
