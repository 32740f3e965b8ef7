// npm run bench
import path from 'node:path';
import { build, exportForBrowser, findBrowser, install, root, run } from './lib/project.mjs';

const emptyApp = path.join(root, '.cache', 'empty-app');

await install();
const chromium = await findBrowser();
await build();
await exportForBrowser(path.join(root, 'bench', 'emptyApp'), emptyApp);
const { code } = await run(process.execPath, ['--expose-gc', '--import', 'tsx', 'bench/run.ts'], {
  env: { CHROMIUM: chromium, EMPTY_APP: emptyApp },
});
process.exit(code);
