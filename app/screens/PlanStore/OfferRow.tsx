import { ScrollView } from 'react-native';
import { themedStyles } from '@/components/look/theme';
import type { StorePlan } from '@/domain/records/catalogueRecords';
import { OfferCard } from './OfferCard';

interface OfferRowProps {
  offers: readonly StorePlan[];
  onPress: (offer: StorePlan) => void;
}

/** Plans side by side, out to the screen's edges: one that is cut in two shows that there are more. */
export function OfferRow({ offers, onPress }: OfferRowProps) {
  const styles = useStyles();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.line}
      contentContainerStyle={styles.content}
    >
      {offers.map((offer) => (
        <OfferCard key={offer.id} offer={offer} onPress={onPress} isNarrow />
      ))}
    </ScrollView>
  );
}

const useStyles = themedStyles(({ space }) => ({
  // Room for the cards' shadows, which the line would cut off.
  line: { flexGrow: 0, flexShrink: 0, marginHorizontal: -space.l, marginVertical: -space.s },
  content: { gap: space.cards, paddingHorizontal: space.l, paddingVertical: space.s },
}));
