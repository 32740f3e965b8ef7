import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

const pages = ['README.md', 'ARCHITECTURE.md', ...readdirSync('docs').map((name) => `docs/${name}`)];
/** Paths begin with one of these folders. Addresses of the service don't. */
const folders = [...readdirSync('app'), 'app', 'bench', 'docs', 'e2e', 'phones', 'scripts', 'service'];

/** True if the file or folder exists. The pages leave out `app/` and the ending. */
const exists = (name: string): boolean =>
  ['', 'app'].some((root) => {
    const folder = path.join(root, path.dirname(name));
    return (
      existsSync(folder) &&
      readdirSync(folder).some((file) => `${file}.`.startsWith(`${path.basename(name)}.`))
    );
  });

test.each(pages.filter((page) => page.endsWith('.md')))('%s names only files that exist', (page) => {
  const text = readFileSync(page, 'utf8');
  const paths = [...text.matchAll(/`([\w-]+)(\/[^`\s<]+)`/g)]
    .filter(([, folder]) => folders.includes(folder))
    .map(([, folder, rest]) => folder + rest);
  const links = [...text.matchAll(/\]\((?!\w+:|#)([^)#]+)/g)].map(([, link]) =>
    path.join(path.dirname(page), link),
  );
  expect([...paths, ...links].filter((name) => !exists(name))).toEqual([]);
});
