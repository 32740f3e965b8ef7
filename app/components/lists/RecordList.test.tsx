/*
 * Renders `RecordList` and checks which rows are in the DOM, how far `reveal` scrolls and whether
 * a theme change reaches memoized rows. The test DOM has no layout, so the tests supply the
 * geometry: `show` plays the callbacks recorded in `watched`, and a mocked `getBoundingClientRect`
 * gives the rows their positions.
 */
import { act, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { RecordList, type RecordListHandle } from './RecordList';
import { Row } from './Row';
import { ThemeProvider, toastRoom } from '../look/theme';

/** Stands for the browser's IntersectionObserver. */
const watched: { target: HTMLElement; tell: IntersectionObserverCallback }[] = [];
beforeEach(() => {
  // `show` finds parts by index, so entries of an earlier test must not stay in front.
  watched.length = 0;
  window.IntersectionObserver = class {
    constructor(readonly tell: IntersectionObserverCallback) {}
    observe = (target: HTMLElement) => watched.push({ target, tell: this.tell });
    disconnect() {}
  } as unknown as typeof IntersectionObserver;
});

/**
 * Needs a rendered list. The parts start observing in list order, so an index in `watched` is the
 * number of the part.
 */
const show = (part: number, isIntersecting: boolean, offsetHeight = 800) => {
  const { target, tell } = watched[part];
  Object.defineProperty(target, 'offsetHeight', { configurable: true, value: offsetHeight });
  const entry = { target, isIntersecting } as unknown as IntersectionObserverEntry;
  act(() => tell([entry], {} as IntersectionObserver));
};

const days = ['Today', 'Yesterday', 'Monday'];
/**
 * A title and 11 rows make 12 lines, exactly one part of the list, so part 1 is all of Yesterday.
 */
const groups = days.map((title) => ({
  title,
  data: Array.from({ length: 11 }, (_, place) => `${title} ${place}`),
}));
const inOrder = groups.flatMap(({ title, data }) => [title, ...data]);

/** Returns the texts in the order of the DOM, as a screen reader reads them. */
const read = () => screen.queryAllByText(/day/).map(({ textContent }) => textContent);

test('renders visible rows and keeps the DOM in list order', () => {
  render(<RecordList groups={groups} keyOf={(name) => name} renderRow={(name) => <Row name={name} />} />);
  expect(read()).toEqual(inOrder.slice(0, 12));
  show(2, true);
  show(1, true);
  // Part 0 becomes an empty box, which leaves the lines from 12 on.
  show(0, false);
  expect(read()).toEqual(inOrder.slice(12));
  show(0, true);
  expect(read()).toEqual(inOrder);
  // Another screen covers the list, which must stay as it is.
  show(1, false, 0);
  expect(read()).toEqual(inOrder);
});

test('scrolls exactly to a row below a heading', () => {
  const list = createRef<RecordListHandle>();
  const { container } = render(
    <RecordList
      ref={list}
      groups={groups}
      keyOf={(name) => name}
      renderRow={(name) => <Row name={name} />}
    />,
  );
  // All lines are 60 high, and the list is 300.
  jest.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    // The text of the scroll view matches no single line, so it gets the viewport's frame.
    const place = inOrder.indexOf(this.textContent);
    return (place < 0 ? { top: 0, bottom: 300 } : { top: place * 60, bottom: place * 60 + 60, height: 60 }) as DOMRect;
  });
  list.current!.reveal('Today 7');
  jest.restoreAllMocks();
  const scrolled = Array.from(container.querySelectorAll('*'), ({ scrollTop }) => scrollTop);
  // "Today 7" is at index 8, after the heading, so its bottom is at 540. It must end up
  // `toastRoom` above the list's bottom at 300.
  expect(Math.max(...scrolled)).toBe(9 * 60 - (300 - toastRoom));
});

test('updates memoized rows when the theme changes', () => {
  const list = (dark: boolean) => (
    <ThemeProvider dark={dark}>
      <RecordList
        groups={[{ data: ['Today'] }]}
        keyOf={(name) => name}
        renderRow={(name) => <Row name={name} />}
      />
    </ThemeProvider>
  );
  const grounds = () => {
    const found = new Set<string>();
    for (let box = screen.getByText('Today') as HTMLElement | null; box; box = box.parentElement)
      found.add(getComputedStyle(box).backgroundColor);
    return [...found].join();
  };
  const { rerender } = render(list(false));
  const light = grounds();
  // The new groups equal the old ones in structure, so `MemoLine` skips the row, and its parts
  // must pick up the theme themselves.
  rerender(list(true));
  expect(grounds()).not.toBe(light);
});
