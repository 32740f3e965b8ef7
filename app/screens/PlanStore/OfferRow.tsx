import { ScrollView } from 'react-native';
import { themedStyles } from '@/components/look/theme';
import type { StorePlan } from '@/domain/records/catalogueRecords';
import { OfferCard } from './OfferCard';

interface OfferRowProps {
  offers: readonly StorePlan[];
  onPress: (offer: StorePlan) => void;
}

/**
 * A row of plans that scrolls sideways. It reaches the edges of the screen, so that a card is cut off
 * and shows that there are more.
 */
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
  // Makes room for the cards' shadows, which the row would cut off.
  line: { flexGrow: 0, flexShrink: 0, marginHorizontal: -space.l, marginVertical: -space.s },
  content: { gap: space.cards, paddingHorizontal: space.l, paddingVertical: space.s },
}));
