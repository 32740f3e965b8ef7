// A phone for tests: the app's real journal, session and sync, connected to the real service without a
// network.
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayOf, dayText, timeText } from '@/domain/basics/dates';
import { addLog } from '@/domain/changes/logChanges';
import { logKinds } from '@/domain/logKinds';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { findTimeOfDose, reminderFieldsOf, noReminder, findTimesAround } from '@/domain/reminders/doseTimes';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import { isLocalId, createLogId } from '@/domain/records/localIds';
import { createEmptyRequest } from '@/domain/logs/logs';
import type { CreateLogRequest, LogEntry } from '@/domain/records/records';
import { createMemoryStorage, type MemoryStorage } from '@/platform/memoryStorage';
import type { HttpClient } from '@/services/httpClient';
import { Journal, type StorageProblem } from '@/services/journal/Journal';
import type { Transaction } from '@/domain/changes/transaction';
import type { WaitingWrite } from '@/services/journal/WriteQueue';
import { Session } from '@/services/session';
import { Sync } from '@/services/sync/Sync';
import { JournalService, type ServiceAnswer } from './journalService';

const logPath = apiEndpoints.CREATE_LOG_ENDPOINT;

/**
 * What happens to a request. 'page' is a web page in place of the answer, as from a hotel's Wi-Fi; 'busy' is
 * status 503, 'fault' is 500.
 */
export type NetworkFault =
  | 'request lost'
  | 'answer lost'
  /** The request reaches the service only after the phone has given up waiting. See `deliverDelayed`. */
  | 'request late'
  | 'page'
  | 'busy'
  | 'fault'
  | 'session ended'
  | 'sent twice';

export class Phone {
  journal!: Journal;
  session!: Session;
  sync!: Sync;
  /** Faults of the next requests, one for each. */
  networkFaults: NetworkFault[] = [];
  isConnected = true;
  /** Writes that were lost because another phone deleted their plan. The app tells the user about them. */
  readonly lostWrites: WaitingWrite[] = [];
  /** Storage problems that the app would show. */
  readonly storageProblems: StorageProblem[] = [];
  /** Runs while the phone waits for the answer to a request. */
  whileWaiting?: (path: string) => Promise<unknown>;
  private delayedRequests: (() => Promise<unknown>)[] = [];
  private cookie: string | undefined;
  private readonly secrets = new Map<string, string>();

  constructor(
    private readonly service: JournalService,
    private readonly random?: () => number,
    public storage: MemoryStorage = createMemoryStorage(),
  ) {}

  /**
   * Starts the app with what it stored before, and reads the recent logs. After `stopAfter` writes, the
   * storage never answers again, as if the phone had killed the app.
   */
  async start(stopAfter = Infinity): Promise<this> {
    // Stops what the previous app instance is still doing.
    this.storage.stopAfter = 0;
    this.storage = createMemoryStorage(this.storage.rows, { stopAfter });
    const { client, secrets } = this;
    this.journal = new Journal(this.storage, (what) => this.storageProblems.push(what));
    const facts = {
      fcm_token: '',
      platform_type: 'ios',
      metric_unit: 2 as const,
      app_v: 16,
      time_zone: '',
      u_city: '',
      u_geo: '',
    };
    this.session = new Session({
      journal: this.journal,
      client,
      secrets: {
        get: async (key) => secrets.get(key) ?? null,
        set: async (key, value) => void secrets.set(key, value),
        remove: async (key) => void secrets.delete(key),
      },
      loginFacts: () => facts,
    });
    this.sync = new Sync({
      journal: this.journal,
      client,
      isConnected: async () => this.isConnected,
      renewSession: () => this.session.renew(),
      onLost: (writes) => this.lostWrites.push(...writes),
    });
    // As in the app, older logs are loaded later.
    await this.journal.loadRecent();
    return this;
  }

  /**
   * Signs in and fetches all records. Queues again what was unsent at the user's last sign-out on this
   * phone.
   */
  async signIn(email: string, password: string): Promise<void> {
    const result = await this.session.signIn({ email, password });
    if (result.outcome !== 'signedIn') throw new Error(`Signing in: ${result.outcome}`);
    const { writes, rows } = await this.session.backedUpWrites(result.user.user_id);
    await this.journal.change('server', (tx) => {
      for (const write of writes) tx.queue.restore(write);
      Object.assign(tx.rows, rows);
    });
    if (!(await this.sync.fetchAll())) throw new Error('No records came');
  }

  /** Logs a note for the day, and queues it for sending. Returns the log's local id. */
  async writeNote(planId: number, time: string, text: string): Promise<number> {
    let id = 0;
    await this.journal.change('local', (tx) => {
      id = createLogId(tx, dayOf(time), this.random);
      this.saveLog(tx, {
        ...createEmptyRequest({ stackId: planId, id, time }),
        desc: text,
      });
    });
    return id;
  }

  /** Changes the text of a log, and queues the change. As in the app, the request has the whole log. */
  async editNote(entry: LogEntry, text: string): Promise<void> {
    const request = createEmptyRequest({
      stackId: entry.stack_id,
      id: entry.cache_log_id!,
      time: entry.date_time,
    });
    const data = {
      ...request,
      desc: text,
      ...(!isLocalId(entry.log_id) && { log_id: entry.log_id }),
    };
    await this.journal.change('local', (tx) => this.saveLog(tx, data));
  }

