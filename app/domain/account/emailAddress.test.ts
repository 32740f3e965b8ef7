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
])('validates the e-mail address %j: %s', (text, isValid) => {
  expect(isValidEmail(text)).toBe(isValid);
});

test.each([
  ['robin@gmial.com', 'robin@gmail.com'],
  ['robin@gmail.con', 'robin@gmail.com'],
  ['Robin@gmaill.com', 'Robin@gmail.com'],
  ['robin@hotmal.com', 'robin@hotmail.com'],
  ['robin@gmal.fr', 'robin@gmail.fr'],
  ['robin@yho.con', 'robin@yahoo.com'],
  ['robin.con@example.con', 'robin.con@example.com'],
])('suggests for %s the address %s', (typed, suggestion) => {
  expect(suggestEmail(typed)).toBe(suggestion);
});

test.each([
  'robin@ymail.com',
  'robin@gmx.de',
  'robin@my.de',
  'robin@example.com',
  'robin@control.com',
  'robin',
  'ann@hotmail.dk',
  'ann@yahoo.co.id',
])('suggests nothing for %s', (email) => expect(suggestEmail(email)).toBeUndefined());
