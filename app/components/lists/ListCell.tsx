import { View, type LayoutChangeEvent, type ViewProps } from 'react-native';

/**
 * Holds one row of a `FlashList`, as its `CellRendererComponent`. By itself the list throws when a row tells its size
 * after it has gone, as rows do while somebody types a search.
 */
export function ListCell({ onLayout, ...rest }: ViewProps) {
  const tell = (event: LayoutChangeEvent) => {
    try {
      onLayout?.(event);
    } catch {
      // The row has no place any more, and needs none.
    }
  };
  return <View {...rest} onLayout={tell} />;
}
