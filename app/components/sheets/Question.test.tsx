import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { Button } from '../buttons/Button';
import { Question } from './Question';
import { Sheet } from './Sheet';
import { sheetFlow } from './SheetFlow';

const answered = jest.fn();

/** A choice in a sheet that is asked about, as where another plan is chosen. */
function Screen({ mustAnswer }: { mustAnswer?: boolean }) {
  const [open, setOpen] = useState<'sheet' | 'question' | null>(null);
  return (
    <>
      <Button text="Change" onPress={() => setOpen('sheet')} />
      <Sheet visible={open === 'sheet'} onClose={() => setOpen(null)} title="Plans">
        <Button text="Back pain" onPress={() => setOpen('question')} />
      </Sheet>
      <Question
        mustAnswer={mustAnswer}
        visible={open === 'question'}
        title="Change the plan?"
        text="What you entered goes."
        no="Keep"
        yes="Change it"
        onNo={() => answered('no')}
        onYes={() => answered('yes')}
        onClose={() => setOpen(null)}
      />
    </>
  );
}

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

async function ask(mustAnswer = false) {
  answered.mockClear();
  render(<Screen mustAnswer={mustAnswer} />);
  act(() => screen.getByRole('button', { name: 'Change' }).focus());
  press('Change');
  press('Back pain');
  return screen.findByRole('dialog', { name: 'Change the plan?' });
}

test('opens a question after the sheet has closed and restores the focus', async () => {
  const seen: number[] = [];
  const watch = new MutationObserver(() => seen.push(document.querySelectorAll('[aria-modal]').length));
  watch.observe(document.body, { childList: true, subtree: true });
  const question = await ask();
  watch.disconnect();
  expect(Math.max(...seen)).toBe(1);
  const description = document.getElementById(question.getAttribute('aria-describedby')!);
  expect(description?.textContent).toBe('What you entered goes.');
  expect(question.contains(document.activeElement)).toBe(true);

  press('Keep');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(answered.mock.calls).toEqual([['no']]);
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'Change' }));
});

test.each([
  [false, 0],
  [true, 1],
])('closes on Escape without an answer, unless it must be answered (%s)', async (mustAnswer, left) => {
  await ask(mustAnswer);
  fireEvent.keyUp(document, { key: 'Escape' });
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect(screen.queryAllByRole('dialog')).toHaveLength(left);
  expect(answered).not.toHaveBeenCalled();
});

test('runs the callbacks of `afterwards` when the sheet has closed', async () => {
  const gone = jest.fn(() => screen.queryAllByRole('dialog').length);
  const { rerender } = render(<Sheet visible title="More" onClose={() => undefined} />);
  sheetFlow.afterwards(gone);
  expect(gone).not.toHaveBeenCalled();
  rerender(<Sheet visible={false} title="More" onClose={() => undefined} />);
  await waitFor(() => expect(gone).toHaveReturnedWith(0));
});
