/*
 * Renders the real gender screen with a mocked `createAccount`, and checks that neither page moves
 * on by itself and that an untouched birthday needs a confirmation.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createAccount } from './accountRequests';
import GenderScreen from './GenderScreen';
import { signUpSecrets } from './signUpSecrets';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The screen is rendered without a navigator, so its focus is given here.
  useIsFocused: () => true,
}));
jest.mock('./accountRequests', () => ({ createAccount: jest.fn() }));

test('waits for birthday and gender, and asks to confirm a birthday that wasn’t set', async () => {
  jest.useFakeTimers();
  signUpSecrets.password = 'long enough';
  const params = { provider_name: 'Signup', email: 'robin@example.com', pageCount: 2, totalPage: 8 } as const;
  const navigation = { navigate: jest.fn(), goBack: jest.fn(), reset: jest.fn() };
  render(<GenderScreen navigation={navigation} route={{ params }} />);
  // Lets ten minutes (600,000 ms) of fake time pass, so that a timer which continued or created
  // the account would show up.
  const waitWithoutInput = () => act(() => jest.advanceTimersByTimeAsync(600_000));
  const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

  await waitWithoutInput();
  press('Continue');
  screen.getByText('When is your birthday?');
  press('That’s right');
  screen.getByText('What is your gender?');
  await waitWithoutInput();
  screen.getByText('What is your gender?');
  expect(createAccount).not.toHaveBeenCalled();
});
