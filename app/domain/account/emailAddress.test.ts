import { isValidEmail, suggestEmail } from './emailAddress';

test.each([
  ['robin@example.com', true],
  ['robin.day+care@mail.example.co.uk', true],
  ['"robin day"@example.com', true],
  ['robin@[192.168.0.1]', true],
  ['robin@example', false],
  ['robin@example.c', false],
  ['robin@exa_mple.com', false],
  ['robin example.com', false],
  ['robin..day@example.com', false],
  ['.robin@example.com', false],
  ['robin@@example.com', false],
  [' robin@example.com', false],
  ['robin@example.com, kim@example.com', false],
  ['', false],
])('%j is an e-mail address: %s', (text, isOne) => {
  expect(isValidEmail(text)).toBe(isOne);
});

test.each([
  ['robin@gmial.com', 'robin@gmail.com'],
  ['robin@gmail.con', 'robin@gmail.com'],
  ['Robin@gmaill.com', 'Robin@gmail.com'],
  ['robin@hotmal.com', 'robin@hotmail.com'],
  ['robin@gmal.fr', 'robin@gmail.fr'],
  ['robin@yho.con', 'robin@yahoo.com'],
  ['robin.con@example.con', 'robin.con@example.com'],
])('%s probably meant %s', (typed, meant) => {
  expect(suggestEmail(typed)).toBe(meant);
});

test.each([
  'robin@ymail.com',
  'robin@gmx.de',
  'robin@my.de',
  'robin@example.com',
  'robin@control.com',
  'robin',
])('%s is left alone', (email) => expect(suggestEmail(email)).toBeUndefined());
