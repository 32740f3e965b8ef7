import { observable, runInAction } from 'mobx';
import type { AppStage } from '@/platform/appState';
import type { AuthenticationResult } from '@/platform/biometrics.types';
import { AppLock } from './AppLock';

function lockedPhone({
  isSwitchedOn = true,
  isInFront = true,
  answers = [] as AuthenticationResult[],
  secondsToAnswer = 0,
  leavesAfterwards = false,
} = {}) {
  let stage: AppStage = isInFront ? 'foreground' : 'background';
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
        // The phone's prompt puts the app into the background.
        move('background');
        wait(secondsToAnswer);
        await null;
        const answer = answers.shift() ?? 'cancelled';
        if (!leavesAfterwards) setTimeout(() => move('foreground'));
        return answer;
      },
    },
    isSignedIn: () => isSignedIn.get(),
    isSwitchedOn: async () => isSwitchedOn,
    isForeground: () => stage === 'foreground',
    hideInSwitcher: (isHidden) => hidden.push(isHidden),
    now: () => now,
    uptime: () => uptime,
  });
  const wait = (seconds: number, onClock = seconds) => {
    uptime += seconds * 1000;
    now += onClock * 1000;
  };
  const move = (next: AppStage) => {
    stage = next;
    lock.handleStage(next);
  };
  const signOut = () => runInAction(() => isSignedIn.set(false));
  return { lock, move, questions, hidden, wait, signOut };
}

/** Waits for a number of turns instead of a time, because a busy machine may need longer. */
async function settle() {
  for (let turns = 0; turns < 5; turns++) await new Promise((resolve) => setTimeout(resolve));
}

test('asks at the start and again after an absence, once each', async () => {
  const { lock, move, questions, wait } = lockedPhone({ answers: ['passed', 'passed'] });
  await lock.start();
  expect(lock.state).toBe('covered');
  await settle();
  expect(lock.state).toBe('open');
  move('background');
  expect(lock.state).toBe('covered');
  wait(60);
  move('foreground');
  await settle();
  expect(lock.state).toBe('open');
  expect(questions).toHaveLength(2);
});

test('asks after a start in the background only when the user opens the app', async () => {
  const { lock, move, questions, wait } = lockedPhone({ isInFront: false, answers: ['passed'] });
  wait(60);
  await lock.start();
  await settle();
  expect([lock.state, questions.length]).toEqual(['covered', 0]);
  move('foreground');
  await settle();
  expect([lock.state, questions.length]).toEqual(['open', 1]);
});

test('covers the app during a short absence, but doesn’t ask afterwards', async () => {
  const { lock, move, questions, wait } = lockedPhone({ answers: ['passed'] });
  await lock.start();
  await settle();
  move('background');
  expect(lock.state).toBe('covered');
  wait(2);
  move('foreground');
  await settle();
  expect([lock.state, questions.length]).toEqual(['open', 1]);
});

test.each([
  { leaves: 'during the first short return', minutesAway: 60, isAsked: true },
  { leaves: 'and soon returns', minutesAway: 0, isAsked: false },
])('stays covered if the user leaves again at once ($leaves)', async ({ minutesAway, isAsked }) => {
  const { lock, move, questions, wait } = lockedPhone({ answers: ['passed', 'cancelled'] });
  await lock.start();
  await settle();
  move('background');
  wait(2);
  move('foreground');
  move('background');
  await settle();
  expect(lock.state).toBe('covered');
  wait(minutesAway * 60);
  move('foreground');
  await settle();
  expect([lock.state, questions.length]).toEqual(isAsked ? ['locked', 2] : ['open', 1]);
});

test('stays covered if the user leaves right after unlocking, and asks an hour later', async () => {
  const { lock, move, questions, wait } = lockedPhone({ answers: ['passed'], leavesAfterwards: true });
  await lock.start();
  await settle();
  expect(lock.state).toBe('covered');
  wait(3600);
  move('foreground');
  await settle();
  expect([lock.state, questions.length]).toEqual(['locked', 2]);
});

test('asks once if the user needs long to enter the code', async () => {
  const { lock, questions } = lockedPhone({ answers: ['passed'], secondsToAnswer: 8 });
  await lock.start();
  await settle();
  expect([lock.state, questions.length]).toEqual(['open', 1]);
});

test('still asks if the clock was set back', async () => {
  const { lock, move, wait } = lockedPhone({ answers: ['passed', 'cancelled'] });
  await lock.start();
  await settle();
  move('background');
  wait(60, -1);
  move('foreground');
  await settle();
  expect(lock.state).toBe('locked');
});

test.each<{ answers: AuthenticationResult[]; canAsk: boolean }>([
  { answers: ['cancelled'], canAsk: true },
  { answers: ['unavailable'], canAsk: false },
  { answers: ['failed', 'cancelled'], canAsk: true },
  { answers: ['failed', 'failed', 'failed'], canAsk: true },
])('stays locked after $answers until the user tries again', async ({ answers, canAsk }) => {
  const { lock, questions } = lockedPhone({ answers: [...answers, 'passed'] });
  await lock.start();
  await settle();
  expect([lock.state, lock.canAsk, questions.length]).toEqual(['locked', canAsk, answers.length]);
  await lock.ask();
  await settle();
  expect([lock.state, lock.canAsk]).toEqual(['open', true]);
});

test('asks again if the user wasn’t recognized', async () => {
  const { lock, questions } = lockedPhone({ answers: ['failed', 'passed'] });
  await lock.start();
  await settle();
  expect([lock.state, questions.length]).toEqual(['open', 2]);
});

test('opens when the user signs out, also while the phone asks', async () => {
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

test('covers nothing while the lock is switched off', async () => {
  const { lock, move, questions } = lockedPhone({ isSwitchedOn: false });
  await lock.start();
  move('background');
  expect([lock.state, questions.length]).toEqual(['open', 0]);
});
