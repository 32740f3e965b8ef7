/** How the service is to misbehave, for tests. */
export interface Fault {
  /** Answers with this status and leaves the request undone. */
  fail?: number;
  /** Does what was asked and answers so many milliseconds later. */
  late?: number;
  /** Handles the write twice, as when a connection sends it again. */
  twice?: boolean;
  /** Ends the session before the request is looked at. */
  loseSession?: boolean;
  /** How many requests it concerns; one without it. */
  count?: number;
  /** Only requests whose path holds this text. */
  path?: string;
}

/** The faults that are still to come, each for as many requests as it says. */
export class Faults {
  private waiting: { fault: Fault; left: number }[] = [];

  /** A fault without any field takes back all others. */
  add(fault: Fault): void {
    if (Object.keys(fault).length === 0) this.waiting = [];
    else this.waiting.push({ fault, left: fault.count ?? 1 });
  }

  /** Returns the next fault for a request to this path, or {} if there is none. */
  take(path: string): Fault {
    const next = this.waiting.find(({ fault }) => path.includes((fault.path ?? '').toLowerCase()));
    if (!next) return {};
    next.left--;
    if (next.left <= 0) this.waiting = this.waiting.filter((other) => other !== next);
    return next.fault;
  }
}
