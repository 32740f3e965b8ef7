import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useState } from 'react';
import { View, type LayoutChangeEvent, type ViewProps } from 'react-native';

interface SafeFlashListProps<Item> extends FlashListProps<Item> {
  ref?: React.Ref<FlashListRef<Item>>;
}

/**
 * By default, FlashList scrolls along with the visible rows when others are inserted above them. Below a search
 * field, that hides the best matches.
 */
const noScrollCorrection = { disabled: true };

/**
 * A `FlashList` that survives interrupted renders. FlashList counts its rows while rendering. If React
 * discards that render, as `useDeferredValue` does while the user types, it crashes on rows that no longer
 * exist. This component passes the data on only after a completed render.
 */
export function SafeFlashList<Item>({ data, ...rest }: SafeFlashListProps<Item>) {
  const [renderedData, setRenderedData] = useState(data);
  // eslint-disable-next-line react-hooks/set-state-in-effect -- only completed renders get here
  useLayoutEffect(() => setRenderedData(data), [data]);
  return (
    <FlashList
      {...rest}
      data={renderedData}
      maintainVisibleContentPosition={noScrollCorrection}
      CellRendererComponent={ListCell}
    />
  );
}

/** FlashList throws if a removed row reports its size. */
function ListCell({ onLayout, ...rest }: ViewProps) {
  const reportLayout = (event: LayoutChangeEvent) => {
    try {
      onLayout?.(event);
    } catch {
      // The row was removed, so its size doesn't matter.
    }
  };
  return <View {...rest} onLayout={reportLayout} />;
}
