// npm run bench
import { install, run } from './lib/project.mjs';

await install();
const { code } = await run(process.execPath, ['--expose-gc', '--import', 'tsx', 'bench/run.ts']);
process.exit(code);
