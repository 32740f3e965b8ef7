/*
 * Checks that a plan's id can be read back from its link, also if the name has spaces, digits or a
 * slash.
 */
import { parsePlanLink, createPlanLink } from './planLinks';

test.each([
  ['My  Plan', 'https://site.example/stack-My-Plan-42?utm_source=app'],
  ['Rücken? 2/3', 'https://site.example/stack-R%C3%BCcken%3F-2%2F3-42?utm_source=app'],
  ['7 days', 'https://site.example/stack-7-days-42?utm_source=app'],
])('creates a link for the plan "%s", and finds its id in it', (name, link) => {
  expect(createPlanLink('https://site.example/', { id: 42, name })).toBe(link);
  // Splitting at slashes works for “2/3” because `pathname` keeps the name's slash encoded as %2F.
  expect(parsePlanLink(new URL(link).pathname.split('/').at(-1))).toBe(42);
});

test.each(['42', 'stack-', 'stack-My-Plan', ''])('finds no plan in "%s"', (part) =>
  expect(parsePlanLink(part)).toBeUndefined(),
);
