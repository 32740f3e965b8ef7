/*
 * Draws the day range, the search field and the chips for kinds from the state of `history`, and
 * sends each input back to it.
 */
import { observer } from 'mobx-react';
import { ChipRow } from '@/components/buttons/Chip';
import { RangeCard } from '@/components/times/RangeCard';
import { useAnnounceCount } from '@/components/fields/useAnnounceCount';
import { SearchBar } from '@/components/fields/SearchBar';
import { historyKinds } from '@/domain/logHistory/historyKinds';
import translations from '@/i18n/translations';
import type { LogHistory } from './LogHistory';

/** The filters above the timeline: its days, a search, and the kinds of entries. */
export const ReportFilters = observer(
  ({ history, onChooseDays }: { history: LogHistory; onChooseDays: () => void }) => {
    // A `search` of `null` hides the field, while an empty one shows it with the focus. Chips need
    // at least two offered kinds. The key `''` stands for all kinds: it is marked when
    // `chosenKinds` is empty, and `toggleKind` receives it when pressed.
    const { search, offeredKinds, chosenKinds, foundCount } = history;
    useAnnounceCount(foundCount);
    return (
      <>
        <RangeCard scope={history.scope} onPress={onChooseDays} />
        {search !== null && (
          <SearchBar autoFocus={search === ''} value={search} onChangeText={history.setSearch} />
        )}
        {offeredKinds.length > 1 && (
          <ChipRow
            label={translations.reports_filter}
            options={[
              { key: '' as const, label: translations.all },
              ...offeredKinds.map((kind) => ({ key: kind, label: translations[historyKinds[kind].title] })),
            ]}
            value={chosenKinds.length > 0 ? chosenKinds : ['']}
            onPress={history.toggleKind}
          />
        )}
      </>
    );
  },
);
