import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { toastRoom } from '../look/theme';
import type { LongListProps } from './LongList.types';
import { MemoLine } from './MemoLine';

const rowsPerPart = 12;
/** The estimated height of a row that hasn't rendered yet. */
const estimatedRowHeight = 68;

/**
 * The browser version. FlashList reuses views in any order, but screen readers and the Tab key follow the
 * order of the DOM. So this list renders parts of 12 rows in order, and replaces distant parts by empty space
 * of the same height.
 */
export function LongList<Line>(props: LongListProps<Line>) {
  const {
    lines,
    keyOf,
    renderLine,
    extraData,
    first = 0,
    header,
    footer,
    empty,
    style,
    onScroll,
    refreshControl,
    ref,
  } = props;
  const list = useRef<ScrollView>(null);
  const offset = useRef(0);
  const frames = useRef<(HTMLElement | null)[]>([]);
  const scrollTo = (y: number) => list.current?.scrollTo({ y, animated: false });
  const reveal = (place: number) => {
    const scrollCloser = (triesLeft: number) => {
      const frame = frames.current[Math.floor(place / rowsPerPart)];
      const drawn = frame?.children[place % rowsPerPart];
      const line = (drawn ?? frame)?.getBoundingClientRect();
      const viewport = (
        list.current?.getScrollableNode() as HTMLElement | undefined
      )?.getBoundingClientRect();
      if (!line || !viewport) return;
      const lowest = viewport.bottom - toastRoom;
      const isSeen = line.top >= viewport.top && line.bottom <= lowest;
      const fitsBelow = drawn && line.top > viewport.top && line.height <= lowest - viewport.top;
      const by = fitsBelow ? line.bottom - lowest : line.top - viewport.top;
      if (!isSeen) scrollTo(offset.current + by);
      // A distant part renders only now, which changes the heights around it: check again.
      if (triesLeft > 0 && !(drawn && isSeen)) setTimeout(scrollCloser, 50, triesLeft - 1);
    };
    scrollCloser(10);
  };
  useImperativeHandle(ref, () => ({
    toTop() {
      offset.current = 0;
      scrollTo(0);
    },
    toEnd: () => list.current?.scrollToEnd({ animated: false }),
    reveal,
  }));
  useEffect(() => {
    if (first > 0) reveal(first);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only when the list opens
  }, []);
  const parts = Array.from({ length: Math.ceil(lines.length / rowsPerPart) }, (_, place) =>
    lines.slice(place * rowsPerPart, (place + 1) * rowsPerPart),
  );
  return (
    <ScrollView
      ref={list}
      tabIndex={props.readOnly ? 0 : undefined}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={style}
      refreshControl={refreshControl}
      scrollEventThrottle={16}
      onScroll={(event) => {
        const { contentOffset, layoutMeasurement } = event.nativeEvent;
        // A screen that covers the list sets its height to 0, which would reset the scroll position.
        if (layoutMeasurement.height === 0) return;
        offset.current = contentOffset.y;
        onScroll?.(event);
      }}
      onLayout={({ nativeEvent }) => nativeEvent.layout.height > 0 && scrollTo(offset.current)}
    >
      {header}
      {parts.length === 0 && empty}
      {parts.map((part, place) => (
        <LazyPart
          key={place}
          frameRef={(frame) => void (frames.current[place] = frame)}
          list={list}
          size={part.length}
          isFirst={place === 0}
        >
          {() =>
            part.map((line) => (
              <MemoLine key={keyOf(line)} line={line} extraData={extraData} renderLine={renderLine} />
            ))
          }
        </LazyPart>
      ))}
      {footer}
    </ScrollView>
  );
}

interface PartProps {
  list: React.RefObject<ScrollView | null>;
  frameRef: (frame: HTMLElement | null) => void;
  size: number;
  isFirst: boolean;
  children: () => React.ReactNode;
}

/**
 * A part of the list. While it is far from the visible area, an empty box with the same height replaces it.
 */
function LazyPart({ list, frameRef, size, isFirst, children }: PartProps) {
  const frame = useRef<View>(null);
  /** Set while the part is distant and not rendered. */
  const [height, setHeight] = useState(isFirst ? undefined : size * estimatedRowHeight);
  useEffect(() => {
    const handleIntersection = (entries: IntersectionObserverEntry[]) => {
      const { isIntersecting, target } = entries.at(-1)!;
      const { offsetHeight } = target as HTMLElement;
      if (isIntersecting) setHeight(undefined);
      // A height of 0 means that another screen covers the list.
      else if (offsetHeight > 0) setHeight(offsetHeight);
    };
    const root = list.current!.getScrollableNode() as HTMLElement;
    const observer = new IntersectionObserver(handleIntersection, { root, rootMargin: '100%' });
    observer.observe(frame.current as unknown as HTMLElement);
    return () => observer.disconnect();
  }, [list]);
  return (
    <View
      ref={(view) => {
        frame.current = view;
        frameRef(view as unknown as HTMLElement | null);
      }}
      style={{ height }}
    >
      {height === undefined && children()}
    </View>
  );
}
