// Plays one evening: steps on one or two phones of the same user, with a failing connection, full storage
// and killed apps. After each `syncAll`, the screens have to show the values in `ExpectedValues`, and all
// phones the same.
import { addDays, dayText } from '@/domain/basics/dates';
import { allowSending } from '@/services/sendSoon';
import { writeRule } from '@/domain/writeRules';
import { startStorePlan } from '@/services/storePlans';
import type { StorePlan } from '@/domain/records/catalogueRecords';
import { fetchRecords } from '@/services/fetchRecords';
import { removedPlanPrefix } from '@/services/journal/Journal';
import { setTimeZone } from '../testTimeZone';
import { JournalService } from '../journalService';
import { Phone } from '../testPhone';
import {
  createPlanChangeForLeo,
  createItemForLeo,
  userActions,
  type UserAction,
  type UserActionName,
} from './userActions';
import { phoneInUse } from './phoneInUse';
import { Connection, requestFaults, type Request, type RequestFault } from './Connection';
import { ExpectedValues, subjectOf } from './ExpectedValues';
import { readAllRecords } from './readAllRecords';
import { findChangedDoses, isLogLabel, readScreen, type Screen } from './screen';
import { napLabels, newImportState, Watch, type ImportState } from './Watch';

const storeOwner = 'tom@example.com';
const account = { email: 'anna@example.com', password: 'long-enough' };

/**
 * Steps that are not actions on a screen: sending, app starts, storage, connection, and the watch. Each
 * is a method of `Evening`.
 */
export const events = ['sends', 'startsStorePlan', 'reopensApp', 'killsApp', 'fillsStorage', 'freesStorage', 'goesOffline', 'goesOnline', 'signsOutAndIn', 'syncsAll', 'watchMeasures', 'readsWatch', 'changesSource', 'addsForLeo', 'flies'] as const; // prettier-ignore
type EventName = (typeof events)[number];

type PhoneName = 'A' | 'B';

/** One step on a phone, written "A ticks 3" or "B sends lost,late". */
export interface Step {
  phone: PhoneName;
  kind: UserActionName | EventName;
  pick: number;
  faults: RequestFault[];
}

/** Writes a step as `parseStep` reads it: "A ticks 3", "B sends lost,late". */
export const describeStep = ({ phone, kind, pick, faults }: Step): string =>
  [
    phone,
    kind,
    faults.length > 0
      ? faults.join(',')
      : kind in userActions ||
          ['killsApp', 'watchMeasures', 'changesSource', 'addsForLeo', 'flies'].includes(kind)
        ? pick
        : '',
  ]
    .join(' ')
    .trim();

/** Reads a step: phone, kind, and a number or the faults of its requests. */
export function parseStep(text: string): Step {
  const [phone, kind, more = ''] = text.trim().split(/\s+/);
  const isNumber = /^\d+$/.test(more);
  return {
    phone: phone as Step['phone'],
    kind: kind as Step['kind'],
    pick: isNumber ? Number(more) : 0,
    faults: isNumber || !more ? [] : (more.split(',') as RequestFault[]),
  };
}

const describeFaults = (faults: readonly RequestFault[]): string =>
  faults.length > 0
    ? `; of its requests, in this order, one ${faults.map((fault) => requestFaults[fault]).join(', one ')}`
    : '';

export class MismatchError extends Error {}

interface Device {
  name: PhoneName | 'C';
  phone: Phone;
  connection: Connection;
  isStorageFull: boolean;
  /** True if the storage was full at any time since the last start. */
  wasFullSinceStart: boolean;
  /** True if the user has changed something that the full storage didn't take. */
  hasUnstoredChanges: boolean;
  /** The app is killed at this storage write of the next action, counted from 1; 0 if it is not. */
  killedAtWrite: number;
  /** A run of sending that waits for a delayed answer. */
  pendingSend: Promise<unknown> | null;
  /** The actions behind each queued write, by its key. */
  readonly actionsByWrite: Map<string, UserAction[]>;
  /** The last restart after the app was killed. */
  pendingStart: Promise<void> | null;
  /** Which health data this phone imports, and how far it has read them. */
  readonly importState: ImportState;
}

const nextTurn = () => new Promise((resolve) => setTimeout(resolve));

export class Evening {
  /** What happened, for error messages. */
  readonly history: string[] = [];
  private readonly expected = new ExpectedValues();
  private readonly watch = new Watch();
  private devices!: Device[];
  private service!: JournalService;
  private lastNumber = 0;
  /** Names of the items that Leo, Anna's son, has as well. */
  private readonly leosItems = new Set<string>();

