/** Random numbers that are the same each time for the same seed. */
export class SeededRandom {
  constructor(private state: number) {}

  /** Returns a number from 0 up to 1. */
  next(): number {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }

  /** Returns true with this probability. */
  isTrue(probability: number): boolean {
    return this.next() < probability;
  }

  /** Returns a whole number from `from` to `to`, including both. */
  integer(from: number, to: number): number {
    return from + Math.floor(this.next() * (to - from + 1));
  }

  /** Returns a number that is at most `spread` away from `middle`, and mostly close to it. */
  around(middle: number, spread: number): number {
    return middle + (this.next() + this.next() - 1) * spread;
  }

  pick<T>(from: readonly T[]): T {
    return from[this.integer(0, from.length - 1)];
  }
}
