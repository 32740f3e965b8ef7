/**
 * What the app reports about its run. It must never contain the user's entries, passwords, cookies or tokens.
 */
export type MonitoringLine =
  | { kind: 'event'; name: string; properties: Record<string, unknown> }
  /** Increments a counter in the user's profile. */
  | { kind: 'count'; name: string; amount: number }
  | { kind: 'log'; name: string; details: string }
  | { kind: 'crash'; name: string; details: string }
  /** Duration in milliseconds, with further measurements. */
  | { kind: 'trace'; name: string; duration: number; metrics: Record<string, number> };

type Sink = (line: MonitoringLine) => void | Promise<void>;

let sink: Sink | null = null;

/** Passes a line to the sink, if one is set. Ignores errors: monitoring must never affect the app. */
async function report(line: MonitoringLine): Promise<void> {
  try {
    await sink?.(line);
  } catch {
    // There is nowhere left to report this.
  }
}

/** Measures how long something takes. */
export interface Trace {
  /** Adds a measurement to the report. */
  metric(name: string, value: number): void;
  stop(): void;
}

/** Reports events, crashes and timings. Sends nothing until `sendTo` sets a sink. */
export const monitoring = {
  sendTo(next: Sink | null): void {
    sink = next;
  },
  event: (name: string, properties: Record<string, unknown> = {}) =>
    void report({ kind: 'event', name, properties }),
  count: (name: string, amount = 1) => void report({ kind: 'count', name, amount }),
  log: (name: string, details = '') => void report({ kind: 'log', name, details }),
  crashLine: (name: string, details = '') => void report({ kind: 'crash', name, details }),

  /** Starts to measure a duration. */
  trace(name: string): Trace {
    const start = Date.now();
    const metrics: Record<string, number> = {};
    let isRunning = true;
    return {
      metric: (metric, value) => void (metrics[metric] = value),
      /** Ends this measurement and reports it. Further calls do nothing. */
      stop() {
        if (isRunning) void report({ kind: 'trace', name, duration: Date.now() - start, metrics });
        isRunning = false;
      },
    };
  },
};
