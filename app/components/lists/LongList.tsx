import type { FlashListRef } from '@shopify/flash-list';
import { useImperativeHandle, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import type { LongListProps } from './LongList.types';
import { prefersReducedMotion } from '../look/motion';
import { ScrollAreaContext } from '../look/Scroller';
import { toastRoom } from '../look/theme';
import { MemoLine } from './MemoLine';
import { SafeFlashList } from './SafeFlashList';

/**
 * Render a screenful at once. FlashList's default is two rows, and it measures the screen again after each
 * pair.
 */
const initialBatch = { initialDrawBatchSize: 12 };

/**
 * Returns a function that finds the present row in place of the one that FlashList renders. `SafeFlashList`
 * passes new rows on one render late, but a removed row may not render again: its record is gone.
 */
function useCurrentLines<Line>({ lines, keyOf }: Pick<LongListProps<Line>, 'lines' | 'keyOf'>) {
  return useMemo(() => {
    let byKey: Map<string, Line> | undefined;
    return (line: Line, place: number): Line | undefined => {
      if (lines[place] === line) return line;
      byKey ??= new Map(lines.map((current) => [keyOf(current), current]));
      return byKey.get(keyOf(line));
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- `keyOf` always returns the same keys
  }, [lines]);
}

/** A list of many rows, which renders only the visible ones. */
export function LongList<Line>(props: LongListProps<Line>) {
  const { lines, keyOf, renderLine, kindOf, extraData, first = 0, header, footer, empty, style, ref } = props;
  const list = useRef<FlashListRef<Line>>(null);
  const findCurrentLine = useCurrentLines(props);
  const [isLocked, setLocked] = useState(false);
  const scrollArea = useMemo(() => {
    const page = {
      get current() {
        return list.current?.getNativeScrollRef() ?? null;
      },
    };
    return { list: page, lock: setLocked };
  }, []);
  useImperativeHandle(ref, () => ({
    toTop: () => list.current?.scrollToOffset({ offset: 0, animated: false }),
    // Not FlashList’s own `scrollToEnd`: it may take several frames, and would undo a `reveal` that follows.
    toEnd: () => list.current?.getNativeScrollRef()?.scrollToEnd({ animated: false }),
    reveal(place) {
      const { current } = list;
      const line = current?.getLayout(place);
      if (!current || !line) return;
      const windowHeight = current.getWindowSize().height;
      const lowest = windowHeight - toastRoom;
      const offset = current.getAbsoluteLastScrollOffset();
      const top = current.getFirstItemOffset() + line.y - offset;
      const bottom = top + line.height;
      if (top >= 0 && bottom <= lowest) return;
      const animated = !prefersReducedMotion();
      const fitsBelow = top > 0 && line.height <= lowest;
      if (fitsBelow && top < windowHeight)
        return current.scrollToOffset({ offset: offset + bottom - lowest, animated });
      // The place of a distant row is only estimated.
      const [viewPosition, viewOffset] = fitsBelow ? [1, toastRoom] : [0, 0];
      void current.scrollToIndex({ index: place, viewPosition, viewOffset, animated });
    },
  }));
  return (
    <ScrollAreaContext value={scrollArea}>
      <SafeFlashList
        ref={list}
        scrollEnabled={!isLocked}
        data={lines}
        keyExtractor={keyOf}
        renderItem={({ item, index }) => {
          const line = findCurrentLine(item, index);
          // Keep the removed row's height: FlashList estimates that of new rows by it.
          if (line === undefined) return <View style={{ height: list.current?.getLayout(index)?.height }} />;
          // With a key, because FlashList reuses views: a row would take over the photo or the open state of another.
          return <MemoLine key={keyOf(line)} line={line} extraData={extraData} renderLine={renderLine} />;
        }}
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
    </ScrollAreaContext>
  );
}
