// A phone for tests: the app's real journal, login and sync, talking to the service's real rules without a network.
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayOf, dayText, timeText } from '@/domain/basics/dates';
import { addLog } from '@/domain/changes/logChanges';
import { logKinds } from '@/domain/logKinds';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { findTimeOfDose, reminderFieldsOf, noReminder, findTimesAround } from '@/domain/reminders/doseTimes';
import { takenIndex } from '@/domain/reminders/takenIndex';
import { isLocalId, newLogId } from '@/domain/records/localIds';
import { createEmptyRequest } from '@/domain/logs/logs';
import type { CreateLogRequest, LogEntry } from '@/domain/records/records';
import { createMemoryStorage, type MemoryStorage } from '@/platform/memoryStorage';
import type { HttpClient } from '@/services/httpClient';
import { Journal, type StorageProblem } from '@/services/journal/Journal';
import type { Tap } from '@/domain/changes/tap';
import type { WaitingWrite } from '@/services/journal/WriteQueue';
import { Session } from '@/services/session';
import { Sync } from '@/services/sync/Sync';
import { JournalService, type ServiceAnswer } from './journalService';

const log = apiEndpoints.CREATE_LOG_ENDPOINT;

/** What goes wrong on the way between phone and service. */
export type Trouble =
  | 'request lost'
  | 'answer lost'
  /** The request reaches the service long after the phone gave up waiting, see `arriveLate`. */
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
  /** Troubles to come, each for one request. */
  troubles: Trouble[] = [];
  isConnected = true;
  /** Writes that the person was told of: they went with their plan, which was deleted on another phone. */
  readonly lost: WaitingWrite[] = [];
  /** What the person has read about things that this phone could not. */
  readonly told: StorageProblem[] = [];
  /** What happens on the phone while it waits for an answer. */
  meanwhile?: (path: string) => Promise<unknown>;
  private underway: (() => Promise<unknown>)[] = [];
  private cookie: string | undefined;
  private readonly secrets = new Map<string, string>();

  constructor(
    private readonly service: JournalService,
    private readonly random?: () => number,
    public storage: MemoryStorage = createMemoryStorage(),
  ) {}

  /** The app's start, with whatever was stored when it ended. */
  async start(stopAfter = Infinity): Promise<this> {
    // Whatever still ran ends here.
    this.storage.stopAfter = 0;
    this.storage = createMemoryStorage(this.storage.rows, { stopAfter });
    const { client, secrets } = this;
    this.journal = new Journal(this.storage, (what) => this.told.push(what));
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
      onLost: (writes) => this.lost.push(...writes),
    });
    // The first screen shows now; `load` follows when something needs it.
    await this.journal.loadRecent();
    return this;
  }

  async signIn(email: string, password: string): Promise<void> {
    const result = await this.session.signIn({ email, password });
    if (result.outcome !== 'signedIn') throw new Error(`Signing in: ${result.outcome}`);
    const { writes, rows } = await this.session.backedUpWrites(result.user.user_id);
    await this.journal.change('server', (changes) => {
      for (const write of writes) changes.queue.restore(write);
      Object.assign(changes.rows, rows);
    });
    if (!(await this.sync.fetchAll())) throw new Error('No records came');
  }

  /** A note of the day, as any tracker would log it. */
  async write(planId: number, time: string, text: string): Promise<number> {
    let id = 0;
    await this.journal.change('local', (changes) => {
      id = newLogId(changes, dayOf(time), this.random);
      this.save(changes, {
        ...createEmptyRequest({ stackId: planId, id, time }),
        desc: text,
      });
    });
    return id;
  }

  /** An edit carries the whole log. */
  async edit(entry: LogEntry, text: string): Promise<void> {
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
    await this.journal.change('local', (changes) => this.save(changes, data));
  }

  private save(changes: Tap, data: CreateLogRequest): void {
    const isSame = (waiting: CreateLogRequest) =>
      waiting.cache_log_id === data.cache_log_id && waiting.log_id === data.log_id;
    changes.queue.upsert(log, isSame, () => ({ path: log, data }));
    changes.show({ path: log, data });
  }

  logs(): LogEntry[] {
    return this.journal.logs.allDays().flatMap((day) => day.entries);
  }

  /** What was on its way all the time reaches the service now. */
  async arriveLate(): Promise<void> {
    for (const arrive of this.underway.splice(0)) await arrive();
  }

  readonly client: HttpClient = {
    get: (address) => this.send('GET', address),
    post: (address, body, headers) => this.send('POST', address, body, headers),
  };

  private async send(
    method: string,
    address: string,
    sent?: unknown,
    headers: Record<string, string> = {},
  ): Promise<{ data: any; status: number }> {
    if (!this.isConnected) throw new Error('Network Error');
    const [path, query = ''] = address.split('?');
    // A form's values arrive as text.
    const fields =
      sent instanceof FormData ? Object.fromEntries(sent as unknown as [string, string][]) : sent;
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
    const trouble = path.startsWith('api/auth') ? undefined : this.troubles.shift();
    if (trouble === 'request lost') throw new Error('Network Error');
    if (trouble === 'page') throw new Error('A page in place of an answer');
    if (trouble === 'busy') throw new Error('Request failed with status code 503');
    if (trouble === 'fault') throw new Error('Request failed with status code 500');
    if (trouble === 'session ended') this.service.misbehave({ loseSession: true });
    if (trouble === 'sent twice') await this.service.handle(request);
    if (trouble === 'request late') {
      this.underway.push(() => this.service.handle(request));
      throw new Error('timeout of 15000ms exceeded');
    }
    const answer = await this.service.handle(request);
    await this.meanwhile?.(path);
    if (trouble === 'answer lost') throw new Error('timeout of 15000ms exceeded');
    return this.take(answer);
  }

  private take({ status, body, newSession }: ServiceAnswer): {
    data: any;
    status: number;
  } {
    if (newSession !== undefined) this.cookie = newSession ?? undefined;
    if (status >= 300) throw new Error(`Request failed with status code ${status}`);
    return { data: JSON.parse(JSON.stringify(body)), status };
  }
}