  /** Queues the log and shows it. Replaces an earlier write of the same log that is still queued. */
  private saveLog(tx: Transaction, data: CreateLogRequest): void {
    const isSameLog = (waiting: CreateLogRequest) =>
      waiting.cache_log_id === data.cache_log_id && waiting.log_id === data.log_id;
    tx.queue.upsert(logPath, isSameLog, () => ({ path: logPath, data }));
    tx.show({ path: logPath, data });
  }

  logs(): LogEntry[] {
    return this.journal.logs.allDays().flatMap((day) => day.entries);
  }

  /** Delivers the requests that were delayed by 'request late'. */
  async deliverDelayed(): Promise<void> {
    for (const arrive of this.delayedRequests.splice(0)) await arrive();
  }

  readonly client: HttpClient = {
    get: (address) => this.send('GET', address),
    post: (address, body, headers) => this.send('POST', address, body, headers),
  };

  /** Calls the service directly, with the next network fault. Signing in and out has none. */
  private async send(
    method: string,
    address: string,
    sentBody?: unknown,
    headers: Record<string, string> = {},
  ): Promise<{ data: any; status: number }> {
    if (!this.isConnected) throw new Error('Network Error');
    const [path, query = ''] = address.split('?');
    // Forms send all values as text.
    const fields =
      sentBody instanceof FormData ? Object.fromEntries(sentBody as unknown as [string, string][]) : sentBody;
    const body = fields && JSON.parse(JSON.stringify(fields));
    const request = {
      method,
      path,
      query: Object.fromEntries(new URLSearchParams(query)),
      body,
      session: this.cookie,
      key: headers['Idempotency-Key'],
      changedFields: headers['Changed-Fields']?.split(','),
    };
    const fault = path.startsWith('api/auth') ? undefined : this.networkFaults.shift();
    if (fault === 'request lost') throw new Error('Network Error');
    if (fault === 'page') throw new Error('A page in place of an answer');
    if (fault === 'busy') throw new Error('Request failed with status code 503');
    if (fault === 'fault') throw new Error('Request failed with status code 500');
    if (fault === 'session ended') this.service.injectFault({ loseSession: true });
    if (fault === 'sent twice') await this.service.handle(request);
    if (fault === 'request late') {
      this.delayedRequests.push(() => this.service.handle(request));
      throw new Error('timeout of 15000ms exceeded');
    }
    const answer = await this.service.handle(request);
    await this.whileWaiting?.(path);
    if (fault === 'answer lost') throw new Error('timeout of 15000ms exceeded');
    return this.readAnswer(answer);
  }

  /** Keeps the session, and returns the answer as the HTTP client does: throws for an error status. */
  private readAnswer({ status, body, newSession }: ServiceAnswer): {
    data: any;
    status: number;
  } {
    if (newSession !== undefined) this.cookie = newSession ?? undefined;
    if (status >= 300) throw new Error(`Request failed with status code ${status}`);
    return { data: JSON.parse(JSON.stringify(body)), status };
  }
}

/** Adds a plan and sends it. Returns the service's id of the plan. */
export async function addPlan(phone: Phone, name: string): Promise<number> {
  const listPlanIds = () => (phone.journal.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? []).map(({ id }) => id);
  const before = listPlanIds();
  const randomId = 1_900_004_242 + before.length;
  const data = { name, desc: '', img: 'image.png', type: '9', conditions: [], randomId };
  const local = { time: '2024-02-01 08:00:00', userId: 100001 };
  await phone.journal.change('local', (tx) =>
    tx.write({ path: apiEndpoints.CREATE_PLAN_ENDPOINT, data, local }),
  );
  if ((await phone.sync.sendAndRefresh()) !== 'done') throw new Error('The plan was not sent');
  return listPlanIds().find((id) => !before.includes(id))!;
}

/** Creates a service with one user, who has a plan and is signed in on `count` phones. */
export async function createPhonesWithPlan(count: number) {
  const service = new JournalService({
    now: () => new Date(),
    hashPassword: (text) => text,
    checkPassword: (text, hash) => text === hash,
  });
  const account = { email: 'anna@example.com', password: 'long-enough' };
  await service.addAccount({ ...account, name: 'Anna' });
  const createSignedInPhone = async () => {
    const phone = await new Phone(service).start();
    await phone.signIn(account.email, account.password);
    return phone;
  };
  const first = await createSignedInPhone();
  const planId = await addPlan(first, 'Plan');
  const phones = [first];
  while (phones.length < count) phones.push(await createSignedInPhone());
  return { service, account, phones, planId };
}

/**
 * Logs a dose as the check-in does, with the reminder that it answers, if there is one. Runs `beforeSaving`
 * while the check-in is still open.
 */
export async function tickDose(
  { journal }: Pick<Phone, 'journal'>,
  item: ItemRow,
  now = new Date(),
  beforeSaving?: () => Promise<unknown>,
): Promise<void> {
  const reminders = collectReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal);
  const taken = createTakenIndex((day) => journal.logs.entriesOn(day));
  const due = findTimeOfDose(timeText(now), findTimesAround(item.id, dayText(now), { reminders, taken }));
  const entry = { ...logKinds.medication.fromItem!(item), ...(due ? reminderFieldsOf(due) : noReminder) };
  await beforeSaving?.();
  await journal.change('local', (tx) => {
    addLog(tx, { kind: 'medication', entry, planId: item.stack_id! }, now);
  });
}
