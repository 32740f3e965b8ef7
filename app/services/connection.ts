import { apiEndpoints } from '@/config/apiEndpoints';
import { httpClient, isAnswer } from './httpClient';

/** Delays between checks while the service can't be reached, in milliseconds (backoff). */
const checkDelays = [2_000, 5_000, 10_000, 30_000, 60_000, 300_000];
/** Timeout of a check, in milliseconds. */
const checkTimeout = 8_000;

/** Resolves to false after `checkTimeout`. */
const timeoutResult = () => new Promise<boolean>((resolve) => setTimeout(() => resolve(false), checkTimeout));

/**
 * Finds out whether the app is online. The phone's network state isn't enough, as it includes Wi-Fi without
 * internet. So when a request gets no answer, a small request checks whether the service can be reached at
 * all.
 */
export class Connection {
  /** Called whenever the app goes online or offline. */
  onChange = (_isConnected: boolean): void => undefined;
  private hasNetwork = false;
  /** The last value that was passed to `onChange`. */
  private isConnected: boolean | undefined;
  private isUnreachable = false;
  private checking: Promise<void> | null = null;
  private failedChecks = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  /** `pingService` sends a small request, and resolves to true if the service answers. */
  constructor(private readonly pingService: () => Promise<boolean>) {}

  /**
   * Resolves when the current check is done. Await it before telling the user whether a failure is due to the
   * connection.
   */
  async checkDone(): Promise<void> {
    await this.checking;
  }

  /**
   * Takes over the phone's network state. A new network counts as online until a request fails. If the
   * service couldn't be reached before, and the phone reports its network again, checks at once.
   */
  readonly setNetworkState = (hasNetwork: boolean): void => {
    const isNew = hasNetwork && !this.hasNetwork;
    this.update({ hasNetwork, isUnreachable: this.isUnreachable && !isNew });
    if (!hasNetwork) clearTimeout(this.timer);
    // The phone may have changed to another network.
    else this.checkNow();
  };

  /**
   * Call it with the result of each request. An answer means that the app is online. A missing answer
   * starts a check, as only this one request may have failed.
   */
  readonly reportResult = (isAnswered: boolean): void => {
    if (isAnswered) this.update({ isUnreachable: false });
    else if (!this.isUnreachable) this.check();
  };

  /**
   * If the service can't be reached, checks again at once instead of waiting for the next check. Call it
   * when the user opens the app.
   */
  readonly checkNow = (): void => {
    if (this.isUnreachable) this.check();
  };

  /**
   * Checks whether the service can be reached, and repeats this with growing delays until it can. Does
   * nothing without a network, or while a check is running.
   */
  private check(): void {
    if (!this.hasNetwork || this.checking) return;
    clearTimeout(this.timer);
    this.checking = Promise.race([this.pingService(), timeoutResult()]).then((isAnswered) => {
      this.checking = null;
      this.update({ isUnreachable: !isAnswered });
      if (isAnswered || !this.hasNetwork) return;
      this.timer = setTimeout(
        this.checkNow,
        checkDelays[Math.min(this.failedChecks++, checkDelays.length - 1)],
      );
    });
  }

  /**
   * Takes over what is known now, and calls `onChange` if the app went online or offline by it. Once the
   * service can be reached, ends the repeated checks.
   */
  private update(known: { hasNetwork?: boolean; isUnreachable: boolean }): void {
    Object.assign(this, known);
    if (!this.isUnreachable) {
      this.failedChecks = 0;
      clearTimeout(this.timer);
    }
    const isConnected = this.hasNetwork && !this.isUnreachable;
    if (isConnected === this.isConnected) return;
    this.isConnected = isConnected;
    this.onChange(isConnected);
  }
}

/** Resolves to true if the service answers. Works without a login, too: a refusal is also an answer. */
const pingService = async (): Promise<boolean> => {
  try {
    await httpClient.get(apiEndpoints.GET_USER_SETTINGS);
    return true;
  } catch (error) {
    return isAnswer(error);
  }
};

export const connection = new Connection(pingService);
