import { compareStructural } from 'mobx';
import { observer } from 'mobx-react';
import { memo } from 'react';
import { View } from 'react-native';
import { DiaryThumbnail } from '@/components/pictures/DiaryPhoto';
import { FoodPicture } from '@/components/pictures/FoodPicture';
import { ItemTile } from '@/components/pictures/ItemTile';
import { minWidthForWeekdays, useIsNarrow } from '@/components/look/Flanked';
import { Icon } from '@/components/look/Icon';
import { Press } from '@/components/buttons/Press';
import { Row } from '@/components/lists/Row';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { Tile } from '@/components/look/Tile';
import { dayOf } from '@/domain/basics/dates';
import { getDetails } from '@/domain/logHistory/getDetails';
import { historyKinds } from '@/domain/logHistory/historyKinds';
import type { HistoryItem, HistoryKind } from '@/domain/logHistory/types';
import type { MedicationRef, SectionTotal } from '@/domain/logKinds/entryDescription';
import { findMedication } from '@/domain/logs/findMedication';
import type { Id } from '@/domain/records/records';
import { shortDateText } from '@/i18n/dates';
import { dayAndTimeText } from '@/i18n/punctuation';
import GlobalStore from '@/store/GlobalStore';
import { detailWords, nameOf, timeWords, toneColors } from './entryWords';
import type { LogHistory } from './LogHistory';
import { useAgo } from './useAgo';

interface EntryRowProps {
  item: HistoryItem;
  history: LogHistory;
  onPress: (item: HistoryItem) => void;
}

const marks = { tick: '✓', cross: '✕' };

const WordedRow = observer(({ item, history, onPress }: EntryRowProps) => {
  const { kind, emoji, medication, value, tone, mark, notes, picture, planName } = item;
  const ago = useAgo(item.isPart ? '' : (item.endTime ?? item.time), history.scope.source.now);
  const { icon, color } = historyKinds[kind];
  // Of tomorrow, it stands with today's: a dose that was ticked ahead, or what was logged before a flight to the west.
  const isAhead = dayOf(item.time) > GlobalStore.today;
  const time = dayAndTimeText(isAhead && shortDateText(item.time), timeWords(item, dayOf(item.logDate)));
  const said = [planName, ...getDetails(item).map(detailWords), notes].filter(Boolean).join(' · ');
  return (
    <Row
      name={nameOf(item)}
      // With how long ago it was, the time fills a line: the rest would break after a dot.
      state={ago ? `${time} ${ago}` : [time, said].filter(Boolean).join(' · ')}
      detail={ago ? said : undefined}
      tile={
        picture ? (
          <Picture kind={kind} picture={picture} />
        ) : (
          medication && <DosePicture dose={medication} planId={item.planId} history={history} />
        )
      }
      emoji={emoji ?? icon}
      tracker={color}
      value={value ?? (mark && marks[mark])}
      valueColor={tone && toneColors[tone]}
      onPress={() => onPress(item)}
    />
  );
});
const Picture = ({ kind, picture }: { kind: HistoryKind; picture: string }) =>
  kind === 'nutrition' ? <FoodPicture picture={picture} /> : <DiaryThumbnail picture={picture} />;

interface DosePictureProps {
  dose: MedicationRef;
  /** Of its log. */
  planId: Id;
  history: LogHistory;
}

/** The medication as Today and its plan draw it. Once no plan has it, nobody knows how it looks. */
const DosePicture = observer(({ dose, planId, history }: DosePictureProps) => {
  const medication = findMedication(dose, planId, history.medicines);
  if (medication) return <ItemTile kind="medication" item={medication} />;
  const { icon, color } = historyKinds.adherence;
  return <Tile emoji={icon} tracker={color} />;
});

/** One past entry. All of them are made anew with each log; only those that say something else are drawn again. */
export const EntryRow = memo(WordedRow, compareStructural);

/** What a day's foods or drinks come to. */
export function TotalRow({
  total,
  onPress,
}: {
  total: SectionTotal;
  onPress: (total: SectionTotal) => void;
}) {
  const styles = useStyles();
  const isSmall = useIsNarrow(minWidthForWeekdays);
  const isNarrow = useIsNarrow();
  const look = [styles.total, isSmall && styles.outward, isNarrow && styles.wrapped];
  const words = (
    <>
      <AppText type="note" style={[styles.words, isNarrow && styles.whole]}>
        {total.text}
      </AppText>
      {total.value && <AppText type="strongNote">{total.value}</AppText>}
    </>
  );
  return (
    <View style={styles.below}>
      {total.nutrients ? (
        <Press
          shade
          role="button"
          aria-label={detailWords(total)}
          onPress={() => onPress(total)}
          style={look}
        >
          {words}
          <Icon name="next" size={18} color="placeholder" />
        </Press>
      ) : (
        <View style={look}>{words}</View>
      )}
    </View>
  );
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: size.touch,
    gap: space.m,
    paddingVertical: space.s,
    paddingLeft: size.tile + space.m + space.l,
    paddingRight: space.l,
  },
  below: { borderTopWidth: 1, borderTopColor: colors.line },
  // Below the names of the entries, where there is room.
  outward: { paddingLeft: space.l },
  wrapped: { flexWrap: 'wrap', justifyContent: 'space-between' },
  words: { flex: 1, minWidth: 0 },
  whole: { flexBasis: '100%' },
}));