  constructor(private readonly advanceTime: (minutes: number) => void) {}

  /**
   * Plays these steps on one or two phones. Throws a `MismatchError` if a screen shows anything else
   * than expected.
   */
  async play(steps: readonly Step[], phones: number): Promise<void> {
    this.service = new JournalService({
      now: () => new Date(),
      hashPassword: (text) => text,
      checkPassword: (text, hash) => text === hash,
    });
    await this.service.addAccount({ ...account, name: 'Anna' });
    await this.service.addAccount({ email: storeOwner, name: 'Tom' });
    this.devices = [];
    for (const name of (['A', 'B'] as const).slice(0, phones))
      this.devices.push(await this.createDevice(name));
    await this.performAction(
      this.devices[0],
      userActions['adds-plan'](this.screenOf(this.devices[0]), 0, ++this.lastNumber),
    );
    await this.syncAll();
    for (const step of steps) {
      // Two steps may happen in one minute: doses that both phones tick then are merged.
      this.advanceTime(0.7);
      await this.playStep(step);
    }
    await this.syncAll();
    await this.compareWithNewPhone();
  }

  /** Signs in on a new phone, which has to show the same as the others. */
  private async compareWithNewPhone(): Promise<void> {
    this.expectSameData(await this.createDevice('C'));
  }

  /** Throws if the phone shows or stores anything else than the first one. */
  private expectSameData(device: Device): void {
    const [others, ownData] = [this.devices[0], device].map(
      (device) => new Map([...this.screenOf(device).values, ...readAllRecords(device.phone.journal)]),
    );
    const differences = [...new Set([...others.keys(), ...ownData.keys()])]
      .filter((label) => others.get(label) !== ownData.get(label))
      .map((label) => `${label}: has ${ownData.get(label)}, the other phone ${others.get(label)}`);
    if (differences.length > 0) throw this.createMismatch(device, differences);
  }

  /** Creates a phone on which Anna is signed in, with all records. The caller has to add it to `devices`. */
  private async createDevice(name: Device['name']): Promise<Device> {
    const connection = new Connection(this.service);
    const phone = await new Phone(connection.service).start();
    await phone.journal.load();
    await phone.signIn(account.email, account.password);
    const actionsByWrite = new Map<string, UserAction[]>();
    connection.onRefused = (request) => this.handleRefusedWrite(request, actionsByWrite);
    return {
      name,
      phone,
      connection,
      isStorageFull: false,
      wasFullSinceStart: false,
      hasUnstoredChanges: false,
      killedAtWrite: 0,
      pendingSend: null,
      pendingStart: null,
      actionsByWrite,
      importState: newImportState(),
    };
  }

  /**
   * Notes that the values of a refused write are uncertain, or only delayed if the app keeps the write
   * and sends it again later.
   */
  private handleRefusedWrite(
    { path, key }: Request,
    actionsByWrite: ReadonlyMap<string, UserAction[]>,
  ): void {
    for (const { description, newValues = [], deletedSubject, listOrder } of actionsByWrite.get(key!) ?? []) {
      this.history.push(`  the service refuses it: ${description}`);
      const labels = newValues.map(([label]) => label);
      const counts = labels.map((label) => `${subjectOf(label)} left`);
      if (writeRule(path).kept) this.expected.markDelayed([...labels, ...counts]);
      else this.expected.markUncertain([...labels, deletedSubject, listOrder?.label]);
    }
  }

  private screenOf = ({ phone }: Pick<Device, 'phone'>): Screen => readScreen(phone.journal);

  /** Performs a step. Then lets the answers arrive that were delayed before it. */
  private async playStep({ phone, kind, pick, faults }: Step): Promise<void> {
    const device = this.devices.find(({ name }) => name === phone) ?? this.devices[0];
    const devicesWithHeldAnswer = this.devices.filter(({ pendingSend }) => pendingSend);
    if (kind in userActions) {
      const action = (userActions[kind as UserActionName] as any)(
        this.screenOf(device),
        pick,
        ++this.lastNumber,
        phone,
      );
      device.hasUnstoredChanges ||= device.isStorageFull;
      await this.performAction(device, action);
    } else await this[kind as EventName](device, pick, faults);
    for (const waiting of devicesWithHeldAnswer) if (waiting.pendingSend) await this.releaseAnswer(waiting);
    for (const { pendingStart } of this.devices) await pendingStart;
  }

