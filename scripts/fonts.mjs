// node scripts/fonts.mjs: makes the browser's fonts anew, into assets/fonts. Needs hb-subset (of harfbuzz) and
// woff2_compress.
import { spawnSync } from 'node:child_process';
import { readFileSync, rmSync, statSync } from 'node:fs';
import path from 'node:path';
import { root, say } from './lib/project.mjs';

/** The characters of each part: the browser fetches those that a page needs. */
const parts = JSON.parse(readFileSync(path.join(root, 'assets/fonts/characters.json'), 'utf8'));
const faces = ['400Regular', '500Medium', '600SemiBold', '700Bold'];

function tool(command, ...args) {
  const { status, stderr, error } = spawnSync(command, args);
  if (status !== 0) throw new Error(`${command}: ${error?.message ?? stderr}`);
}

const folder = path.join(root, 'assets', 'fonts');
for (const face of faces) {
  const source = `node_modules/@expo-google-fonts/montserrat/${face}/Montserrat_${face}.ttf`;
  for (const [part, characters] of Object.entries(parts)) {
    const draft = path.join(folder, `${face}_${part}.ttf`);
    tool(
      'hb-subset',
      path.join(root, source),
      `--unicodes=${characters.replaceAll('U+', '')}`,
      '--layout-features=kern,mark,mkmk,ccmp,locl,tnum',
      '--no-hinting',
      `--output-file=${draft}`,
    );
    tool('woff2_compress', draft);
    rmSync(draft);
    say(`${face} ${part}: ${Math.ceil(statSync(draft.replace('.ttf', '.woff2')).size / 1000)} kB`);
  }
}
