// node scripts/fonts.mjs: updates the browser's fonts in assets/fonts. Needs hb-subset (of harfbuzz) and
// woff2_compress.
import { spawnSync } from 'node:child_process';
import { readFileSync, rmSync, statSync } from 'node:fs';
import path from 'node:path';
import { root, say } from './lib/project.mjs';

/** The characters of each subset. The browser downloads only the subsets that a page needs. */
const subsets = JSON.parse(readFileSync(path.join(root, 'assets/fonts/characters.json'), 'utf8'));
const faces = ['400Regular', '500Medium', '600SemiBold', '700Bold'];

/** Runs a program. Throws if it fails. */
function runTool(command, ...args) {
  const { status, stderr, error } = spawnSync(command, args);
  if (status !== 0) throw new Error(`${command}: ${error?.message ?? stderr}`);
}

const folder = path.join(root, 'assets', 'fonts');
for (const face of faces) {
  const source = `node_modules/@expo-google-fonts/montserrat/${face}/Montserrat_${face}.ttf`;
  for (const [subset, characters] of Object.entries(subsets)) {
    const ttfFile = path.join(folder, `${face}_${subset}.ttf`);
    runTool(
      'hb-subset',
      path.join(root, source),
      `--unicodes=${characters.replaceAll('U+', '')}`,
      '--layout-features=kern,mark,mkmk,ccmp,locl,tnum',
      '--no-hinting',
      `--output-file=${ttfFile}`,
    );
    runTool('woff2_compress', ttfFile);
    rmSync(ttfFile);
    say(`${face} ${subset}: ${Math.ceil(statSync(ttfFile.replace('.ttf', '.woff2')).size / 1000)} kB`);
  }
}
