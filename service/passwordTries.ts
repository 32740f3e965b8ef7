import { createHash } from 'node:crypto';
import type { Id } from '@/domain/records/records';

/** Mistakes that cost nothing. Each further one doubles the pause before the next try, in milliseconds. */
const freeMistakes = 5;
const firstPause = 500;
const longestPause = 5_000;
/**
 * So many a sender may make at all accounts together: a clinic's people share one address. Whoever tries one password at
 * many accounts makes more.
 */
const freeMistakesOfSender = 20;
/** A sender's mistakes are forgotten when none has come for so long, in milliseconds. */
const senderMemory = 60 * 60_000;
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

const newLine = (): Line => ({ mistakes: 0, lastMistake: '', waiting: 0, end: Promise.resolve() });

interface SenderMistakes {
  count: number;
  /** When the last one was made, in milliseconds. */
  last: number;
}

const pauseAfter = (mistakes: number, free: number): number =>
  mistakes < free ? 0 : Math.min(firstPause * 2 ** (mistakes - free), longestPause);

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
  private readonly senders = new Map<string, SenderMistakes>();

  constructor(private readonly now: () => Date) {}

  /** Whether the password is right; "later" when too many tries wait already. */
  async add(
    { userId, sender = '' }: Try,
    password: string,
    check: () => Promise<boolean>,
  ): Promise<boolean | 'later'> {
    const from = senderOf(sender);
    const ofAccount = this.lineOf(`${userId} ${from}`);
    const mistakes = this.mistakesOf(from);
    // Whoever goes from account to account stands in one line for all of them.
    const line = mistakes.count < freeMistakesOfSender ? ofAccount : this.lineOf(from);
    if (line.waiting >= mostWaiting) return 'later';
    line.waiting++;
    const turn = line.end
      .then(() => this.take(ofAccount, mistakes, password, check))
      .finally(() => line.waiting--);
    line.end = turn.catch(() => undefined);
    return turn;
  }

  private lineOf(key: string): Line {
    const line = this.lines.get(key) ?? newLine();
    this.lines.set(key, line);
    return line;
  }

  private mistakesOf(sender: string): SenderMistakes {
    const time = this.now().getTime();
    const known = this.senders.get(sender);
    const mistakes = known && time - known.last < senderMemory ? known : { count: 0, last: time };
    this.senders.set(sender, mistakes);
    return mistakes;
  }

  private async take(
    line: Line,
    ofSender: SenderMistakes,
    password: string,
    check: () => Promise<boolean>,
  ): Promise<boolean> {
    const pause = Math.max(
      pauseAfter(line.mistakes, freeMistakes),
      pauseAfter(ofSender.count, freeMistakesOfSender),
    );
    if (pause > 0) await new Promise((resolve) => setTimeout(resolve, pause));
    const isRight = await check();
    // A phone that does not know of a new password tries the old one again and again: that is no guessing.
    const isNew = digest(password) !== line.lastMistake;
    if (isRight) line.mistakes = 0;
    else if (isNew) {
      line.mistakes++;
      ofSender.count++;
      ofSender.last = this.now().getTime();
    }
    line.lastMistake = isRight ? '' : digest(password);
    return isRight;
  }
}
