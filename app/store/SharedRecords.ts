import { computed, makeObservable, observable } from 'mobx';
import { coalesceRuns } from '@/services/coalesceRuns';
import type { RequestResult } from '@/services/requestHelpers';

/** Data that another user shares with the user. Kept only while its page is open, and never stored. */
export class SharedRecords<Data> {
  data: Data | null = null;
  /** The outcome of the last request, or null during the first one. */
  outcome: RequestResult['outcome'] | null = null;
  /** Fetches the data. Call it again to check that it is still shared. */
  readonly load: () => Promise<void>;

  constructor(
    ask: () => Promise<RequestResult>,
    /** Reads the data from the answer. Returns null if it was deleted. */
    private readonly read: (answer: any) => Data | null,
  ) {
    this.load = coalesceRuns(async () => this.takeAnswer(await ask()));
    makeObservable<this, 'takeAnswer'>(
      this,
      { data: observable, outcome: observable, isLoading: computed, takeAnswer: true, retry: true },
      { deep: false, autoBind: true },
    );
  }

  get isLoading(): boolean {
    return this.data === null && this.outcome === null;
  }

  /** Keeps the known data if the request failed, and deletes it if it was refused. */
  private takeAnswer(asked: RequestResult) {
    this.outcome = asked.outcome;
    if (asked.outcome === 'answered') this.data = this.read(asked.data);
    if (asked.outcome === 'refused') this.data = null;
  }

  /** Fetches the data again, and shows it as loading meanwhile if there is none. */
  retry(): Promise<void> {
    this.outcome = null;
    return this.load();
  }
}