  private addToHistory({ name }: Device, text: string): void {
    this.history.push(`${name} ${text}`);
  }

  // ---------------------------------------------------------------- user actions

  /**
   * Performs an action of the user, if it is possible. The screen has to show the new values at once,
   * and they are noted as expected.
   */
  private async performAction(device: Device, action: UserAction | undefined): Promise<void> {
    if (!action) return;
    const { name, phone, connection } = device;
    const before = this.screenOf(device).values;
    const queuedBefore = new Set(phone.journal.queue.all());
    this.addToHistory(device, action.description);
    phoneInUse.phone = phone;
    // The service never refuses a request that the user is waiting for.
    connection.pendingFaults = connection.pendingFaults.filter((fault) => fault !== 'refused');
    const isDone = await this.runUntilKilled(device, () => this.releaseUntilDone(device, action.run()));
    for (const write of phone.journal.queue.all().filter((write) => !queuedBefore.has(write)))
      device.actionsByWrite.set(write.key, [...(device.actionsByWrite.get(write.key) ?? []), action]);
    const after = this.screenOf(device).values;
    const {
      newValues = [],
      deletedSubject,
      ambiguousLabels = [],
      movedItem,
      listOrder,
      correctedReading,
      keepsPastOf,
      keepsToday,
    } = action;
    const end = keepsToday ? addDays(dayText(), 1) : dayText();
    if (keepsPastOf && !device.pendingSend) this.expectPastUnchanged(device, keepsPastOf, end, before, after);
    if (correctedReading) this.watch.markCorrected(correctedReading);
    const appliedValues = newValues.filter(([label]) => before.get(label) !== after.get(label) || isDone);
    this.expected.markUncertain(ambiguousLabels);
    if (movedItem) this.expected.moveItem(movedItem);
    if (keepsPastOf) this.expected.reschedule(keepsPastOf);
    if (!isDone) {
      const isShown = deletedSubject
        ? ![...after.keys()].some((label) => label.startsWith(`${deletedSubject} `) && !isLogLabel(label))
        : newValues.length > 0 && after.get(newValues[0][0]) === newValues[0][1];
      this.history.push(
        `  the app is killed; after its start ${isShown ? 'all of it is' : 'nothing of it is'} there`,
      );
      if (!isShown) {
        if (listOrder) this.expected.setOrder(name, listOrder.label, after.get(listOrder.label) ?? '');
        return;
      }
    }
    for (const [label, value] of appliedValues) {
      // Items that both phones have created are shown twice until this phone has sent its own.
      const isTwice = after.get(label)?.includes(' and ');
      if ((after.get(label) ?? '') !== value && !isTwice)
        throw this.createMismatch(device, [`${label}: shows ${after.get(label)}, not ${value}`]);
      this.expected.enterValue(name, label, value, before);
      // The app decides which dose was added or removed.
      if (label.endsWith(' doses in the log'))
        for (const dose of findChangedDoses(subjectOf(label), before, after))
          this.expected.enterValue(name, dose, after.get(dose) ?? '', before);
    }
    if (deletedSubject) this.expected.delete(name, deletedSubject, before);
    if (listOrder) {
      const now = after.get(listOrder.label) ?? '';
      if (isDone && listOrder.value && now !== listOrder.value)
        throw this.createMismatch(device, [`${listOrder.label}: shows ${now}, not ${listOrder.value}`]);
      this.expected.setOrder(name, listOrder.label, now);
    }
  }

  /** Throws if the reminders of an item have changed on days before `end`. */
  private expectPastUnchanged(
    device: Device,
    name: string,
    end: string,
    before: Screen['values'],
    after: Screen['values'],
  ): void {
    const isPast = (label: string) =>
      subjectOf(label) === name && / on \d{4}-/.test(label) && label.slice(-10) < end;
    const changed = [...new Set([...before.keys(), ...after.keys()])]
      .filter((label) => isPast(label) && before.get(label) !== after.get(label))
      .map((label) => `${label}: showed ${before.get(label)}, now ${after.get(label)}`);
    if (changed.length > 0) throw this.createMismatch(device, changed);
  }

  /** Waits for the action, and releases delayed answers if it needs them. */
  private async releaseUntilDone({ connection }: Device, actionRun: Promise<unknown>): Promise<void> {
    let isDone = false;
    const done = actionRun.then(() => (isDone = true));
    for (let turns = 0; !isDone; turns++) {
      await Promise.race([done, nextTurn()]);
      if (turns > 10) connection.releaseHeldAnswers();
    }
  }

