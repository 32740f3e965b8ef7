import { View } from 'react-native';
import translations from '@/i18n/translations';
import { Press } from './Press';
import { useIsNarrow } from '../look/Flanked';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

export type Side = 'start' | 'end';

interface SideTabsProps {
  /** The name and the current value of each end. */
  labels: Record<Side, string>;
  values: Record<Side, string>;
  chosen: Side;
  onChoose: (side: Side) => void;
  /** Marks the end as wrong. Pass a message, or true for "the end is before the start". */
  isWrong?: boolean | string;
}

/** Two tabs to choose which end of a time range is edited. */
export function SideTabs({ labels, values, chosen, onChoose, isWrong }: SideTabsProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  return (
    <>
      <View role="tablist" style={[styles.sides, isNarrow && styles.lines]}>
        {(['start', 'end'] as const).map((side) => (
          <Press
            key={side}
            role="tab"
            aria-label={`${labels[side]}, ${values[side]}`}
            aria-selected={side === chosen}
            onPress={() => onChoose(side)}
            style={[styles.tab, side === chosen && styles.chosen, isWrong && side === 'end' && styles.wrong]}
          >
            <AppText type="note">{labels[side]}</AppText>
            <AppText type="row">{values[side]}</AppText>
          </Press>
        ))}
      </View>
      {isWrong && (
        <AppText type="note" color="danger" role="alert" style={styles.mistake}>
          {isWrong === true ? translations.symptoms_message : isWrong}
        </AppText>
      )}
    </>
  );
}

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  sides: { flexDirection: 'row', gap: space.s },
  // On an enlarged page, half the width is too narrow for a time.
  lines: { flexDirection: 'column' },
  tab: {
    flex: 1,
    minHeight: size.row,
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderRadius: radius.field,
    borderWidth: 1.5,
    borderColor: colors.tint,
    backgroundColor: colors.tint,
  },
  chosen: { borderColor: colors.accent },
  wrong: { borderColor: colors.danger },
  mistake: { marginTop: -4 },
}));
