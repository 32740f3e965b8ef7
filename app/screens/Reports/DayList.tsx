import { observer } from 'mobx-react';
import { useDeferredValue, useMemo, useState } from 'react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { EmptyState } from '@/components/lists/EmptyState';
import { emptyChartText } from '@/components/pages/reportCaption';
import { LogsMissing } from '@/components/times/LogsMissing';
import { RangeSheet } from '@/components/times/RangeSheet';
import { RecordList, type RecordListHandle } from '@/components/lists/RecordList';
import { SkeletonRows } from '@/components/look/Skeleton';
import { AppText } from '@/components/look/texts';
import { showToast } from '@/components/sheets/Toast';
import type { DateRange } from '@/domain/basics/dateRange';
import { rangeText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { createDayGroups, keyOfRow } from './dayGroups';
import { EntryRow, TotalRow } from './EntryRow';
import { ReportFilters } from './ReportFilters';
import type { LogHistory } from './LogHistory';
import type { OpenEntry } from './OpenEntry';

interface DayListProps {
  history: LogHistory;
  entry: OpenEntry;
  list: React.Ref<RecordListHandle>;
  empty: EmptyStateAction;
  /** A text below the last day. */
  note?: string;
}

/** The explanation and button of the empty list. */
export type EmptyStateAction = Pick<
  React.ComponentProps<typeof EmptyState>,
  'subTitle' | 'btnText' | 'btnPress'
>;

/** The timeline: the logged days, newest first. Scrolling to its end loads older days. */
export const DayList = observer(({ history, entry, list, empty, note }: DayListProps) => {
  const [isRangeSheetOpen, setRangeSheetOpen] = useState(false);
  const { isFiltered } = history;
  const { rows } = history.filtered;
  const { today } = history.scope;
  const latestGroups = useMemo(() => createDayGroups(rows, today, isFiltered), [rows, today, isFiltered]);
  // Defer the filtered list, so that the search field stays responsive on slow phones.
  const deferredGroups = useDeferredValue(latestGroups);
  const groups = history.search === null ? latestGroups : deferredGroups;
  const openRangeSheet = () => setRangeSheetOpen(true);
  /** Extends the range to earlier days. If it is at its limit already, offers to choose other days. */
  const showOlder = () => {
    // Don't extend the range if there are no older logs. The charts share it, and would get empty weeks.
    if (!history.scope.hasOlder || history.scope.showOlder()) return;
    const action = { text: translations.reports_duration, onPress: openRangeSheet };
    showToast(translations.limit_reached, { kind: 'info', action });
  };
  return (
    <>
      <RecordList
        ref={list}
        groups={groups}
        keyOf={keyOfRow}
        renderRow={(row) =>
          'total' in row ? (
            <TotalRow total={row.total} onPress={entry.showDayNutrients} />
          ) : (
            <EntryRow item={row} history={history} onPress={entry.open} />
          )
        }
        header={<ReportFilters history={history} onChooseDays={openRangeSheet} />}
        isLoading={history.scope.isLoading}
        empty={<EmptyDayList history={history} action={empty} />}
        onRefresh={history.refresh}
        refreshing={history.isRefreshing}
        onEnd={showOlder}
        footer={
          groups.length > 0 || history.scope.hasOlder ? (
            <OlderDaysFooter history={history} onPress={showOlder} note={note} />
          ) : undefined
        }
      />
      <RangeSheet scope={history.scope} visible={isRangeSheetOpen} close={() => setRangeSheetOpen(false)} />
    </>
  );
});

interface OlderDaysProps {
  history: LogHistory;
  note?: string;
  onPress: () => void;
}

/** The end of the timeline. A short list can't be scrolled, so that older days need a button. */
const OlderDaysFooter = observer(({ history, note, onPress }: OlderDaysProps) => {
  const { isLoading, missing, hasOlder } = history.scope;
  const hasButton = hasOlder && !(history.filtered.rows.length === 0 && mayHaveOlderMatches(history));
  if (isLoading) return <SkeletonRows count={1} />;
  return (
    <>
      {missing && (history.filtered.rows.length > 0 || history.isFiltered) && (
        <MissingDaysNote days={missing} onRetry={history.refresh} />
      )}
      {hasButton && <TextButton icon="history" text={translations.reports_older} onPress={onPress} />}
      {note && (
        <AppText type="note" style={{ textAlign: 'center' }}>
          {note}
        </AppText>
      )}
    </>
  );
});

function MissingDaysNote({ days, onRetry }: { days: DateRange; onRetry: () => void }) {
  return (
    <View>
      <AppText type="note" style={{ textAlign: 'center' }}>
        {fill(translations.days_not_here, { days: rangeText(days) })}
      </AppText>
      <TextButton icon="refresh" text={translations.retry} onPress={onRetry} />
    </View>
  );
}

/** True if a search for a text may find something on earlier days. The empty list then has the button for them. */
const mayHaveOlderMatches = ({ searchText, chosenKinds, scope }: LogHistory): boolean =>
  searchText !== '' && chosenKinds.length === 0 && scope.hasOlder;

const EmptyDayList = observer(({ history, action }: { history: LogHistory; action: EmptyStateAction }) => {
  const { searchText: text, isFiltered, showAll, scope } = history;
  if (scope.missing && !isFiltered) return <LogsMissing days={scope.days} onRetry={history.refresh} />;
  /** Searches earlier days, too. If the range can't get longer, searches the days before it. */
  const searchOlder = () => {
    if (!scope.showOlder()) scope.moveRange(-1);
  };
  if (mayHaveOlderMatches(history))
    return (
      <EmptyState
        emoji="🔍"
        title={fill(translations.nothing_found, { text })}
        subTitle={fill(translations.reports_searched, { days: rangeText(scope.range) })}
        btnText={translations.reports_older}
        btnPress={searchOlder}
      />
    );
  return isFiltered ? (
    <EmptyState
      emoji="🔍"
      title={text ? fill(translations.nothing_found, { text }) : translations.nodata_for_selected_dates}
      subTitle={text && translations.nothing_found_hint}
      btnText={translations.reports_show_everything}
      btnPress={showAll}
    />
  ) : (
    <EmptyState emoji="📖" title={emptyChartText(scope, translations.placeholder_log_title)} {...action} />
  );
});
