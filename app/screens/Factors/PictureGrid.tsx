import { View } from 'react-native';
import { CategoryDrawing } from '@/components/pictures/CategoryPicture';
import { categoryPaths, type CategoryIcon } from '@/components/pictures/categoryPaths';
import { Press } from '@/components/buttons/Press';
import { AppText } from '@/components/look/texts';
import { keepsColorsInHighContrast, themedStyles } from '@/components/look/theme';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';

export const categoryPictures = Object.keys(categoryPaths) as CategoryIcon[];

interface PictureGridProps {
  chosen: string;
  /** The pictures of other categories. They can't be chosen. */
  taken: ReadonlySet<string>;
  onChoose: (icon: CategoryIcon) => void;
}

/** Lets the user choose the picture of a category. */
export function PictureGrid({ chosen, taken, onChoose }: PictureGridProps) {
  const styles = useStyles();
  const renderPicture = (icon: CategoryIcon) => {
    const isChosen = icon === chosen;
    const isTaken = taken.has(icon) && !isChosen;
    return (
      <Press
        key={icon}
        role="radio"
        aria-checked={isChosen}
        aria-label={translations[`category_picture_${icon}`]}
        disabled={isTaken}
        onPress={() => {
          haptics.tap();
          onChoose(icon);
        }}
        style={[styles.cell, isChosen && [styles.chosen, keepsColorsInHighContrast], isTaken && styles.taken]}
      >
        <CategoryDrawing icon={icon} size={28} color={isChosen ? 'onAccent' : 'text'} />
      </Press>
    );
  };
  return (
    <View style={styles.whole}>
      <View>
        <AppText type="strongNote" color="text" aria-hidden>
          {translations.factor_category_icon}
        </AppText>
        {taken.size > 0 && <AppText type="note">{translations.factor_pictures_taken}</AppText>}
      </View>
      <View role="radiogroup" aria-label={translations.factor_category_icon} style={styles.grid}>
        {categoryPictures.map(renderPicture)}
      </View>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  whole: { gap: space.s },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.xs },
  cell: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: radius.field },
  chosen: { backgroundColor: colors.accent },
  taken: { opacity: 0.3 },
}));
