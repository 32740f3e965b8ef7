import { observable, runInAction } from 'mobx';
import type { Answer } from '@/platform/biometrics.types';
import { AppLock } from './AppLock';

function lockedPhone({ isSwitchedOn = true, isInFront = true, answers = [] as Answer[] } = {}) {
  let now = 0;
  let uptime = 0;
  const questions: string[] = [];
  const isSignedIn = observable.box(true);
  const hidden: boolean[] = [];
  const lock = new AppLock({
    biometrics: {
      available: async () => true,
      kind: async () => 'FaceID',
      authenticate: async (question) => {
        questions.push(question);
        // The phone's own question takes the app from the front.
        lock.follow('background');
        await null;
        const answer = answers.shift() ?? 'cancelled';
        setTimeout(() => lock.follow('foreground'));
        return answer;
      },
    },
    isSignedIn: () => isSignedIn.get(),
    isSwitchedOn: async () => isSwitchedOn,
    isInFront: () => isInFront,
    hideFromSwitcher: (isHidden) => hidden.push(isHidden),
    now: () => now,
    uptime: () => uptime,
  });
  const wait = (seconds: number, onClock = seconds) => {
    uptime += seconds * 1000;
    now += onClock * 1000;
  };
  const signOut = () => runInAction(() => isSignedIn.set(false));
  return { lock, questions, hidden, wait, signOut };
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

test('a start in the background asks nobody until the person is there', async () => {
  const { lock, questions, wait } = lockedPhone({ isInFront: false, answers: ['passed'] });
  wait(60);
  await lock.start();
  await settle();
  expect([lock.state, questions.length]).toEqual(['covered', 0]);
  lock.follow('foreground');
  await settle();
  expect([lock.state, questions.length]).toEqual(['open', 1]);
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
  const { lock, wait } = lockedPhone({ answers: ['passed', 'cancelled'] });
  await lock.start();
  await settle();
  lock.follow('background');
  wait(60, -1);
  lock.follow('foreground');
  await settle();
  expect(lock.state).toBe('locked');
});

test.each<{ answers: Answer[]; canAsk: boolean }>([
  { answers: ['cancelled'], canAsk: true },
  { answers: ['unavailable'], canAsk: false },
  { answers: ['failed', 'cancelled'], canAsk: true },
  { answers: ['failed', 'failed', 'failed'], canAsk: true },
])('$answers leave it locked until asked', async ({ answers, canAsk }) => {
  const { lock, questions } = lockedPhone({ answers: [...answers, 'passed'] });
  await lock.start();
  await settle();
  expect([lock.state, lock.canAsk, questions.length]).toEqual(['locked', canAsk, answers.length]);
  await lock.ask();
  expect([lock.state, lock.canAsk]).toEqual(['open', true]);
});

test('whoever was not recognised is asked again', async () => {
  const { lock, questions } = lockedPhone({ answers: ['failed', 'passed'] });
  await lock.start();
  await settle();
  expect([lock.state, questions.length]).toEqual(['open', 2]);
});

test('a sign-out opens it, be it while the phone asks', async () => {
  const { lock, hidden, signOut } = lockedPhone();
  await lock.start();
  signOut();
  await settle();
  expect([lock.state, hidden]).toEqual(['open', [true, false]]);

  const other = lockedPhone();
  await other.lock.start();
  await settle();
  expect(other.lock.state).toBe('locked');
  other.signOut();
  await settle();
  expect(other.lock.state).toBe('open');
});

test('without the lock, nothing is covered', async () => {
  const { lock, questions } = lockedPhone({ isSwitchedOn: false });
  await lock.start();
  lock.follow('background');
  expect([lock.state, questions.length]).toEqual(['open', 0]);
});
