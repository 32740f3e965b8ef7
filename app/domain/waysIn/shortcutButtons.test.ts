import { offeredAtFirst, openAtFirst, withOffered, withOpen } from './shortcutButtons';

test.each([
  ['JournalFluid', ['fluidScreen'], ['fluidScreen']],
  ['Fluid', ['fluidScreen'], null],
  ['Reminders', ['remindersScreen'], ['remindersScreen']],
  ['Goals', ['goalsScreen'], null],
  ['Nowhere', null, null],
])('the button of %s', (screen, offered, open) => {
  const off = (flags: object | null) =>
    flags && Object.entries(flags).flatMap(([flag, isOn]) => (isOn ? [] : [flag]));
  expect(off(withOffered(offeredAtFirst(), screen, false))).toEqual(offered);
  expect(off(withOpen(openAtFirst(), screen, false))).toEqual(open);
});
