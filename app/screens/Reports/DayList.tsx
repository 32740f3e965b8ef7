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
import { dayGroups, keyOfLine } from './dayGroups';
import { EntryRow, TotalRow } from './EntryRow';
import { Filters } from './Filters';
import type { LogHistory } from './LogHistory';
import type { OpenEntry } from './OpenEntry';

interface DayListProps {
  history: LogHistory;
  entry: OpenEntry;
  list: React.Ref<RecordListHandle>;
  empty: WayOn;
  /** Stands below the last day. */
  note?: string;
}

/** What to do where nothing was logged. */
export type WayOn = Pick<React.ComponentProps<typeof EmptyState>, 'subTitle' | 'btnText' | 'btnPress'>;

/** The days, newest first. Whoever comes to the end sees more of them. */
export const DayList = observer(({ history, entry, list, empty, note }: DayListProps) => {
  const [isChoosingDays, setChoosingDays] = useState(false);
  const { isNarrowed } = history;
  const { rows } = history.history;
  const { today } = history.scope;
  const found = useMemo(() => dayGroups(rows, today, isNarrowed), [rows, today, isNarrowed]);
  // Each letter of a search shows at once, also on a slow phone; the list follows.
  const followed = useDeferredValue(found);
  const groups = history.search === null ? found : followed;
  const chooseDays = () => setChoosingDays(true);
  const showOlder = () => {
    // Whoever has just begun would look at weeks in which there is nothing, and so would their charts.
    if (!history.scope.hasOlder || history.scope.showOlder()) return;
    const action = { text: translations.reports_duration, onPress: chooseDays };
    showToast(translations.limit_reached, { kind: 'info', action });
  };
  return (
    <>
      <RecordList
        ref={list}
        groups={groups}
        keyOf={keyOfLine}
        renderRow={(line) =>
          'total' in line ? (
            <TotalRow total={line.total} onPress={entry.showTotal} />
          ) : (
            <EntryRow item={line} history={history} onPress={entry.open} />
          )
        }
        header={<Filters history={history} onChooseDays={chooseDays} />}
        isLoading={history.scope.isLoading}
        empty={<NothingLogged history={history} wayOn={empty} />}
        onRefresh={history.refresh}
        refreshing={history.isRefreshing}
        onEnd={showOlder}
        footer={
          groups.length > 0 || history.scope.hasOlder ? (
            <Older history={history} onPress={showOlder} note={note} />
          ) : undefined
        }
      />
      <RangeSheet scope={history.scope} visible={isChoosingDays} close={() => setChoosingDays(false)} />
    </>
  );
});

interface OlderProps {
  history: LogHistory;
  note?: string;
  onPress: () => void;
}

/** A short list can't be scrolled: here is the way to older days. */
const Older = observer(({ history, note, onPress }: OlderProps) => {
  const { isLoading, missing, hasOlder } = history.scope;
  if (isLoading) return <SkeletonRows count={1} />;
  return (
    <>
      {missing && (history.history.rows.length > 0 || history.isNarrowed) && (
        <Missing days={missing} onRetry={history.refresh} />
      )}
      {hasOlder && <TextButton icon="history" text={translations.reports_older} onPress={onPress} />}
      {note && (
        <AppText type="note" style={{ textAlign: 'center' }}>
          {note}
        </AppText>
      )}
    </>
  );
});

function Missing({ days, onRetry }: { days: DateRange; onRetry: () => void }) {
  return (
    <View>
      <AppText type="note" style={{ textAlign: 'center' }}>
        {fill(translations.days_not_here, { days: rangeText(days) })}
      </AppText>
      <TextButton icon="refresh" text={translations.retry} onPress={onRetry} />
    </View>
  );
}

const NothingLogged = observer(({ history, wayOn }: { history: LogHistory; wayOn: WayOn }) => {
  const { searchText: text, isNarrowed, showAll, scope } = history;
  if (scope.missing && !isNarrowed) return <LogsMissing days={scope.days} onRetry={history.refresh} />;
  return isNarrowed ? (
    <EmptyState
      emoji="🔍"
      title={text ? fill(translations.nothing_found, { text }) : translations.nodata_for_selected_dates}
      subTitle={text && translations.nothing_found_hint}
      btnText={translations.reports_show_everything}
      btnPress={showAll}
    />
  ) : (
    <EmptyState emoji="📖" title={emptyChartText(scope, translations.placeholder_log_title)} {...wayOn} />
  );
});
