// npm run bench, or some of it: npm run bench charts
import { build, findBrowser, install, run } from './lib/project.mjs';

await install();
const chromium = await findBrowser();
await build();
const args = ['--expose-gc', '--import', 'tsx', 'bench/run.ts', ...process.argv.slice(2)];
const { code } = await run(process.execPath, args, { env: { CHROMIUM: chromium } });
process.exit(code);
