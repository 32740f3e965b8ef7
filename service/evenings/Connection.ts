// A failing connection between a phone and the service.
import type { JournalService } from '../journalService';

/** What can happen to a request, and its description in messages. */
export const requestFaults = {
  lost: 'never arrives',
  answerLost: 'arrives, but its answer gets lost',
  late: 'arrives long after the phone gave up',
  twice: 'arrives twice',
  busy: 'meets a busy service',
  error: 'is answered with a 500',
  errorAfter: 'is done, and answered with a 500 all the same',
  loginPage: "is answered by a hotel's login page",
  loginPageAfter: "is done, but a hotel's login page comes in place of the answer",
  refused: 'is refused',
  expired: 'finds the login expired',
  slow: 'is answered only after the person did something else',
};
export type RequestFault = keyof typeof requestFaults;

type Handle = JournalService['handle'];
export type Request = Parameters<Handle>[0];

const createTimeoutError = () => new Error('timeout of 15000ms exceeded');
/** The app's HTTP client throws this error when it gets a web page. */
const createLoginPageError = () => new Error('A page in place of an answer');

export class Connection {
  /** The faults of the next requests, in this order. */
  pendingFaults: RequestFault[] = [];
  /** The service as the phone sees it through this connection. */
  readonly service: JournalService;
  onRefused?: (request: Request) => void;
  /** Keys of writes that have arrived or will arrive late. */
  private readonly reachedKeys = new Set<string>();
  private lateRequests: { request: Request; afterRequests: number }[] = [];
  /** Functions that let the delayed answers arrive. */
  private releaseAnswers: (() => void)[] = [];
  private onAnswerHeld: (() => void) | null = null;

  constructor(private readonly realService: JournalService) {
    this.service = Object.assign(Object.create(realService), {
      handle: (request: Request) => this.handleRequest(request),
    }) as JournalService;
  }

  /** Resolves as soon as an answer is delayed. */
  waitForHeldAnswer(): Promise<'held'> {
    if (this.releaseAnswers.length > 0) return Promise.resolve('held');
    return new Promise((resolve) => (this.onAnswerHeld = () => resolve('held')));
  }

  /** Lets all delayed answers arrive. */
  releaseHeldAnswers(): void {
    for (const release of this.releaseAnswers.splice(0)) release();
  }

  /** Delivers all late requests now. */
  async deliverLateRequests(): Promise<void> {
    const all = this.lateRequests;
    this.lateRequests = [];
    for (const { request } of all) await this.realService.handle(request);
  }

  /**
   * Passes a request to the service, and lets the next of `pendingFaults` happen to it. Sign-ins have no
   * faults.
   */
  private async handleRequest(request: Request): ReturnType<Handle> {
    await this.deliverDueLateRequests();
    if (request.path.startsWith('api/auth')) return this.realService.handle(request);
    const fault = this.pendingFaults.shift();
    if (fault === 'lost') throw new Error('Network Error');
    if (fault === 'busy') return { status: 503, body: {} };
    if (fault === 'error') return { status: 500, body: {} };
    const isNew = request.key !== undefined && !this.reachedKeys.has(request.key);
    // The service never refuses a write that it has done, or that is still on its way.
    if (fault === 'refused' && isNew) {
      this.onRefused?.(request);
      return { status: 422, body: {} };
    }
    if (fault === 'loginPage') throw createLoginPageError();
    if (request.key !== undefined) this.reachedKeys.add(request.key);
    if (fault === 'late') {
      this.lateRequests.push({ request, afterRequests: 2 + (this.lateRequests.length % 3) });
      throw createTimeoutError();
    }
    if (fault === 'expired') this.realService.injectFault({ loseSession: true });
    if (fault === 'twice') await this.realService.handle(request);
    const answer = await this.realService.handle(request);
    if (fault === 'answerLost') throw createTimeoutError();
    if (fault === 'errorAfter') return { status: 500, body: {} };
    if (fault === 'loginPageAfter') throw createLoginPageError();
    if (fault === 'slow') {
      const released = new Promise<void>((resolve) => this.releaseAnswers.push(resolve));
      this.onAnswerHeld?.();
      await released;
    }
    return answer;
  }

  /** Delivers each late request that has waited long enough: until the phone has made two to four more. */
  private async deliverDueLateRequests(): Promise<void> {
    for (const waiting of this.lateRequests) waiting.afterRequests--;
    const due = this.lateRequests.filter(({ afterRequests }) => afterRequests <= 0);
    this.lateRequests = this.lateRequests.filter(({ afterRequests }) => afterRequests > 0);
    for (const { request } of due) await this.realService.handle(request);
  }
}
