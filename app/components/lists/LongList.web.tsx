import { compareStructural } from 'mobx';
import { memo, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { toastRoom } from '../look/theme';
import type { LongListProps } from './LongList.types';

const linesInPart = 12;
/** What a line takes until it has been drawn. */
const usualHeight = 68;

/**
 * The browser's form. Here the order in the page is what a screen reader reads and the Tab key follows, so no line may
 * take another one's place: the lines stand in parts, and a part far out of sight keeps only its height.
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
    const go = (triesLeft: number) => {
      const frame = frames.current[Math.floor(place / linesInPart)];
      const drawn = frame?.children[place % linesInPart];
      const line = (drawn ?? frame)?.getBoundingClientRect();
      const sight = (list.current?.getScrollableNode() as HTMLElement | undefined)?.getBoundingClientRect();
      if (!line || !sight) return;
      const lowest = sight.bottom - toastRoom;
      const isSeen = line.top >= sight.top && line.bottom <= lowest;
      const fitsBelow = drawn && line.top > sight.top && line.height <= lowest - sight.top;
      const by = fitsBelow ? line.bottom - lowest : line.top - sight.top;
      if (!isSeen) scrollTo(offset.current + by);
      // A part that was far away is drawn only now, and those around it take their true heights.
      if (triesLeft > 0 && !(drawn && isSeen)) setTimeout(go, 50, triesLeft - 1);
    };
    go(10);
  };
  useImperativeHandle(ref, () => ({
    toTop() {
      offset.current = 0;
      scrollTo(0);
    },
    reveal,
  }));
  useEffect(() => {
    if (first > 0) reveal(first);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- where the list begins
  }, []);
  const parts = Array.from({ length: Math.ceil(lines.length / linesInPart) }, (_, place) =>
    lines.slice(place * linesInPart, (place + 1) * linesInPart),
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
        // A screen that opens over the list takes its size away, and with it the place where the person was.
        if (layoutMeasurement.height === 0) return;
        offset.current = contentOffset.y;
        onScroll?.(event);
      }}
      onLayout={({ nativeEvent }) => nativeEvent.layout.height > 0 && scrollTo(offset.current)}
    >
      {header}
      {parts.length === 0 && empty}
      {parts.map((part, place) => (
        <Part
          key={place}
          frameRef={(frame) => void (frames.current[place] = frame)}
          list={list}
          size={part.length}
          isFirst={place === 0}
        >
          {() =>
            part.map((line) => (
              <LineOnce key={keyOf(line)} line={line} extraData={extraData} renderLine={renderLine} />
            ))
          }
        </Part>
      ))}
      {footer}
    </ScrollView>
  );
}

interface LineProps {
  line: any;
  extraData: unknown;
  renderLine: (line: any) => React.ReactElement;
}

/** Lists are made anew with every letter of a search and every log: only lines that say something else are drawn again. */
const LineOnce = memo(
  function LineOnce({ line, renderLine }: LineProps) {
    return renderLine(line);
  },
  (before, now) => before.extraData === now.extraData && compareStructural(before.line, now.line),
);

interface PartProps {
  list: React.RefObject<ScrollView | null>;
  frameRef: (frame: HTMLElement | null) => void;
  size: number;
  isFirst: boolean;
  children: () => React.ReactNode;
}

function Part({ list, frameRef, size, isFirst, children }: PartProps) {
  const frame = useRef<View>(null);
  /** Known while the part is far away and nothing of it is drawn. */
  const [height, setHeight] = useState(isFirst ? undefined : size * usualHeight);
  useEffect(() => {
    const look = (entries: IntersectionObserverEntry[]) => {
      const { isIntersecting, target } = entries.at(-1)!;
      const { offsetHeight } = target as HTMLElement;
      if (isIntersecting) setHeight(undefined);
      // Without a height the whole list is covered, and stays as it is.
      else if (offsetHeight > 0) setHeight(offsetHeight);
    };
    const root = list.current!.getScrollableNode() as HTMLElement;
    const observer = new IntersectionObserver(look, { root, rootMargin: '100%' });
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
