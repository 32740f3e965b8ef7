/** A fault that the service simulates for a test. */
export interface Fault {
  /** Answers with this status, without handling the request. */
  fail?: number;
  /** Handles the request, but sends the answer this many milliseconds later. */
  late?: number;
  /** Handles the request twice, as when a connection sends it again. */
  twice?: boolean;
  /** Ends the session before the request is handled. */
  loseSession?: boolean;
  /** How many requests get the fault. One if missing. */
  count?: number;
  /** Only requests whose path contains this text get the fault. */
  path?: string;
}

/** The faults that the next requests get. */
export class Faults {
  private waiting: { fault: Fault; left: number }[] = [];

  /** Adds a fault. `{}` removes all faults instead. */
  add(fault: Fault): void {
    if (Object.keys(fault).length === 0) this.waiting = [];
    else this.waiting.push({ fault, left: fault.count ?? 1 });
  }

  /**
   * Returns the next fault for a request to this path, or {} if there is none. A fault ends after as
   * many requests as its `count`.
   */
  take(normalizedPath: string): Fault {
    const next = this.waiting.find(({ fault }) => normalizedPath.includes((fault.path ?? '').toLowerCase()));
    if (!next) return {};
    next.left--;
    if (next.left <= 0) this.waiting = this.waiting.filter((other) => other !== next);
    return next.fault;
  }
}
