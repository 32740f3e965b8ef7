// Finds circular imports in app/domain, types included: files in a circle can't be read one after the other.
import { existsSync, readFileSync, readdirSync } from 'node:fs';
import path from 'node:path';
import { root } from './lib/project.mjs';

const app = path.join(root, 'app');
const domain = path.join(app, 'domain');
const files = readdirSync(domain, { recursive: true })
  .filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'))
  .map((name) => path.join(domain, name));

/** Returns the files of the project that a file imports. Leaves out packages. */
function findImports(file) {
  const names = readFileSync(file, 'utf8').matchAll(/(?:from|import\()\s*'([@.][^']*)'/g);
  return [...names].map(([, name]) => {
    const target = name.startsWith('@/') ? path.join(app, name.slice(2)) : path.resolve(file, '..', name);
    return existsSync(`${target}.ts`) ? `${target}.ts` : path.join(target, 'index.ts');
  });
}

/**
 * Removes files whose imports are all removed already, until none is left to remove. The remaining files
 * are in a circle, or import one.
 */
const unreadable = new Map(files.map((file) => [file, findImports(file)]));
for (let previousSize = Infinity; unreadable.size < previousSize;) {
  previousSize = unreadable.size;
  for (const [file, imports] of unreadable)
    if (!imports.some((name) => unreadable.has(name))) unreadable.delete(file);
}

const shortName = (file) => path.relative(domain, file);
for (const [file, imports] of unreadable) {
  console.log(
    `${shortName(file)} → ${imports
      .filter((name) => unreadable.has(name))
      .map(shortName)
      .join(', ')}`,
  );
}
if (unreadable.size > 0)
  console.log('These files of app/domain import each other in a circle, or one that does.');
process.exit(unreadable.size > 0 ? 1 : 0);
