import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { Button } from '../buttons/Button';
import { InFront } from '../look/inFront';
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

test('the focus stays in an open sheet, and Escape closes it and gives the focus back', async () => {
  render(<Screen />);
  const sheet = open();
  expect(sheet.contains(document.activeElement)).toBe(true);
  act(() => opener().focus());
  expect(sheet.contains(document.activeElement)).toBe(true);

  fireEvent.keyUp(document, { key: 'Escape' });
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(document.activeElement).toBe(opener());
});

test('a sheet that must be answered stays on Escape', async () => {
  render(<Screen closesBy="nothing" />);
  open();
  fireEvent.keyUp(document, { key: 'Escape' });
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect(screen.queryByRole('dialog')).not.toBeNull();
});

test('a sheet goes with its page when another one comes before that, and comes back with it', async () => {
  const page = (isInFront: boolean) => (
    <InFront value={isInFront}>
      <Screen />
    </InFront>
  );
  const { rerender } = render(page(true));
  open();
  rerender(page(false));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  rerender(page(true));
  expect(await screen.findByRole('dialog', { name: 'Remind me at' })).toBeTruthy();
});

test('whoever taps twice on what opens a sheet doesn’t close it', async () => {
  render(<Screen />);
  const backdrop = open().querySelector('[aria-hidden=true]:not(svg)')!;
  const tap = () => {
    fireEvent.mouseDown(backdrop);
    fireEvent.mouseUp(backdrop);
  };
  tap();
  await act(() => new Promise((resolve) => setTimeout(resolve, 450)));
  expect(screen.queryByRole('dialog')).not.toBeNull();
  tap();
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});
