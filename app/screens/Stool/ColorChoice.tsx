import { View } from 'react-native';
import { Press } from '@/components/buttons/Press';
import { AppText } from '@/components/look/texts';
import { keepsColorsInHighContrast, themedStyles } from '@/components/look/theme';
import { stoolColors } from '@/domain/basics/sharedConstants';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';

interface ColorChoiceProps {
  /** The position in `stoolColors`, counted from 1. */
  value: number;
  onPress: (value: number) => void;
}

export function ColorChoice({ value, onPress }: ColorChoiceProps) {
  const styles = useStyles();
  return (
    <View role="radiogroup" aria-label={translations.stool_color} style={styles.colors}>
      {stoolColors.map(({ name, colorcode }, place) => (
        <Press
          key={colorcode}
          role="radio"
          aria-label={name}
          aria-checked={value === place + 1}
          onPress={() => {
            haptics.tap();
            onPress(place + 1);
          }}
          style={styles.target}
        >
          <View style={[styles.ring, keepsColorsInHighContrast, value === place + 1 && styles.chosen]}>
            <View style={[styles.color, { backgroundColor: colorcode }]} />
          </View>
          <AppText type="caption" color={value === place + 1 ? 'strong' : 'label'}>
            {name}
          </AppText>
        </Press>
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  colors: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs },
  target: {
    minWidth: size.touch,
    minHeight: size.touch,
    alignItems: 'center',
    gap: 2,
    borderRadius: radius.tile,
  },
  ring: { padding: 3, borderRadius: 22, borderWidth: 2, borderColor: 'transparent' },
  chosen: { borderColor: colors.accent },
  // The palest color needs a border on a white card.
  color: {
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: 'rgba(100, 113, 133, 0.25)',
  },
}));
