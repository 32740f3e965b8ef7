/* global afterAll */
// Stops all timers of the app after the last test: they would keep Jest running.
const timers = new Set();
let hasEnded = false;

for (const name of ['setTimeout', 'setInterval']) {
  const start = globalThis[name];
  globalThis[name] = (...args) => {
    if (hasEnded) return 0;
    const timer = start(...args);
    timers.add(timer);
    return timer;
  };
}

afterAll(() => {
  hasEnded = true;
  timers.forEach(clearTimeout);
});
