/*
 * Compares the dynamic imports in the route table with the static imports and re-exports of all
 * files under `screens`, and lists each file that pulls in a lazily loaded screen.
 */
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

const app = path.join(__dirname, '..');
const read = (file: string) => readFileSync(path.join(app, file), 'utf8');

test('no file imports from a screen’s file, because the screen would lose its own chunk and address', () => {
  const ofRoutes = [...read('navigation/routes.ts').matchAll(/import\('@\/([^']+)'\)/g)].map(([, at]) => at);
  // If the pattern stopped matching the route table, the list would be empty and the last check
  // would pass without testing anything.
  expect(ofRoutes.length).toBeGreaterThan(50);
  const files = readdirSync(path.join(app, 'screens'), { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !file.includes('.test.'))
    .map((file) => path.join('screens', file));
  const found = files.flatMap((file) =>
    [...read(file).matchAll(/^(?:import|export) (?!type)[^;]*? from '(\.[^']*|@\/[^']*)'/gm)]
      .map(([, from]) => (from.startsWith('@/') ? from.slice(2) : path.join(path.dirname(file), from)))
      .filter((from) => ofRoutes.includes(from))
      .map((from) => `${file}: ${from}`),
  );
  expect(found).toEqual([]);
});
