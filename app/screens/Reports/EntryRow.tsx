import { compareStructural } from 'mobx';
import { observer } from 'mobx-react';
import { memo } from 'react';
import { View } from 'react-native';
import { FoodPicture } from '@/components/FoodPicture';
import { Row } from '@/components/Row';
import { AppText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import { dayOf } from '@/domain/dates';
import { historyKinds } from '@/domain/logHistory/historyKinds';
import type { HistoryDetail, HistoryItem } from '@/domain/logHistory/types';
import { detailWords, nameOf, timeWords, toneColors } from './entryWords';

interface EntryRowProps {
  item: HistoryItem;
  onPress: (item: HistoryItem) => void;
}

const marks = { tick: '✓', cross: '✕' };

const WordedRow = observer(({ item, onPress }: EntryRowProps) => {
  const { kind, emoji, value, tone, mark, details = [], notes, picture } = item;
  const { icon, color } = historyKinds[kind];
  const isFood = kind === 'nutrition' && picture;
  return (
    <Row
      name={nameOf(item)}
      state={[timeWords(item, dayOf(item.logDate)), ...details.map(detailWords), notes]
        .filter(Boolean)
        .join(' · ')}
      tile={isFood ? <FoodPicture picture={picture} /> : undefined}
      emoji={emoji ?? icon}
      tracker={color}
      value={value ?? (mark && marks[mark])}
      valueColor={tone && toneColors[tone]}
      onPress={() => onPress(item)}
    />
  );
});
/** One past entry. All of them are made anew with each log; only those that say something else are drawn again. */
export const EntryRow = memo(WordedRow, compareStructural);

/** What a day's foods or drinks come to. */
export function TotalRow({ total }: { total: HistoryDetail }) {
  const styles = useStyles();
  return (
    <View style={styles.total}>
      <AppText type="note" style={styles.words}>
        {total.text}
      </AppText>
      {total.value && <AppText type="strongNote">{total.value}</AppText>}
    </View>
  );
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  total: {
    flexDirection: 'row',
    gap: space.m,
    paddingVertical: space.s,
    paddingLeft: size.tile + space.m + space.l,
    paddingRight: space.l,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  words: { flex: 1, minWidth: 0 },
}));
