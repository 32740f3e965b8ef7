// Finds files of app/domain that import each other in a circle, types included: none of them could be read first.
import { existsSync, readFileSync, readdirSync } from 'node:fs';
import path from 'node:path';
import { root } from './lib/project.mjs';

const app = path.join(root, 'app');
const domain = path.join(app, 'domain');
const files = readdirSync(domain, { recursive: true })
  .filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'))
  .map((name) => path.join(domain, name));

function importsOf(file) {
  const names = readFileSync(file, 'utf8').matchAll(/(?:from|import\()\s*'([@.][^']*)'/g);
  return [...names].map(([, name]) => {
    const target = name.startsWith('@/') ? path.join(app, name.slice(2)) : path.resolve(file, '..', name);
    return existsSync(`${target}.ts`) ? `${target}.ts` : path.join(target, 'index.ts');
  });
}

/** What can be read first goes, again and again. What is left stands in a circle, or rests on one. */
const left = new Map(files.map((file) => [file, importsOf(file)]));
for (let before = Infinity; left.size < before;) {
  before = left.size;
  for (const [file, imports] of left) if (!imports.some((name) => left.has(name))) left.delete(file);
}

const short = (file) => path.relative(domain, file);
for (const [file, imports] of left) {
  console.log(
    `${short(file)} → ${imports
      .filter((name) => left.has(name))
      .map(short)
      .join(', ')}`,
  );
}
if (left.size > 0) console.log('These files of app/domain import each other in a circle, or one that does.');
process.exit(left.size > 0 ? 1 : 0);
