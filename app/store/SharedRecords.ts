import { computed, makeObservable, observable, runInAction } from 'mobx';
import type { Asked } from '@/services/requestHelpers';

/** Something that somebody shares with the person: here for as long as the page that shows it, and nowhere else. */
export class SharedRecords<Data> {
  data: Data | null = null;
  /** How the last request for it went; nothing while the first is under way. */
  outcome: Asked['outcome'] | null = null;
  private isAsking = false;

  constructor(
    private readonly ask: () => Promise<Asked>,
    /** What the answer holds; nothing when it has gone. */
    private readonly read: (answer: any) => Data | null,
  ) {
    makeObservable(
      this,
      { data: observable, outcome: observable, isLoading: computed, load: true, retry: true },
      { deep: false, autoBind: true },
    );
  }

  get isLoading(): boolean {
    return this.data === null && this.outcome === null;
  }

  /** Also asks whether it is still shared: that may end at any moment. Without an answer, what is known stays. */
  async load(): Promise<void> {
    if (this.isAsking) return;
    this.isAsking = true;
    const asked = await this.ask();
    this.isAsking = false;
    runInAction(() => {
      this.outcome = asked.outcome;
      if (asked.outcome === 'answered') this.data = this.read(asked.data);
      if (asked.outcome === 'refused') this.data = null;
    });
  }

  retry(): Promise<void> {
    this.outcome = null;
    return this.load();
  }
}
