import type { FlashListRef } from '@shopify/flash-list';
import { useImperativeHandle, useRef } from 'react';
import type { LongListProps } from './LongList.types';
import { prefersReducedMotion } from '../look/motion';
import { toastRoom } from '../look/theme';
import { SteadyList } from './SteadyList';

/** A screenful. By itself the list begins with two rows at a time, and measures the screen anew after each pair. */
const firstRows = { initialDrawBatchSize: 12 };

/** By itself the list follows its rows to wherever they go when others take their place. */
const staysInPlace = { disabled: true };

export function LongList<Line>(props: LongListProps<Line>) {
  const { lines, keyOf, renderLine, kindOf, extraData, first = 0, header, footer, empty, style, ref } = props;
  const list = useRef<FlashListRef<Line>>(null);
  useImperativeHandle(ref, () => ({
    toTop: () => list.current?.scrollToOffset({ offset: 0, animated: false }),
    reveal(place) {
      const seen = list.current?.computeVisibleIndices();
      // The last one in sight may lie behind a toast.
      if (seen && seen.startIndex <= place && place < seen.endIndex - 1) return;
      const [line, sight] = [list.current?.getLayout(place), list.current?.getWindowSize()];
      const fitsBelow = seen && place >= seen.endIndex - 1 && line && sight && line.height <= sight.height;
      const [viewPosition, viewOffset] = fitsBelow ? [1, toastRoom] : [0, 0];
      const animated = !prefersReducedMotion();
      void list.current?.scrollToIndex({ index: place, viewPosition, viewOffset, animated });
    },
  }));
  return (
    <SteadyList
      ref={list}
      data={lines}
      keyExtractor={keyOf}
      renderItem={({ item }) => renderLine(item)}
      getItemType={kindOf}
      initialScrollIndex={first > 0 ? first : undefined}
      extraData={extraData}
      overrideProps={firstRows}
      maintainVisibleContentPosition={staysInPlace}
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