  /**
   * Runs `work`, in which `killsApp` may end the app. Returns false if the app was killed before
   * everything was stored. It is restarted then.
   */
  private async runUntilKilled(device: Device, work: () => Promise<unknown>): Promise<boolean> {
    const { storage } = device.phone;
    if (device.killedAtWrite) storage.stopAfter = storage.writes + device.killedAtWrite;
    device.killedAtWrite = 0;
    if (storage.stopAfter === Infinity) {
      await work();
      return true;
    }
    let isDone = false;
    const run = work().then(() => (isDone = true));
    while (!isDone && storage.writes < storage.stopAfter) await Promise.race([run, nextTurn()]);
    for (let count = 0; count < 3 && !isDone; count++) await nextTurn();
    // A run of sending may have noticed it first and restarted the app.
    if (device.phone.storage === storage) device.pendingStart = this.restart(device);
    await device.pendingStart;
    return isDone;
  }

  /**
   * Restarts the app on a phone. Ends the current run of sending: its writes are still queued, and sent
   * again by the next run.
   */
  private async restart(device: Device): Promise<void> {
    device.connection.pendingFaults = [];
    device.connection.releaseHeldAnswers();
    device.pendingSend = null;
    await device.phone.start();
    this.applyStorageState(device);
    await device.phone.journal.load();
  }

  // ---------------------------------------------------------------- other steps

  /**
   * Sends the queued writes, with these faults, and fetches changes. One of the answers may be delayed
   * until after the next step. Skipped while an earlier run waits for an answer.
   */
  private async sends(device: Device, _pick: number, faults: RequestFault[]): Promise<void> {
    if (device.pendingSend) return;
    const { phone, connection } = device;
    this.addToHistory(device, `sends${describeFaults(faults)}`);
    connection.pendingFaults = [...faults];
    device.pendingSend = this.runUntilKilled(device, () => phone.sync.sendAndRefresh());
    await this.continueSending(device);
  }

  /** Lets the delayed answer arrive. The run of sending ends, or waits for the next delayed answer. */
  private async releaseAnswer(device: Device): Promise<void> {
    device.connection.releaseHeldAnswers();
    await this.continueSending(device);
  }

  /** Waits until the run of sending ends, or until one of its answers is delayed. */
  private async continueSending(device: Device): Promise<void> {
    if ((await Promise.race([device.connection.waitForHeldAnswer(), device.pendingSend])) === 'held') return;
    device.pendingSend = null;
    device.connection.pendingFaults = [];
  }

  /**
   * Starts a plan from the store, and presses the button again until the plan is there. Skipped if the
   * phone is offline, sending, or full.
   */
  private async startsStorePlan(device: Device, _pick: number, faults: RequestFault[]): Promise<void> {
    const { phone, connection } = device;
    if (device.isStorageFull || device.pendingSend || !phone.isConnected) return;
    const name = `plan ${++this.lastNumber}`;
    const offer = this.addStorePlan(name);
    connection.pendingFaults = [...faults];
    await this.performAction(device, {
      description: `starts ${name} of the store${describeFaults(faults)}`,
      newValues: [[`${name} name`, name]],
      run: async () => {
        phoneInUse.allowsRequests = true;
        const { storage } = phone;
        // Stop pressing if the app was killed.
        const isOpen = () => nextTurn().then(() => phone.storage === storage);
        while ((await isOpen()) && (await startStorePlan(offer)) === undefined);
        // The plan's records may arrive after the answer.
        while ((await isOpen()) && !this.screenOf(device).values.has(`${name} name`))
          await phone.sync.refresh();
      },
    });
    phoneInUse.allowsRequests = false;
    connection.pendingFaults = [];
  }

  /** Adds a plan to the store, which the user can start. */
  private addStorePlan(name: string): StorePlan {
    const owner = this.service.findAccount(storeOwner)!;
    const [stack_id, id] = [owner.newId(), owner.newId()];
    owner.put('plans', stack_id, { id: stack_id, name, desc: name, type: 9, is_public: 1 });
    owner.put('storePlans', id, { id, stack_id, count: 0 });
    return { id, stack_id, count: 0 } as StorePlan;
  }

