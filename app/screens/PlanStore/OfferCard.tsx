import { observer } from 'mobx-react';
import { View } from 'react-native';
import { PlanPicture } from '@/components/pictures/PlanPicture';
import { Press } from '@/components/buttons/Press';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { displayName } from '@/domain/catalogues/displayName';
import type { StorePlan } from '@/domain/records/catalogueRecords';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

interface OfferCardProps {
  offer: StorePlan;
  onPress: (offer: StorePlan) => void;
  /** Gives the card a fixed width, for a row that scrolls sideways. Otherwise it fills its place. */
  isNarrow?: boolean;
}

/** A plan of the store with its picture, its name and its number of users. */
export const OfferCard = observer(({ offer, onPress, isNarrow }: OfferCardProps) => {
  const styles = useStyles();
  const name = displayName(offer.name);
  const enrolled = fill(translations.enrolled, { count: GlobalStore.roundAndFormat(Number(offer.count)) });
  return (
    <Press
      aria-label={`${name}, ${enrolled}`}
      onPress={() => onPress(offer)}
      style={[styles.card, isNarrow && styles.narrow]}
    >
      <PlanPicture picture={offer.img} style={[styles.picture, isNarrow && styles.lowPicture]} />
      <View style={styles.words}>
        <AppText type="row">{name}</AppText>
        <AppText type="note" style={styles.enrolled}>
          {enrolled}
        </AppText>
      </View>
    </Press>
  );
});

const useStyles = themedStyles(({ colors, radius, space }) => ({
  card: { borderRadius: radius.card, backgroundColor: colors.card, boxShadow: colors.shadow },
  // On most phones, the second card ends in line with the content above the row.
  narrow: { width: 174 },
  picture: {
    width: '100%',
    height: 150,
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
  },
  lowPicture: { height: 110 },
  words: { flexGrow: 1, gap: space.xs, padding: space.m },
  enrolled: { marginTop: 'auto' },
}));
