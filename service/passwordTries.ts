import { createHash } from 'node:crypto';
import type { Id } from '@/domain/records/records';

/** Mistakes that cost nothing. Each further one doubles the pause before the next try, in milliseconds. */
const freeMistakes = 5;
const firstPause = 500;
const longestPause = 5_000;
/** A phone gives up before a longer line ends. */
const mostWaiting = 2;

/** Whose password is tried, and from where. */
interface Try {
  userId: Id;
  sender?: string;
}

interface Line {
  mistakes: number;
  lastMistake: string;
  waiting: number;
  end: Promise<unknown>;
}

const pauseAfter = (mistakes: number): number =>
  mistakes < freeMistakes ? 0 : Math.min(firstPause * 2 ** (mistakes - freeMistakes), longestPause);

const digest = (password: string): string => createHash('sha256').update(password).digest('base64');

/** Whoever has one IPv6 address has millions of them, with the same first half. */
export function senderOf(address: string): string {
  const plain = address.replace(/^::ffff:(?=\d+\.)/i, '');
  if (!plain.includes(':')) return plain;
  const [start, end = []] = plain.split('::').map((part) => part.split(':').filter(Boolean));
  const gap = Array(Math.max(0, 8 - start.length - end.length)).fill('0');
  return [...start, ...gap, ...end].slice(0, 4).join(':');
}

/**
 * Slows down whoever guesses a password: the tries for an account from one sender go one after the other, with growing
 * pauses. The owner, who is elsewhere, doesn't wait for them.
 */
export class PasswordTries {
  private readonly lines = new Map<string, Line>();

  /** Whether the password is right; "later" when too many tries wait already. */
  async add(
    { userId, sender = '' }: Try,
    password: string,
    check: () => Promise<boolean>,
  ): Promise<boolean | 'later'> {
    const key = `${userId} ${senderOf(sender)}`;
    const line = this.lines.get(key) ?? {
      mistakes: 0,
      lastMistake: '',
      waiting: 0,
      end: Promise.resolve(),
    };
    if (line.waiting >= mostWaiting) return 'later';
    this.lines.set(key, line);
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
