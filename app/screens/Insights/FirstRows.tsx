import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { themedStyles } from '@/components/look/theme';
import translations from '@/i18n/translations';

const firstShown = 5;

interface FirstRowsProps<Item> {
  items: readonly Item[];
  /** Draws a row. */
  children: (item: Item) => ReactNode;
}

/** A card with the first five rows of a list, and with all of them for whoever wants to see more. */
export function FirstRows<Item>({ items, children }: FirstRowsProps<Item>) {
  const styles = useStyles();
  const [isWhole, setWhole] = useState(false);
  return (
    <Card>
      {(isWhole ? items : items.slice(0, firstShown)).map(children)}
      {!isWhole && items.length > firstShown && (
        <View style={styles.more}>
          <TextButton text={translations.show_more} onPress={() => setWhole(true)} />
        </View>
      )}
    </Card>
  );
}

const useStyles = themedStyles(({ colors }) => ({
  more: { alignItems: 'center', borderTopWidth: 1, borderTopColor: colors.line },
}));