  /**
   * Restarts the app. It has to show the same as before, unless the storage was full since its last
   * start. Skipped while a change is neither stored nor sent: it would be lost, as the app has warned.
   */
  private async reopensApp(device: Device): Promise<void> {
    if (device.hasUnstoredChanges && device.phone.journal.queue.length > 0) return;
    device.hasUnstoredChanges = false;
    this.addToHistory(device, 'closes the app and opens it again');
    const before = this.screenOf(device).values;
    await this.restart(device);
    const after = this.screenOf(device).values;
    const changedLabels = [...new Set([...before.keys(), ...after.keys()])].filter(
      (label) => before.get(label) !== after.get(label),
    );
    // Data that arrived while the storage was full are fetched again.
    const mayHaveLostChanges = device.wasFullSinceStart;
    device.wasFullSinceStart = device.isStorageFull;
    if (!mayHaveLostChanges && changedLabels.length > 0)
      throw this.createMismatch(
        device,
        changedLabels.map((label) => `${label}: showed ${before.get(label)}, now ${after.get(label)}`),
      );
  }

  /**
   * Kills the app soon: at one of the next storage writes of the following actions. Skipped while the
   * phone is sending or full.
   */
  private async killsApp(device: Device, pick: number): Promise<void> {
    if (device.pendingSend || device.isStorageFull) return;
    device.killedAtWrite = 1 + (pick % 6);
    this.history.push(
      `(${device.name}'s app will be killed at storage write ${device.killedAtWrite} from here)`,
    );
  }

  /** Makes the phone's storage reject writes while it is full. */
  private applyStorageState({ phone, isStorageFull }: Device): void {
    const { storage } = phone as any;
    const originalSetMany = (storage.ownSetMany ??= storage.setMany);
    storage.setMany = isStorageFull ? () => Promise.reject(new Error('No room')) : originalSetMany;
  }

  /**
   * Fills the phone's storage: it rejects everything until `freesStorage`. Skipped if the app is to be
   * killed.
   */
  private async fillsStorage(device: Device): Promise<void> {
    if (device.killedAtWrite) return;
    this.addToHistory(device, 'has no room left on the phone');
    device.isStorageFull = true;
    device.wasFullSinceStart = true;
    this.applyStorageState(device);
  }

  /** Makes room for new data. The app stores what it couldn't as soon as the user returns. */
  private async freesStorage(device: Device): Promise<void> {
    if (!device.isStorageFull) return;
    this.addToHistory(device, 'makes room on the phone');
    device.isStorageFull = false;
    this.applyStorageState(device);
    await device.phone.journal.store({});
    device.hasUnstoredChanges = false;
  }

  private async goesOffline(device: Device): Promise<void> {
    this.addToHistory(device, 'is offline');
    device.phone.isConnected = false;
  }

  private async goesOnline(device: Device): Promise<void> {
    device.phone.isConnected = true;
  }

  /**
   * Signs out and in again, which fetches all records anew. Skipped if the phone is offline, sending or
   * full, or if the app is to be killed.
   */
  private async signsOutAndIn(device: Device): Promise<void> {
    const { phone } = device;
    if (device.isStorageFull || device.pendingSend || device.killedAtWrite || !phone.isConnected) return;
    this.addToHistory(device, 'signs out and in again');
    phoneInUse.phone = phone;
    await phone.session.signOut();
    // After a flight, the phone keeps its import state: it knows which days it has read in another time
    // zone.
    if (!this.watch.hasFlown) Object.assign(device.importState, newImportState());
    this.watch.noteLostTotals();
    const { outcome } = await phone.session.signIn(account);
    const isFetched = outcome === 'signedIn' && (await fetchRecords());
    allowSending(false);
    if (!isFetched) throw this.createMismatch(device, ['cannot sign in again']);
  }

  /**
   * Lets the watch measure something. All phones sync before a second device reports the same run, and
   * before a value is corrected at its source that was corrected in the app.
   */
  private async watchMeasures(_: Device, pick: number): Promise<void> {
    if (this.watch.isSleepDuringFlight(pick)) return;
    const today = dayText();
    const isCorrectedTwice = this.watch.isCorrectedTwice(pick, ++this.lastNumber);
    if (isCorrectedTwice || this.watch.isSecondRun(pick)) await this.syncAll();
    const { description, label } = this.watch.measure(pick, this.lastNumber, today);
    this.history.push(`The watch tells of ${description}`);
    if (!isCorrectedTwice) this.expected.markDelayed([label]);
    // A longer night may include a nap.
    const [type, day] = label.split(' ');
    if (type === 'night') this.expected.markUncertain(napLabels(day));
  }

