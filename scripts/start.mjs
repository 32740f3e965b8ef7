// npm start: builds the app and starts the service, which serves both at one address.
import { spawn } from 'node:child_process';
import { build, install, root, say } from './lib/project.mjs';

const port = process.env.PORT ?? '8080';

try {
  await install();
  await build();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}

say('Starting the service …');
const service = spawn(process.execPath, ['--import', 'tsx', 'service/main.ts'], {
  cwd: root,
  env: { ...process.env, PORT: port },
  stdio: 'inherit',
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => service.kill(signal));
service.on('exit', (code) => process.exit(code ?? 0));

const address = `http://localhost:${port}`;
for (let tries = 0; tries < 200; tries++) {
  const isUp = await fetch(`${address}/health`).then(
    (answer) => answer.ok,
    () => false,
  );
  if (isUp) {
    say(`\n  The app is ready:  ${address}`);
    say('  Demo account:      demo@example.com, password demo-demo\n');
    break;
  }
  await new Promise((resolve) => setTimeout(resolve, 100));
}
