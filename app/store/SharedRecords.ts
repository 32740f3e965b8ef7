import { computed, makeObservable, observable } from 'mobx';
import { askAgain } from '@/services/askAgain';
import type { Asked } from '@/services/requestHelpers';

/** Something that somebody shares with the person: here for as long as the page that shows it, and nowhere else. */
export class SharedRecords<Data> {
  data: Data | null = null;
  /** How the last request for it went; nothing while the first is under way. */
  outcome: Asked['outcome'] | null = null;
  /** Also asks whether it is still shared: that may end at any moment. */
  readonly load: () => Promise<void>;

  constructor(
    ask: () => Promise<Asked>,
    /** What the answer holds; nothing when it has gone. */
    private readonly read: (answer: any) => Data | null,
  ) {
    this.load = askAgain(async () => this.take(await ask()));
    makeObservable<this, 'take'>(
      this,
      { data: observable, outcome: observable, isLoading: computed, take: true, retry: true },
      { deep: false, autoBind: true },
    );
  }

  get isLoading(): boolean {
    return this.data === null && this.outcome === null;
  }

  /** Without an answer, what is known stays. */
  private take(asked: Asked) {
    this.outcome = asked.outcome;
    if (asked.outcome === 'answered') this.data = this.read(asked.data);
    if (asked.outcome === 'refused') this.data = null;
  }

  retry(): Promise<void> {
    this.outcome = null;
    return this.load();
  }
}
