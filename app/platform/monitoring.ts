/** What is told of the app's run. Never what the person wrote, nor a password, cookie or token. */
export type MonitoringLine =
  | { kind: 'event'; name: string; properties: Record<string, unknown> }
  /** A counter of the person's was raised. */
  | { kind: 'count'; name: string; amount: number }
  | { kind: 'log'; name: string; details: string }
  | { kind: 'crash'; name: string; details: string }
  /** How long something took, in milliseconds, with what was measured along the way. */
  | { kind: 'trace'; name: string; duration: number; metrics: Record<string, number> };

type Sink = (line: MonitoringLine) => void | Promise<void>;

let sink: Sink | null = null;

/** The app goes on, whatever becomes of the line. */
async function tell(line: MonitoringLine): Promise<void> {
  try {
    await sink?.(line);
  } catch {
    // Nobody is left to be told.
  }
}

export interface Trace {
  metric(name: string, value: number): void;
  stop(): void;
}

/** Events, crash lines and timings for those who look after the app. Without a sink, nothing leaves the phone. */
export const monitoring = {
  sendTo(next: Sink | null): void {
    sink = next;
  },
  event: (name: string, properties: Record<string, unknown> = {}) =>
    void tell({ kind: 'event', name, properties }),
  count: (name: string, amount = 1) => void tell({ kind: 'count', name, amount }),
  log: (name: string, details = '') => void tell({ kind: 'log', name, details }),
  crashLine: (name: string, details = '') => void tell({ kind: 'crash', name, details }),

  trace(name: string): Trace {
    const start = Date.now();
    const metrics: Record<string, number> = {};
    let isRunning = true;
    return {
      metric: (metric, value) => void (metrics[metric] = value),
      stop() {
        if (isRunning) void tell({ kind: 'trace', name, duration: Date.now() - start, metrics });
        isRunning = false;
      },
    };
  },
};
