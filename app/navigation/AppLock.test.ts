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
        // The phone's own question takes the app from the front.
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
    isInFront: () => stage === 'foreground',
    hideFromSwitcher: (isHidden) => hidden.push(isHidden),
    now: () => now,
    uptime: () => uptime,
  });
  const wait = (seconds: number, onClock = seconds) => {
    uptime += seconds * 1000;
    now += onClock * 1000;
  };
  const move = (next: AppStage) => {
    stage = next;
    lock.follow(next);
  };
  const signOut = () => runInAction(() => isSignedIn.set(false));
  return { lock, move, questions, hidden, wait, signOut };
}

/** In turns, not in time: a busy machine may need longer than any time for the first of them. */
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

test('a start in the background asks nobody until the person is there', async () => {
  const { lock, move, questions, wait } = lockedPhone({ isInFront: false, answers: ['passed'] });
  wait(60);
  await lock.start();
  await settle();
  expect([lock.state, questions.length]).toEqual(['covered', 0]);
  move('foreground');
  await settle();
  expect([lock.state, questions.length]).toEqual(['open', 1]);
});

test('a glance at something else is covered, but asks nothing', async () => {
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
  { leaves: 'during the first glance back', minutesAway: 60, isAsked: true },
  { leaves: 'and soon returns', minutesAway: 0, isAsked: false },
])('whoever leaves again at once ($leaves) leaves it covered', async ({ minutesAway, isAsked }) => {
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

test('whoever leaves right after they were recognised leaves it covered, and is asked an hour later', async () => {
  const { lock, move, questions, wait } = lockedPhone({ answers: ['passed'], leavesAfterwards: true });
  await lock.start();
  await settle();
  expect(lock.state).toBe('covered');
  wait(3600);
  move('foreground');
  await settle();
  expect([lock.state, questions.length]).toEqual(['locked', 2]);
});

test('whoever needs long for their code is asked once', async () => {
  const { lock, questions } = lockedPhone({ answers: ['passed'], secondsToAnswer: 8 });
  await lock.start();
  await settle();
  expect([lock.state, questions.length]).toEqual(['open', 1]);
});

test('a clock that somebody sets back opens nothing', async () => {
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
])('$answers leave it locked until asked', async ({ answers, canAsk }) => {
  const { lock, questions } = lockedPhone({ answers: [...answers, 'passed'] });
  await lock.start();
  await settle();
  expect([lock.state, lock.canAsk, questions.length]).toEqual(['locked', canAsk, answers.length]);
  await lock.ask();
  await settle();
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
  const { lock, move, questions } = lockedPhone({ isSwitchedOn: false });
  await lock.start();
  move('background');
  expect([lock.state, questions.length]).toEqual(['open', 0]);
});
