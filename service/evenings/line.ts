// The connection between a phone and the service, on a bad evening.
import type { JournalService } from '../journalService';

/** What becomes of one request. */
export const troubles = {
  lost: 'never arrives',
  unheard: 'arrives, but its answer gets lost',
  late: 'arrives long after the phone gave up',
  twice: 'arrives twice',
  busy: 'meets a busy service',
  fault: 'is answered with a 500',
  faultAfter: 'is done, and answered with a 500 all the same',
  page: "is answered by a hotel's login page",
  pageAfter: "is done, but a hotel's login page comes in place of the answer",
  refused: 'is refused',
  expired: 'finds the login expired',
  slow: 'is answered only after the person did something else',
};
export type Trouble = keyof typeof troubles;

type Handle = JournalService['handle'];
export type Request = Parameters<Handle>[0];

const tooLate = () => new Error('timeout of 15000ms exceeded');
/** As the app's HTTP client says it. */
const aPage = () => new Error('A page in place of an answer');

export class Line {
  /** Troubles to come, each for one request. */
  troubles: Trouble[] = [];
  /** What the phone talks to. */
  readonly service: JournalService;
  onRefused?: (request: Request) => void;
  /** The keys of writes that arrived, or will. */
  private readonly reached = new Set<string>();
  private late: { request: Request; after: number }[] = [];
  /** Lets each answer go that is held back. */
  private releases: (() => void)[] = [];
  private onHeld: (() => void) | null = null;

  constructor(private readonly far: JournalService) {
    this.service = Object.assign(Object.create(far), {
      handle: (request: Request) => this.carry(request),
    }) as JournalService;
  }

  /** Resolves as soon as an answer is held back. */
  held(): Promise<'held'> {
    if (this.releases.length > 0) return Promise.resolve('held');
    return new Promise((resolve) => (this.onHeld = () => resolve('held')));
  }

  letGo(): void {
    for (const release of this.releases.splice(0)) release();
  }

  /** What was under way all the time arrives now. */
  async deliverLate(): Promise<void> {
    const all = this.late;
    this.late = [];
    for (const { request } of all) await this.far.handle(request);
  }

  private async carry(request: Request): ReturnType<Handle> {
    await this.deliverDue();
    if (request.path.startsWith('api/auth')) return this.far.handle(request);
    const trouble = this.troubles.shift();
    if (trouble === 'lost') throw new Error('Network Error');
    if (trouble === 'busy') return { status: 503, body: {} };
    if (trouble === 'fault') return { status: 500, body: {} };
    const isNew = request.key !== undefined && !this.reached.has(request.key);
    // What it has done, or is still to get, a service doesn't refuse.
    if (trouble === 'refused' && isNew) {
      this.onRefused?.(request);
      return { status: 422, body: {} };
    }
    if (trouble === 'page') throw aPage();
    if (request.key !== undefined) this.reached.add(request.key);
    if (trouble === 'late') {
      this.late.push({ request, after: 2 + (this.late.length % 3) });
      throw tooLate();
    }
    if (trouble === 'expired') this.far.injectFault({ loseSession: true });
    if (trouble === 'twice') await this.far.handle(request);
    const answer = await this.far.handle(request);
    if (trouble === 'unheard') throw tooLate();
    if (trouble === 'faultAfter') return { status: 500, body: {} };
    if (trouble === 'pageAfter') throw aPage();
    if (trouble === 'slow') {
      const released = new Promise<void>((resolve) => this.releases.push(resolve));
      this.onHeld?.();
      await released;
    }
    return answer;
  }

  private async deliverDue(): Promise<void> {
    for (const waiting of this.late) waiting.after--;
    const due = this.late.filter(({ after }) => after <= 0);
    this.late = this.late.filter(({ after }) => after > 0);
    for (const { request } of due) await this.far.handle(request);
  }
}
