import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useState } from 'react';
import { View, type LayoutChangeEvent, type ViewProps } from 'react-native';

interface SteadyListProps<Item> extends FlashListProps<Item> {
  ref?: React.Ref<FlashListRef<Item>>;
}

/**
 * A `FlashList` whose rows may change while it is drawn, as they do while somebody types a search. By itself it counts
 * them as it draws, and when React gives up that drawing for the next letter (`useDeferredValue`), it goes on with rows
 * that aren't there: the screen breaks. So it gets them when what is around it stands.
 */
export function SteadyList<Item>({ data, ...rest }: SteadyListProps<Item>) {
  const [standing, setStanding] = useState(data);
  // eslint-disable-next-line react-hooks/set-state-in-effect -- only what has been drawn to its end comes here
  useLayoutEffect(() => setStanding(data), [data]);
  return <FlashList {...rest} data={standing} CellRendererComponent={ListCell} />;
}

/** By itself the list throws when a row tells its size after it has gone. */
function ListCell({ onLayout, ...rest }: ViewProps) {
  const tell = (event: LayoutChangeEvent) => {
    try {
      onLayout?.(event);
    } catch {
      // The row has no place any more, and needs none.
    }
  };
  return <View {...rest} onLayout={tell} />;
}
