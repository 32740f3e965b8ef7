/** Reports that come while a network is finding its feet are applied late, in milliseconds. */
const firstDelay = 1_000;
const nextDelay = 2_000;

/**
 * Hands on whether the phone is connected, a little later than the system says it, so that a flapping network does
 * not reach the screens. A report is dropped when a newer one was applied before it.
 */
export class ConnectivityMonitor {
  private delay = firstDelay;
  private lastReport = 0;
  private lastApplied = 0;

  constructor(private readonly apply: (connected: boolean) => void) {}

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
