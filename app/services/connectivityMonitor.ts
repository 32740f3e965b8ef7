/** Delays before a report is applied, in milliseconds. */
const firstDelay = 1_000;
const nextDelay = 2_000;

/**
 * Delays the phone's connectivity reports by a second or two, so that screens don't flicker with an
 * unstable network.
 */
export class ConnectivityMonitor {
  private delay = firstDelay;
  private lastReport = 0;
  private lastApplied = 0;

  constructor(private readonly apply: (connected: boolean) => void) {}

  /**
   * Applies a report of the phone after the delay, unless a newer one was applied before. `null` and
   * `undefined` count as offline.
   */
  listener(connected: boolean | null | undefined): void {
    const report = ++this.lastReport;
    setTimeout(() => this.applyReport(report, connected === true), this.delay);
    this.delay = nextDelay;
  }

  private applyReport(report: number, connected: boolean): void {
    if (report < this.lastApplied) return;
    this.lastApplied = report;
    this.apply(connected);
    if (connected) this.delay = firstDelay;
  }
}
