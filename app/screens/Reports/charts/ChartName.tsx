/*
 * Draws a chart's translated title as a button with a down arrow, for a section of a card or the
 * title of a sheet. What a press does is left to the caller.
 */
import { Press } from '@/components/buttons/Press';
import { Icon } from '@/components/look/Icon';
import { HeaderText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import type { ChartKind } from '@/domain/charts/chartKinds';
import translations from '@/i18n/translations';

interface ChartNameProps {
  kind: ChartKind;
  type: 'section' | 'sheetTitle';
  onPress: () => void;
}

/** The name of a compared chart. Pressing it replaces the chart. */
export function ChartName({ kind, type, onPress }: ChartNameProps) {
  const styles = useStyles();
  const title = translations[kind.title];
  return (
    <Press
      aria-label={`${title}. ${translations.choose_chart}`}
      onPress={onPress}
      style={[styles.name, type === 'section' && styles.below]}
    >
      <HeaderText type={type} numberOfLines={1} style={styles.word}>
        {title}
      </HeaderText>
      <Icon name="down" size={16} color="label" />
    </Press>
  );
}

/**
 * The negative margin takes back part of the touch height, so the row can be pressed easily
 * without pushing its neighbors apart. Both the button and the text may shrink, which cuts a long
 * title and keeps the arrow visible.
 */
const useStyles = themedStyles(({ size, space }) => ({
  name: {
    minHeight: size.touch,
    marginVertical: -space.s,
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: space.xs,
  },
  /** In a card, the button is only as wide as its text. */
  below: { alignSelf: 'flex-start' },
  word: { flexShrink: 1 },
}));
