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
import { detailText, entryName, entryTimeText, toneColors } from './entryTexts';
import type { LogHistory } from './LogHistory';
import { useTimeAgo } from './useTimeAgo';

interface EntryRowProps {
  item: HistoryItem;
  history: LogHistory;
  onPress: (item: HistoryItem) => void;
}

const EntryRowContent = observer(({ item, history, onPress }: EntryRowProps) => {
  const { kind, emoji, medication, value, tone, mark, notes, picture, planName } = item;
  const timeAgo = useTimeAgo(item.isPart ? '' : (item.endTime ?? item.time), history.scope.source.now);
  const { icon, color } = historyKinds[kind];
  // Today's entries can have a time of tomorrow: a dose that was ticked early, or a log from before a flight
  // to the west.
  const isTomorrow = dayOf(item.time) > GlobalStore.today;
  const time = dayAndTimeText(
    isTomorrow && shortDateText(item.time),
    entryTimeText(item, dayOf(item.logDate)),
  );
  const details = [planName, ...getDetails(item).map(detailText), notes].filter(Boolean).join(' · ');
  return (
    <Row
      name={entryName(item)}
      // With "(2h ago)", the time fills its line, so that the details get a line of their own.
      state={timeAgo ? `${time} ${timeAgo}` : [time, details].filter(Boolean).join(' · ')}
      detail={timeAgo ? details : undefined}
      tile={
        picture ? (
          <EntryPicture kind={kind} picture={picture} />
        ) : (
          medication && <DosePicture dose={medication} planId={item.planId} history={history} />
        )
      }
      emoji={emoji ?? icon}
      tracker={color}
      // The details say "Not felt". Beside the name, that would break long names, and a cross looks like "delete".
      value={value ?? (mark === 'tick' ? '✓' : undefined)}
      valueColor={tone && toneColors[tone]}
      onPress={() => onPress(item)}
    />
  );
});
const EntryPicture = ({ kind, picture }: { kind: HistoryKind; picture: string }) =>
  kind === 'nutrition' ? <FoodPicture picture={picture} /> : <DiaryThumbnail picture={picture} />;

interface DosePictureProps {
  dose: MedicationRef;
  /** The plan of the dose's log. */
  planId: Id;
  history: LogHistory;
}

/** The picture of the medication, or the icon of all doses if no plan has the medication any more. */
const DosePicture = observer(({ dose, planId, history }: DosePictureProps) => {
  const medication = findMedication(dose, planId, history.medicines);
  if (medication) return <ItemTile kind="medication" item={medication} />;
  const { icon, color } = historyKinds.adherence;
  return <Tile emoji={icon} tracker={color} />;
});

/**
 * An entry in the timeline. Each change of the logs creates all items anew, so that they are compared by
 * content.
 */
export const EntryRow = memo(EntryRowContent, compareStructural);

/** The total of the foods or drinks of a day. Tapping it shows their nutrients. */
export function TotalRow({
  total,
  onPress,
}: {
  total: SectionTotal;
  onPress: (total: SectionTotal) => void;
}) {
  const styles = useStyles();
  const isBelowWeekdayWidth = useIsNarrow(minWidthForWeekdays);
  const isNarrow = useIsNarrow();
  const rowStyle = [styles.total, isBelowWeekdayWidth && styles.outward, isNarrow && styles.wrapped];
  const content = (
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
          aria-label={detailText(total)}
          onPress={() => onPress(total)}
          style={rowStyle}
        >
          {content}
          <Icon name="next" size={18} color="placeholder" />
        </Press>
      ) : (
        <View style={rowStyle}>{content}</View>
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
  outward: { paddingLeft: space.l },
  wrapped: { flexWrap: 'wrap', justifyContent: 'space-between' },
  words: { flex: 1, minWidth: 0 },
  whole: { flexBasis: '100%' },
}));