  /**
   * Reads a kind of health data from another source. All phones sync before: a reading that one phone
   * deletes while another one imports it from the new source comes back.
   */
  private async changesSource(device: Device, pick: number): Promise<void> {
    await this.syncAll();
    this.addToHistory(device, this.watch.switchSource(pick));
  }

  /**
   * Anna gives an item to her son Leo, who takes or measures the same. All phones know of it before
   * a phone ticks it.
   */
  private async addsForLeo(device: Device, pick: number): Promise<void> {
    await this.syncAll();
    const screen = () => this.screenOf(device);
    if (!screen().plans.some(({ dependent_id }) => dependent_id)) {
      await this.performAction(device, userActions['adds-plan'](screen(), pick, ++this.lastNumber));
      await this.performAction(device, createPlanChangeForLeo(screen()));
    }
    await this.performAction(device, createItemForLeo(screen(), pick, this.leosItems));
    await this.syncAll();
  }

  /**
   * Moves all phones to another time zone. They restart there, as a running app would keep its old zone.
   * Skipped until the watch has measured something.
   */
  private async flies(_: Device, pick: number): Promise<void> {
    if (!this.watch.isWorn) return;
    await this.syncAll();
    const departureDay = dayText();
    const timeZone = this.watch.nextPlace(pick);
    this.history.push(`All fly to ${timeZone}`);
    this.advanceTime(14 * 60);
    setTimeZone(timeZone);
    this.watch.noteLanding(timeZone, departureDay);
    for (const traveller of this.devices) await this.restart(traveller);
  }

  /**
   * Runs the health import on a phone. Skipped if its storage is full, or until the watch has measured
   * something.
   */
  private async readsWatch(device: Device): Promise<void> {
    if (device.isStorageFull || !this.watch.isWorn) return;
    this.addToHistory(device, 'reads the watch');
    const { phone, importState } = device;
    const isDone = await this.runUntilKilled(device, () =>
      this.watch.importOn(phone, this.screenOf(device).plans, importState),
    );
    if (isDone) return;
    this.history.push('  the app is killed meanwhile');
    this.watch.noteLostTotals();
  }

  private syncsAll(): Promise<void> {
    return this.syncAll();
  }

  /** Syncs all phones with a good connection, and compares their screens with the expected values. */
  private async syncAll(): Promise<void> {
    this.history.push('All is quiet for some hours, with a good connection');
    for (const device of this.devices) {
      while (device.pendingSend) await this.releaseAnswer(device);
      if (device.killedAtWrite) device.killedAtWrite = 0;
      await this.freesStorage(device);
      device.phone.isConnected = true;
      device.connection.pendingFaults = [];
    }
    for (let round = 0; round < 4; round++) {
      this.advanceTime(90);
      // Import several times: later rounds have the other phone's readings.
      if (round < 3) for (const device of this.devices) await this.readsWatch(device);
      for (const { phone, connection } of this.devices) {
        await phone.sync.sendAndRefresh();
        await connection.deliverLateRequests();
      }
    }
    for (const device of this.devices) await this.finishPlanRemovals(device);
    const screens = this.devices.map((device) => ({ device, shown: this.screenOf(device).values }));
    for (const { device, shown } of screens) {
      const waiting = device.phone.journal.queue.all().map(({ path }) => `${path} still waits to be sent`);
      const problems = [...waiting, ...this.expected.compare(shown), ...this.watch.compare(shown)];
      if (problems.length > 0) throw this.createMismatch(device, problems);
    }
    for (const device of this.devices.slice(1)) this.expectSameData(device);
    this.expected.acceptShownValues(screens[0].shown);
    this.watch.acceptCorrections();
  }

  /**
   * Waits until the logs of deleted plans are removed, which the app does in the background. If the
   * storage was full, the next start does it.
   */
  private async finishPlanRemovals(device: Device): Promise<void> {
    const areLogsLeft = async () =>
      Object.keys(await device.phone.storage.getAll(removedPlanPrefix)).length > 0;
    for (let turns = 1; await areLogsLeft(); turns++) {
      if (turns % 100 === 0) await this.restart(device);
      await nextTurn();
    }
  }

  private createMismatch({ name }: Device, problems: string[]): MismatchError {
    return new MismatchError(problems.map((problem) => `Phone ${name}: ${problem}`).join('\n'));
  }
}
