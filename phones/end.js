/* global afterAll */
// The app's clocks run on as long as it does. When the last test is done, they stop, or they would keep everybody waiting.
const running = new Set();
let isOver = false;

for (const name of ['setTimeout', 'setInterval']) {
  const start = globalThis[name];
  globalThis[name] = (...args) => {
    if (isOver) return 0;
    const timer = start(...args);
    running.add(timer);
    return timer;
  };
}

afterAll(() => {
  isOver = true;
  running.forEach(clearTimeout);
});
