import type { Biometrics } from '@/platform/biometrics.types';
import { AppLock } from './AppLock';

type Answer = Awaited<ReturnType<Biometrics['authenticate']>>;

function lockedPhone({ isWanted = true, answers = [] as Answer[] } = {}) {
  let now = 0;
  let uptime = 0;
  const questions: string[] = [];
  const lock = new AppLock({
    biometrics: {
      available: async () => true,
      kind: async () => 'FaceID',
      authenticate: async (question) => {
        questions.push(question);
        // The phone's own question takes the app from the front.
        lock.follow('background');
        await null;
        const answer = answers.shift() ?? 'failed';
        setTimeout(() => lock.follow('foreground'));
        return answer;
      },
    },
    isWanted: async () => isWanted,
    now: () => now,
    uptime: () => uptime,
  });
  const wait = (seconds: number, onClock = seconds) => {
    uptime += seconds * 1000;
    now += onClock * 1000;
  };
  return { lock, questions, wait };
}

const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

test('asks at the start and again after an absence, once each', async () => {
  const { lock, questions, wait } = lockedPhone({ answers: ['passed', 'passed'] });
  await lock.start();
  expect(lock.state).toBe('covered');
  await settle();
  expect(lock.state).toBe('open');
  lock.follow('background');
  expect(lock.state).toBe('covered');
  wait(60);
  lock.follow('foreground');
  await settle();
  expect(lock.state).toBe('open');
  expect(questions).toHaveLength(2);
});

test('a glance at something else is covered, but asks nothing', async () => {
  const { lock, questions, wait } = lockedPhone({ answers: ['passed'] });
  await lock.start();
  await settle();
  lock.follow('background');
  expect(lock.state).toBe('covered');
  wait(2);
  lock.follow('foreground');
  await settle();
  expect([lock.state, questions.length]).toEqual(['open', 1]);
});

test('a clock that somebody sets back opens nothing', async () => {
  const { lock, wait } = lockedPhone({ answers: ['passed', 'failed'] });
  await lock.start();
  await settle();
  lock.follow('background');
  wait(60, -1);
  lock.follow('foreground');
  await settle();
  expect(lock.state).toBe('locked');
});

test.each(['failed', 'unavailable'] as const)(
  'an answer that %s leaves it locked until asked',
  async (answer) => {
    const { lock, questions } = lockedPhone({ answers: [answer, 'passed'] });
    await lock.start();
    await settle();
    expect([lock.state, questions.length]).toEqual(['locked', 1]);
    expect(lock.canAsk).toBe(answer === 'failed');
    await lock.ask();
    expect([lock.state, lock.canAsk]).toEqual(['open', true]);
  },
);

test('without the lock, nothing is covered', async () => {
  const { lock, questions } = lockedPhone({ isWanted: false });
  await lock.start();
  lock.follow('background');
  expect([lock.state, questions.length]).toEqual(['open', 0]);
});
