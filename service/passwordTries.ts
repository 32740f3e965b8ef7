import { createHash } from 'node:crypto';
import type { Id } from '@/domain/records/records';

/** Mistakes that cost nothing. Each further one doubles the pause before the next try, in milliseconds. */
const freeMistakes = 5;
const firstPause = 500;
const longestPause = 5_000;
/** A phone gives up before a longer line ends. */
const mostWaiting = 2;

interface Line {
  mistakes: number;
  lastMistake: string;
  waiting: number;
  end: Promise<unknown>;
}

const pauseAfter = (mistakes: number): number =>
  mistakes < freeMistakes ? 0 : Math.min(firstPause * 2 ** (mistakes - freeMistakes), longestPause);

const digest = (password: string): string => createHash('sha256').update(password).digest('base64');

/** Slows down whoever guesses a password: the tries for an account go one after the other, with growing pauses. */
export class PasswordTries {
  private readonly lines = new Map<Id, Line>();

  /** Whether the password is right; "later" when too many tries wait already. */
  async add(userId: Id, password: string, check: () => Promise<boolean>): Promise<boolean | 'later'> {
    const line = this.lines.get(userId) ?? {
      mistakes: 0,
      lastMistake: '',
      waiting: 0,
      end: Promise.resolve(),
    };
    if (line.waiting >= mostWaiting) return 'later';
    this.lines.set(userId, line);
    line.waiting++;
    const turn = line.end.then(() => this.take(line, password, check)).finally(() => line.waiting--);
    line.end = turn.catch(() => undefined);
    return turn;
  }

  private async take(line: Line, password: string, check: () => Promise<boolean>): Promise<boolean> {
    const pause = pauseAfter(line.mistakes);
    if (pause > 0) await new Promise((resolve) => setTimeout(resolve, pause));
    const isRight = await check();
    // A phone that does not know of a new password tries the old one again and again: that is no guessing.
    const isNew = digest(password) !== line.lastMistake;
    if (isRight) line.mistakes = 0;
    else if (isNew) line.mistakes++;
    line.lastMistake = isRight ? '' : digest(password);
    return isRight;
  }
}
