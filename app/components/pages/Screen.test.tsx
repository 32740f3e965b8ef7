/*
 * Checks where the focus goes when errors arrive after a form was sent. The test decides when the
 * pending request ends, so it can act as the user in between.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Button } from '../buttons/Button';
import { Field } from '../fields/Field';
import { Screen } from './Screen';

/**
 * Ends the request of the latest `send`. Each `send` replaces it, so `answered` must follow one.
 */
let answer: () => void;

/** The service finds something in both fields, the second one first. */
function Form() {
  const [email, setEmail] = useState('');
  const [name, setName] = useState('');
  const [known, setKnown] = useState<string[]>([]);
  const send = async () => {
    await new Promise<void>((resolve) => (answer = resolve));
    setKnown(['name']);
    setKnown(['name', 'email']);
  };
  const errorOf = (field: string) => (known.includes(field) ? 'There is one already' : undefined);
  return (
    <Screen title="Sign up" action={<Button text="Continue" onPress={send} />}>
      <Field label="Email" value={email} onChangeText={setEmail} error={errorOf('email')} />
      <Field
        label="Name"
        value={name}
        onChangeText={setName}
        error={errorOf('name')}
        onSubmitEditing={send}
      />
    </Screen>
  );
}

const answered = async () => {
  await act(async () => answer());
  // Leaves time for a focus that is set with a delay, and for a wrong one to show up.
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
};

test('scrolls to the first error after submitting, unless the user types on', async () => {
  render(<Form />);
  const [email, name] = [screen.getByLabelText('Email'), screen.getByLabelText('Name')];
  fireEvent.click(screen.getByRole('button', { name: 'Continue' }));
  await answered();
  expect(document.activeElement).toBe(email);

  // Now the user moves to the name field before the answer comes, so the focus must stay there.
  fireEvent.click(screen.getByRole('button', { name: 'Continue' }));
  act(() => name.focus());
  fireEvent.change(name, { target: { value: 'Ada' } });
  await answered();
  expect(document.activeElement).toBe(name);

  // The keyboard's last key sends the form, too.
  fireEvent.keyDown(name, { key: 'Enter' });
  // Enter calls `send` through the field, without a press on the button.
  await answered();
  expect(document.activeElement).toBe(email);
});
