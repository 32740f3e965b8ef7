import { initiallyOffered, initiallyKept, withButtonOffered, withButtonKept } from './shortcutButtons';

test.each([
  ['JournalFluid', ['fluidScreen'], ['fluidScreen']],
  ['Fluid', ['fluidScreen'], null],
  ['Reminders', ['remindersScreen'], ['remindersScreen']],
  ['Goals', ['goalsScreen'], null],
  ['Nowhere', null, null],
])('changes the flags of the button on the screen %s', (screen, offered, open) => {
  const off = (flags: object | null) =>
    flags && Object.entries(flags).flatMap(([flag, isOn]) => (isOn ? [] : [flag]));
  expect(off(withButtonOffered(initiallyOffered(), screen, false))).toEqual(offered);
  expect(off(withButtonKept(initiallyKept(), screen, false))).toEqual(open);
});
