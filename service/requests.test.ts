import { readFileSync } from 'node:fs';
import { views } from './views';
import { writes } from './writes';

/** Requests that the app doesn't send. */
const unused = ['end_referral', 'guide_lesson_by_id'];

test('docs/requests.md has each request and each record', () => {
  const page = readFileSync('docs/requests.md', 'utf8');
  const names = Object.keys({ ...writes, ...views }).map((path) =>
    path.replace(/\/$/, '').split('/').at(-1)!,
  );
  expect(names.filter((name) => !page.includes(name))).toEqual(unused);
});
