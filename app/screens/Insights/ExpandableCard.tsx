import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { themedStyles } from '@/components/look/theme';
import translations from '@/i18n/translations';

const maxCollapsed = 5;

interface ExpandableCardProps<Item> {
  items: readonly Item[];
  /** Renders the row of an item. */
  children: (item: Item) => ReactNode;
}

/** A card with the first five rows of a list, and a button that shows all. */
export function ExpandableCard<Item>({ items, children }: ExpandableCardProps<Item>) {
  const styles = useStyles();
  const [isExpanded, setExpanded] = useState(false);
  return (
    <Card>
      {(isExpanded ? items : items.slice(0, maxCollapsed)).map(children)}
      {!isExpanded && items.length > maxCollapsed && (
        <View style={styles.more}>
          <TextButton text={translations.show_more} onPress={() => setExpanded(true)} />
        </View>
      )}
    </Card>
  );
}

const useStyles = themedStyles(({ colors }) => ({
  more: { alignItems: 'center', borderTopWidth: 1, borderTopColor: colors.line },
}));