/** The service's number of the new plan. */
export async function addPlan(phone: Phone, name: string): Promise<number> {
  const plans = () => (phone.journal.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? []).map(({ id }) => id);
  const before = plans();
  const randomId = 1_900_004_242 + before.length;
  const data = { name, desc: '', img: 'image.png', type: '9', conditions: [], randomId };
  const local = { time: '2024-02-01 08:00:00', userId: 100001 };
  await phone.journal.change('local', (changes) =>
    changes.write({ path: apiEndpoints.CREATE_PLAN_ENDPOINT, data, local }),
  );
  if ((await phone.sync.sendAndRefresh()) !== 'done') throw new Error('The plan was not sent');
  return plans().find((id) => !before.includes(id))!;
}

/** Phones of one person, on a service of their own, with a plan. */
export async function phonesWithPlan(count: number) {
  const service = new JournalService({
    now: () => new Date(),
    hashPassword: (text) => text,
    checkPassword: (text, hash) => text === hash,
  });
  const account = { email: 'anna@example.com', password: 'long-enough' };
  await service.addAccount({ ...account, name: 'Anna' });
  const signIn = async () => {
    const phone = await new Phone(service).start();
    await phone.signIn(account.email, account.password);
    return phone;
  };
  const first = await signIn();
  const planId = await addPlan(first, 'Plan');
  const phones = [first];
  while (phones.length < count) phones.push(await signIn());
  return { service, account, phones, planId };
}

/** Ticks a medication as the check-in does: the dose says for which reminder it is. */
export async function tickDose(
  { journal }: Pick<Phone, 'journal'>,
  item: ItemRow,
  now = new Date(),
): Promise<void> {
  const reminders = collectReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal);
  const taken = takenIndex((day) => journal.logs.entriesOn(day));
  const due = findTimeOfDose(timeText(now), findTimesAround(item.id, dayText(now), { reminders, taken }));
  const entry = { ...logKinds.medication.ofItem!(item), ...(due ? reminderFieldsOf(due) : noReminder) };
  await journal.change('local', (changes) => {
    addLog(changes, { kind: 'medication', entry, planId: item.stack_id! }, now);
  });
}
