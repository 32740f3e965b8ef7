// npm run bench: runs all benchmarks. `npm run bench charts` runs those of one file.
import path from 'node:path';
import { build, findBrowser, install, root, run } from './lib/project.mjs';

await install();
const chromium = await findBrowser();
await build();
const args = ['--expose-gc', '--import', 'tsx', 'bench/run.ts', ...process.argv.slice(2)];
const { code } = await run(process.execPath, args, {
  env: { CHROMIUM: chromium, TSX_TSCONFIG_PATH: path.join(root, 'bench', 'tsconfig.json') },
});
process.exit(code);
