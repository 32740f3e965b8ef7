import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { appHooks } from '@/services/data';
import { Button } from '../buttons/Button';
import { Chip } from '../buttons/Chip';
import { Field } from '../fields/Field';
import { IsScreenShown } from '../look/IsScreenShown';
import { AppText } from '../look/texts';
import { Sheet } from './Sheet';

function Screen({ closesBy }: { closesBy?: 'nothing' }) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Button text="Open" onPress={() => setOpen(true)} />
      <Sheet visible={open} onClose={() => setOpen(false)} title="Remind me at" closesBy={closesBy}>
        <Button text="8:00 PM" onPress={() => undefined} />
      </Sheet>
    </>
  );
}

const opener = () => screen.getByRole('button', { name: 'Open' });

function open() {
  act(() => opener().focus());
  fireEvent.click(opener());
  return screen.getByRole('dialog', { name: 'Remind me at' });
}

test('keeps the focus inside, closes on Escape and restores the focus', async () => {
  render(<Screen />);
  const sheet = open();
  expect(sheet.contains(document.activeElement)).toBe(true);
  act(() => opener().focus());
  expect(sheet.contains(document.activeElement)).toBe(true);

  fireEvent.keyUp(document, { key: 'Escape' });
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(document.activeElement).toBe(opener());
});

test('stays open on Escape if it must be answered', async () => {
  render(<Screen closesBy="nothing" />);
  open();
  fireEvent.keyUp(document, { key: 'Escape' });
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect(screen.queryByRole('dialog')).not.toBeNull();
});

test('hides while another page covers its own, and returns with it', async () => {
  const page = (isInFront: boolean) => (
    <IsScreenShown value={isInFront}>
      <Screen />
    </IsScreenShown>
  );
  const { rerender } = render(page(true));
  open();
  rerender(page(false));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  rerender(page(true));
  expect(await screen.findByRole('dialog', { name: 'Remind me at' })).toBeTruthy();
});

/** Longer than a double tap and the closing animation. */
const waitForAnimation = () => act(() => new Promise((resolve) => setTimeout(resolve, 450)));

function tapBeside() {
  const backdrop = screen.getByRole('dialog').querySelector('[aria-hidden=true]:not(svg)')!;
  fireEvent.mouseDown(backdrop);
  fireEvent.mouseUp(backdrop);
}

test('stays open on the second tap of a double tap', async () => {
  render(<Screen />);
  open();
  tapBeside();
  await waitForAnimation();
  expect(screen.queryByRole('dialog')).not.toBeNull();
  tapBeside();
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});

test.each([
  ['typed', () => fireEvent.change(screen.getByRole('textbox'), { target: { value: '80' } })],
  ['chosen', () => fireEvent.click(screen.getByRole('radio', { name: 'cm' }))],
])('keeps what was %s on a tap beside the sheet, and asks before Escape closes it', async (_, enter) => {
  const close = jest.fn();
  function Waist() {
    const [value, setValue] = useState('');
    return (
      <Sheet visible onClose={close} title="Waist" action={<Button text="Save" onPress={close} />}>
        <Field label="Waist" value={value} onChangeText={setValue} />
        <Chip role="radio" label="cm" onPress={() => undefined} />
      </Sheet>
    );
  }
  render(<Waist />);
  enter();
  await waitForAnimation();
  jest.spyOn(appHooks, 'ask').mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  tapBeside();
  fireEvent.keyUp(document, { key: 'Escape' });
  await waitForAnimation();
  expect(close).not.toHaveBeenCalled();

  fireEvent.keyUp(document, { key: 'Escape' });
  await waitFor(() => expect(close).toHaveBeenCalledTimes(1));
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(close).toHaveBeenCalledTimes(2);
});

test('can be pulled down by its content if that is scrolled to its top', async () => {
  const close = jest.fn();
  render(
    <Sheet visible title="Care plan" onClose={close}>
      <AppText>Since May</AppText>
    </Sheet>,
  );
  const content = screen.getByText('Since May');
  const pull = async () => {
    const at = (pageY: number) => {
      const touch = { identifier: 0, target: content, pageX: 0, pageY, clientX: 0, clientY: pageY };
      return { touches: [touch], changedTouches: [touch] };
    };
    fireEvent.touchStart(content, at(0));
    for (const y of [20, 60, 200]) {
      // The gesture ignores a move in the same millisecond as the one before.
      await new Promise((resolve) => setTimeout(resolve, 2));
      fireEvent.touchMove(content, at(y));
    }
    fireEvent.touchEnd(content, { ...at(200), touches: [] });
  };
  const list = content.parentElement!.parentElement!;
  const scrollTo = (scrollTop: number) => fireEvent.scroll(list, { target: { scrollTop } });
  scrollTo(50);
  await pull();
  expect(close).not.toHaveBeenCalled();
  scrollTo(0);
  await waitForAnimation();
  await pull();
  expect(close).toHaveBeenCalledTimes(1);
});
