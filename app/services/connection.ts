import { apiEndpoints } from '@/config/apiEndpoints';
import { httpClient, isAnswer } from './httpClient';

/** While nobody is found, the next one is asked after so long, in milliseconds. */
const pauses = [2_000, 5_000, 10_000, 30_000, 60_000, 300_000];
/** A small question that has no answer by then gets none, in milliseconds. */
const patience = 8_000;

const silence = () => new Promise<boolean>((resolve) => setTimeout(() => resolve(false), patience));

/**
 * Whether the app is connected, for all that it says. The phone's own word is not enough: it counts a Wi-Fi without
 * internet. When a request finds nobody, a small one is asked, as the first may have failed for a reason of its own.
 */
export class Connection {
  /** Told whenever it changes. */
  onChange = (_isConnected: boolean): void => undefined;
  private hasNetwork = false;
  /** What was last told. */
  private isConnected: boolean | undefined;
  private isSilent = false;
  private asking: Promise<void> | null = null;
  private tries = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  /** `maxDaysAway` asks the service for little; true when it answers. */
  constructor(private readonly reach: () => Promise<boolean>) {}

  /** For whoever says why something went wrong: by then it is known whether the connection is to blame. */
  async settled(): Promise<void> {
    await this.asking;
  }

  /** What the phone says of its network. A new one is trusted until a request finds nobody. */
  readonly follow = (hasNetwork: boolean): void => {
    const isNew = hasNetwork && !this.hasNetwork;
    this.change({ hasNetwork, isSilent: this.isSilent && !isNew });
    if (!hasNetwork) clearTimeout(this.timer);
    // It may have gone from one network to another.
    else this.askAgain();
  };

  /** What became of any request to the service. */
  readonly hear = (isAnswered: boolean): void => {
    if (isAnswered) this.change({ isSilent: false });
    else if (!this.isSilent) this.ask();
  };

  /** Somebody looks at the app: they need not wait for the next try. */
  readonly askAgain = (): void => {
    if (this.isSilent) this.ask();
  };

  private ask(): void {
    if (!this.hasNetwork || this.asking) return;
    clearTimeout(this.timer);
    this.asking = Promise.race([this.reach(), silence()]).then((isAnswered) => {
      this.asking = null;
      this.change({ isSilent: !isAnswered });
      if (isAnswered || !this.hasNetwork) return;
      this.timer = setTimeout(this.askAgain, pauses[Math.min(this.tries++, pauses.length - 1)]);
    });
  }

  private change(known: { hasNetwork?: boolean; isSilent: boolean }): void {
    Object.assign(this, known);
    if (!this.isSilent) {
      this.tries = 0;
      clearTimeout(this.timer);
    }
    const isConnected = this.hasNetwork && !this.isSilent;
    if (isConnected === this.isConnected) return;
    this.isConnected = isConnected;
    this.onChange(isConnected);
  }
}

/** Also whoever isn't signed in gets an answer: that they aren't. */
const reachService = async (): Promise<boolean> => {
  try {
    await httpClient.get(apiEndpoints.GET_USER_SETTINGS);
    return true;
  } catch (error) {
    return isAnswer(error);
  }
};

export const connection = new Connection(reachService);
