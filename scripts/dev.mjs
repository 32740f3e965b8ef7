// npm run dev: starts the service, and the app with live reload.
import { spawn } from 'node:child_process';
import { install, root, say } from './lib/project.mjs';

await install();
const servicePort = process.env.PORT ?? '8080';
const appPort = process.env.APP_PORT ?? '8081';
const env = { ...process.env, PORT: servicePort, APP_ORIGIN: `http://localhost:${appPort}` };
const service = spawn(process.execPath, ['--watch', '--import', 'tsx', 'service/main.ts'], {
  cwd: root,
  env,
  stdio: 'inherit',
});
say(`The app with live reload: http://localhost:${appPort} (the service answers at ${servicePort})`);
const app = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--web', '--port', appPort], {
  cwd: root,
  env: {
    ...env,
    EXPO_PUBLIC_BASE_API_URL: `http://localhost:${servicePort}/`,
    EXPO_NO_DOTENV: '1',
    EXPO_NO_TELEMETRY: '1',
  },
  stdio: 'inherit',
});
const stopBoth = () => {
  service.kill();
  app.kill();
};
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, stopBoth);
app.on('exit', stopBoth);
