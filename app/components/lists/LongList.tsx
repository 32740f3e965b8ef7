import type { FlashListRef } from '@shopify/flash-list';
import { useImperativeHandle, useRef } from 'react';
import type { LongListProps } from './LongList.types';
import { prefersReducedMotion } from '../look/motion';
import { toastRoom } from '../look/theme';
import { SafeFlashList } from './SafeFlashList';

/**
 * Render a screenful at once. FlashList's default is two rows, and it measures the screen again after each
 * pair.
 */
const initialBatch = { initialDrawBatchSize: 12 };

/** A list of many rows, which renders only the visible ones. */
export function LongList<Line>(props: LongListProps<Line>) {
  const { lines, keyOf, renderLine, kindOf, extraData, first = 0, header, footer, empty, style, ref } = props;
  const list = useRef<FlashListRef<Line>>(null);
  useImperativeHandle(ref, () => ({
    toTop: () => list.current?.scrollToOffset({ offset: 0, animated: false }),
    reveal(place) {
      const visible = list.current?.computeVisibleIndices();
      // The last visible row may lie behind a toast.
      if (visible && visible.startIndex <= place && place < visible.endIndex - 1) return;
      const [line, viewport] = [list.current?.getLayout(place), list.current?.getWindowSize()];
      const fitsBelow =
        visible && place >= visible.endIndex - 1 && line && viewport && line.height <= viewport.height;
      const [viewPosition, viewOffset] = fitsBelow ? [1, toastRoom] : [0, 0];
      const animated = !prefersReducedMotion();
      void list.current?.scrollToIndex({ index: place, viewPosition, viewOffset, animated });
    },
  }));
  return (
    <SafeFlashList
      ref={list}
      data={lines}
      keyExtractor={keyOf}
      renderItem={({ item }) => renderLine(item)}
      getItemType={kindOf}
      initialScrollIndex={first > 0 ? first : undefined}
      extraData={extraData}
      overrideProps={initialBatch}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={style}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      ListEmptyComponent={empty}
      onScroll={props.onScroll}
      refreshControl={props.refreshControl}
    />
  );
}
