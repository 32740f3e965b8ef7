import { createHash } from 'node:crypto';
import type { Id } from '@/domain/records/records';

/**
 * Wrong passwords that cause no delay. Each further one doubles the delay before the next attempt, in
 * milliseconds.
 */
const maxFreeMistakes = 5;
const firstPause = 500;
const longestPause = 5_000;
/**
 * The same, counted over all accounts that a sender tries. It is higher, as all people in a clinic share
 * one address. It slows down attackers who try one password at many accounts.
 */
const maxFreeMistakesOfSender = 20;
/** A sender's mistakes are forgotten after this time without a new one, in milliseconds. */
const senderMistakeLifetime = 60 * 60_000;
/** With more attempts in a queue, phones would time out before their turn. */
const maxQueueLength = 2;

/** The account whose password is tried, and the IP address of the device. */
interface LoginSource {
  userId: Id;
  sender?: string;
}

interface LoginQueue {
  mistakes: number;
  lastMistake: string;
  waiting: number;
  lastCheck: Promise<unknown>;
}

const createQueue = (): LoginQueue => ({
  mistakes: 0,
  lastMistake: '',
  waiting: 0,
  lastCheck: Promise.resolve(),
});

interface SenderMistakes {
  count: number;
  /** Time of the last mistake, in milliseconds. */
  last: number;
}

/**
 * Returns the delay in milliseconds after this many mistakes, of which `free` cause none. It doubles
 * with each, up to 5 seconds.
 */
const pauseAfter = (mistakes: number, free: number): number =>
  mistakes < free ? 0 : Math.min(firstPause * 2 ** (mistakes - free), longestPause);

const digest = (password: string): string => createHash('sha256').update(password).digest('base64');

/**
 * Returns the network of an IP address: IPv4 addresses as they are, and the first half of IPv6 addresses, as
 * each connection has millions of these.
 */
export function toNetwork(address: string): string {
  const plain = address.replace(/^::ffff:(?=\d+\.)/i, '');
  if (!plain.includes(':')) return plain;
  const [start, end = []] = plain.split('::').map((part) => part.split(':').filter(Boolean));
  const gap = Array(Math.max(0, 8 - start.length - end.length)).fill('0');
  return [...start, ...gap, ...end].slice(0, 4).join(':');
}

/**
 * Slows down guessing passwords. Attempts on one account from one network are checked one after the other,
 * with growing delays. The owner, who is in another network, isn't delayed.
 */
export class PasswordThrottle {
  private readonly queues = new Map<string, LoginQueue>();
  private readonly senders = new Map<string, SenderMistakes>();

  constructor(private readonly now: () => Date) {}

  /**
   * Runs `check` after the attempts before it, and after a delay that grows with the mistakes. Returns
   * its result, or "later" if two other attempts haven't finished.
   */
  async check(
    { userId, sender = '' }: LoginSource,
    password: string,
    check: () => Promise<boolean>,
  ): Promise<boolean | 'later'> {
    const network = toNetwork(sender);
    const accountQueue = this.findOrCreateQueue(`${userId} ${network}`);
    const mistakes = this.findSenderMistakes(network);
    // A sender with too many mistakes gets a single queue for all accounts.
    const queue = mistakes.count < maxFreeMistakesOfSender ? accountQueue : this.findOrCreateQueue(network);
    if (queue.waiting >= maxQueueLength) return 'later';
    queue.waiting++;
    const result = queue.lastCheck
      .then(() => this.checkNext(accountQueue, mistakes, password, check))
      .finally(() => queue.waiting--);
    queue.lastCheck = result.catch(() => undefined);
    return result;
  }

  private findOrCreateQueue(key: string): LoginQueue {
    const queue = this.queues.get(key) ?? createQueue();
    this.queues.set(key, queue);
    return queue;
  }

  /**
   * Returns the mistakes of a network, to be counted up. An hour after the last one, they begin at 0
   * again.
   */
  private findSenderMistakes(network: string): SenderMistakes {
    const time = this.now().getTime();
    const known = this.senders.get(network);
    const mistakes = known && time - known.last < senderMistakeLifetime ? known : { count: 0, last: time };
    this.senders.set(network, mistakes);
    return mistakes;
  }

  /**
   * Waits for the delay, checks the password, and counts a mistake. The same wrong password again and
   * again counts as one. The right password clears the account's mistakes, but not those of the network.
   */
  private async checkNext(
    queue: LoginQueue,
    senderMistakes: SenderMistakes,
    password: string,
    check: () => Promise<boolean>,
  ): Promise<boolean> {
    const pause = Math.max(
      pauseAfter(queue.mistakes, maxFreeMistakes),
      pauseAfter(senderMistakes.count, maxFreeMistakesOfSender),
    );
    if (pause > 0) await new Promise((resolve) => setTimeout(resolve, pause));
    const isRight = await check();
    // After a password change, other phones retry the old password again and again. That counts as one
    // mistake.
    const isNew = digest(password) !== queue.lastMistake;
    if (isRight) queue.mistakes = 0;
    else if (isNew) {
      queue.mistakes++;
      senderMistakes.count++;
      senderMistakes.last = this.now().getTime();
    }
    queue.lastMistake = isRight ? '' : digest(password);
    return isRight;
  }
}
