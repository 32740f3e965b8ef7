/*
 * Checks that the editor and the web page recover when the system ends the process of their web
 * view. Mocked views stand for the native ones and carry a number, which tells a new view from one
 * that was only rendered again. The tests call the views' event props by hand and then read the
 * props of the view that is there.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AppState } from 'react-native';
import { RichText } from '@/components/fields/RichText';
import { WebPage } from '@/platform/WebPage';

/** Mocks a web view. Each new one gets the next number. */
function mockView(name: string) {
  let count = 0;
  return function View(props: object) {
    // The initializer runs once per mounted view, so the number stays the same when props change
    // and rises by one when a view is replaced.
    const [number] = jest.requireActual('react').useState(() => ++count);
    return jest.requireActual('react').createElement(name, { ...props, number });
  };
}
// Jest moves these calls above the imports. They can still use mockView, since a function
// declaration is hoisted and its name begins with "mock".
jest.mock('@/components/fields/TextEditor', () => ({ default: mockView('Editor') }));
jest.mock('react-native-webview', () => ({ __esModule: true, default: mockView('Page') }));

const readProps = (name: string) => screen.UNSAFE_getByType(name as any).props;
/**
 * The first event comes from iOS, the second from Android.
 */
const crashEvents = ['onContentProcessDidTerminate', 'onRenderProcessGone'];

// The test of the web page leaves the state at 'background', so each test sets it anew.
beforeEach(() => (AppState.currentState = 'active'));

function Diary() {
  const [text, setText] = useState('Slept well.');
  return <RichText value={text} onChange={setText} label="Diary" placeholder="" />;
}

test.each(crashEvents)('restores the newest text in a new editor after %s', async (ending) => {
  render(<Diary />);
  await act(async () => undefined);
  const before = readProps('Editor');
  const newText = '<p>Slept well. <strong>Then</strong> woke up.</p>';
  act(() => before.onChange(newText));
  // Typing must not feed the new text back as html into the running editor; only a new one begins
  // with it.
  expect(readProps('Editor').html).toBe(before.html);
  act(() => readProps('Editor').dom[ending]());
  expect([readProps('Editor').html, readProps('Editor').number]).toEqual([newText, before.number + 1]);
});

test.each(crashEvents)('reloads the current page after %s, once the app is open again', async (ending) => {
  const listeners = new Set<(state: string) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener as (state: string) => void);
    return { remove: () => listeners.delete(listener as (state: string) => void) } as never;
  });
  const [first, second] = ['https://shop.example.com/', 'https://shop.example.com/second'];
  const noop = () => undefined;
  render(<WebPage address={first} onLoading={noop} onFailure={noop} />);
  const before = readProps('Page');
  // The user follows a link inside the page. The `address` prop stays the first one, so the
  // component has to remember the second itself.
  act(() => before.onNavigationStateChange({ canGoBack: true, url: second }));

  AppState.currentState = 'background';
  act(() => readProps('Page')[ending]());
  // In the background, the crash changes nothing yet: same view, same address.
  expect([readProps('Page').source.uri, readProps('Page').number]).toEqual([first, before.number]);
  act(() => listeners.forEach((notify) => notify('active')));
  // The new view opens the second address, where the user was, rather than the first.
  expect([readProps('Page').source.uri, readProps('Page').number]).toEqual([second, before.number + 1]);
});
