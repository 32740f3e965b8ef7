import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AppState } from 'react-native';
import { RichText } from '@/components/fields/RichText';
import { WebPage } from '@/platform/WebPage';

/** A view in which the phone shows a web page. Each has a number of its own. */
function mockView(name: string) {
  let count = 0;
  return function View(props: object) {
    const [number] = jest.requireActual('react').useState(() => ++count);
    return jest.requireActual('react').createElement(name, { ...props, number });
  };
}
jest.mock('@/components/fields/TextEditor', () => ({ default: mockView('Editor') }));
jest.mock('react-native-webview', () => ({ __esModule: true, default: mockView('Page') }));

const shown = (name: string) => screen.UNSAFE_getByType(name as any).props;
const endings = ['onContentProcessDidTerminate', 'onRenderProcessGone'];

beforeEach(() => (AppState.currentState = 'active'));

function Diary() {
  const [text, setText] = useState('Slept well.');
  return <RichText value={text} onChange={setText} label="Diary" placeholder="" />;
}

test.each(endings)('after %s the editor begins with the words as they are now', async (ending) => {
  render(<Diary />);
  await act(async () => undefined);
  const before = shown('Editor');
  const written = '<p>Slept well. <strong>Then</strong> woke up.</p>';
  act(() => before.onChange(written));
  expect(shown('Editor').html).toBe(before.html);
  act(() => shown('Editor').dom[ending]());
  expect([shown('Editor').html, shown('Editor').number]).toEqual([written, before.number + 1]);
});

test.each(endings)('after %s a form loads again where the person was, once they look', async (ending) => {
  const listeners = new Set<(state: string) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener as (state: string) => void);
    return { remove: () => listeners.delete(listener as (state: string) => void) } as never;
  });
  const [first, second] = ['https://shop.example.com/', 'https://shop.example.com/second'];
  const nothing = () => undefined;
  render(<WebPage address={first} onLoading={nothing} onFailure={nothing} />);
  const before = shown('Page');
  act(() => before.onNavigationStateChange({ canGoBack: true, url: second }));

  AppState.currentState = 'background';
  act(() => shown('Page')[ending]());
  expect([shown('Page').source.uri, shown('Page').number]).toEqual([first, before.number]);
  act(() => listeners.forEach((tell) => tell('active')));
  expect([shown('Page').source.uri, shown('Page').number]).toEqual([second, before.number + 1]);
});
