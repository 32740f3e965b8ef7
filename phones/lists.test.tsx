/*
 * Checks RecordList on the real FlashList, with only its measuring replaced. The mocked sizes
 * decide which rows fit and where they are, so the expected numbers follow from a window of 600
 * points and rows of 60. The tests cover rows that change places, a complete replacement of the
 * data, and scrolling to a row.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { createRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, TextInput } from 'react-native';
import { RecordList, type RecordListHandle } from '@/components/lists/RecordList';
import { toastRoom } from '@/components/look/theme';

/** Measures a window of 600 points, and rows of 60 unless they have a height of their own. */
const mockHeightOf = ({ props }: any): number => {
  const [content] = [props.children].flat();
  // A view without content counts as 0 high. One whose content has a style with height 20 counts
  // as 20, and one without such a style as 60.
  return content ? (StyleSheet.flatten(content.props.style)?.height ?? 60) : 0;
};
// Nothing is laid out in a test, so the list gets its sizes from here. The factory may use
// mockHeightOf because jest allows outer names that begin with "mock".
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const box = (height: number) => ({ x: 0, y: 0, width: 390, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: () => box(600),
    measureFirstChildLayout: () => box(600),
    measureItemLayout: (view: any) => box(mockHeightOf(view)),
  };
});

// FlashList updates itself after a frame.
jest.useFakeTimers();

interface Line {
  name: string;
  place: number;
}

/**
 * Looks its entry up by place, and keeps the typed text in its own state. If a removed row
 * rendered once more with its old place, such as 2 when only two entries are left, reading `text`
 * of undefined would throw.
 */
const Entry = observer(({ entries, line }: { entries: { text: string }[]; line: Line }) => {
  const [typed, setTyped] = useState('');
  const { text } = entries[line.place];
  return <TextInput aria-label={`${line.name}: ${text}`} value={typed} onChangeText={setTyped} />;
});

test('removes, adds and moves rows with their entries, and keeps what each row holds', () => {
  const entries = observable(['a', 'b', 'c'].map((text) => ({ text })));
  const List = observer(() => (
    <RecordList
      groups={[{ data: entries.map(({ text }, place): Line => ({ name: text, place })) }]}
      keyOf={({ name }) => name}
      renderRow={(line) => <Entry entries={entries} line={line} />}
    />
  ));
  render(<List />);
  // Sorted by label, because the order of the rendered inputs needn't be the order on the screen.
  const rows = () =>
    screen
      .UNSAFE_getAllByType(TextInput)
      .map(({ props }) => [props['aria-label'], props.value])
      .sort();
  fireEvent.changeText(screen.getByLabelText('a: a'), 'typed into a');
  fireEvent.changeText(screen.getByLabelText('c: c'), 'typed into c');
  // Moves b from place 1 to 0. Its field must stay empty, although a's view, which held typed
  // text, was there before.
  act(() => runInAction(() => void entries.shift()));
  expect(rows()).toEqual([
    ['b: b', ''],
    ['c: c', 'typed into c'],
  ]);
  // Moves c to the front and b to the end, with the new d between them. The text typed into c must
  // follow its key, not its place.
  act(() => runInAction(() => entries.replace([{ text: 'c' }, { text: 'd' }, { text: 'b' }])));
  expect(rows()).toEqual([
    ['b: b', ''],
    ['c: c', 'typed into c'],
    ['d: d', ''],
  ]);
});

test('renders no more rows than fit if a search replaces all of them', () => {
  const createList = (names: string[]) => (
    <RecordList groups={[{ data: names }]} keyOf={(name) => name} renderRow={(name) => <Text>{name}</Text>} />
  );
  const { rerender } = render(createList(['Iron', 'Zinc', 'Insulin', 'Ibuprofen', 'Iodine']));
  rerender(createList(Array.from({ length: 1000 }, (_, place) => `Drug ${place}`)));
  // Ten rows of 60 fill the window; the limit of 50 leaves room for rows drawn in advance, but not
  // for all 1000.
  expect(screen.getAllByText(/^Drug/).length).toBeLessThan(50);
});

test('scrolls to a row only if the window or a toast hides a part of it', () => {
  const list = createRef<RecordListHandle>();
  const names = Array.from({ length: 9 }, (_, place) => `Drug ${place}`);
  render(
    <RecordList
      ref={list}
      groups={[{ data: names }]}
      keyOf={(name) => name}
      renderRow={(name) => <Text>{name}</Text>}
    />,
  );
  const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance;
  // Drug 7 spans 420 to 480 points and Drug 8 spans 480 to 540. Both are within the window of 600,
  // but only Drug 8 reaches into the strip that toastRoom reserves at the bottom, so only it
  // scrolls, by as much as it is covered.
  act(() => list.current!.reveal('Drug 7'));
  expect(scrollTo).not.toHaveBeenCalled();
  act(() => list.current!.reveal('Drug 8'));
  expect(scrollTo.mock.calls).toEqual([[{ x: 0, y: 9 * 60 - (600 - toastRoom), animated: true }]]);
});
