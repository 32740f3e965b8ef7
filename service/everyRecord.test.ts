/*
 * Plays the same adding, changing, removing and syncing on many kinds of health data and checks
 * that phones and service end up with the same records. A table hides how each kind is written and
 * read, so one set of tests serves them all. Random steps run on a phone whose network fails,
 * while a plain map of names and notes keeps what should be there; the two are compared after a
 * last sync, and once more on a newly signed-in phone. Phones of one test share its service, and
 * whatever one phone shows of another's work has to pass through there.
 */
import fc from 'fast-check';
import { apiEndpoints } from '@/config/apiEndpoints';
import { addRecords, editRecord, removeRecord } from '@/domain/changes/recordChanges';
import {
  healthRecordKinds,
  healthRecordsIn,
  recordForm,
  type HealthRecordKind,
} from '@/domain/records/healthRecords';
import { addLog, updateLog, removeEntries } from '@/domain/changes/logChanges';
import { addItems, editItem, removeItem } from '@/domain/changes/itemChanges';
import { formOf } from '@/domain/planItems/itemForms';
import { itemsOf } from '@/domain/planItems/itemViews';
import type { Id } from '@/domain/records/records';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import type { Transaction } from '@/domain/changes/transaction';
import type { Row } from '@/domain/records/rows';
import { JournalService } from './journalService';
import { Phone, type NetworkFault } from './testPhone';

const email = 'anna@example.com';
const password = 'long-enough';
const userId = 100001;
const day = '2024-05-20';
const time = `${day} 08:00:00`;

/** How a user adds, changes and removes records of a kind, and how the phone shows them. */
interface Kind {
  add(tx: Transaction, name: string, planId: Id): unknown;
  edit(tx: Transaction, row: Row, note: string, planId: Id): unknown;
  remove(tx: Transaction, row: Row): unknown;
  rows(tx: Transaction, planId: Id): Row[];
  /**
   * The field of a row that holds its id, not the id itself; name and note are field names too.
   */
  id: string;
  name: string;
  note: string;
}

/**
 * A record is created with an empty note, plus whatever fields the kind needs besides. Only the
 * note is handed over on a change, so the other fields must survive it.
 */
const createRecordKind = (
  kind: HealthRecordKind,
  note: string,
  more: (planId: Id) => object = () => ({}),
): Kind => {
  const { id, name } = recordForm(kind);
  return {
    add: (tx, text, planId) =>
      addRecords(tx, kind, [{ [name]: text, [note]: '', ...more(planId) }], { userId }),
    edit: (tx, row, text) => editRecord(tx, kind, row[id], { [note]: text }),
    remove: (tx, row) => removeRecord(tx, kind, row[id]),
    rows: (tx) => healthRecordsIn(tx, kind),
    id,
    name,
    note,
  };
};

const createItemKind = (kind: TrackerKind, name: string, note = 'notes'): Kind => ({
  add: (tx, text, planId) =>
    addItems(tx, kind, [{ stack_id: planId, [name]: text, [formOf(kind).times]: [] }], new Date()),
  // Unlike the health records, an item is handed over whole, with its note replaced.
  edit: (tx, row, text) => editItem(tx, kind, { ...row, [note]: text }),
  remove: (tx, row) => removeItem(tx, kind, row),
  // Archived items count as removed here, so a test can't tell archiving from deleting.
  rows: (tx, planId) => itemsOf(tx, kind, planId).filter(({ archive }) => !archive),
  id: formOf(kind).id,
  name,
  note,
});

/**
 * The name belongs to the fluid, but the id and the message belong to the log around it. An edit
 * therefore changes the message of the log, and removing takes out all of its fluids.
 */
const log: Kind = {
  add: (tx, name, planId) => addLog(tx, { kind: 'fluid', entry: { name }, planId, time }, new Date()),
  edit: (tx, { log_id }, msg) => updateLog(tx, log_id, (entry) => ({ ...entry, msg })),
  remove: (tx, { log_id }) => removeEntries(tx, log_id, 'fluid', () => true),
  rows: (tx) =>
    tx.logs
      .on(day)
      .flatMap(({ log_id, msg, fluids_data }) => fluids_data.map(({ name }) => ({ log_id, name, msg }))),
  id: 'log_id',
  name: 'name',
  note: 'msg',
};

const kinds: Record<string, Kind> = {
  appointment: createRecordKind('appointment', 'notes', () => ({ appt_time: time })),
  labReport: createRecordKind('labReport', 'notes', () => ({ date: day })),
  dose: createRecordKind('dose', 'drug_brand', () => ({ date_admin: day, patient_id: userId })),
  condition: createRecordKind('condition', 'info', (stack_id) => ({
    med_condition: 3,
    med_time: day,
    stack_id,
  })),
  prompt: createRecordKind('prompt', 'desc'),
  activity: createItemKind('activity', 'type_name'),
  therapy: createItemKind('therapy', 'type_name'),
  nutrition: createItemKind('nutrition', 'type_name'),
  fluid: createItemKind('fluid', 'type_name'),
  medication: createItemKind('medication', 'ele_name'),
  symptom: createItemKind('symptom', 'name', 'info'),
  measurement: createItemKind('measurement', 'name'),
  log,
};

async function signedInPhone(service: JournalService): Promise<Phone> {
  const phone = await new Phone(service).start();
  await phone.signIn(email, password);
  return phone;
}

/**
 * Needs a phone that has a plan already; without a plan list it throws.
 */
const planOf = ({ journal }: Phone): Id => journal.get(apiEndpoints.GET_PLAN_LIST_STACK)![0].id;

/** Returns the records of a kind that this test has added, as "id name: note". */
function findThings(phone: Phone, { rows, id, name, note }: Kind): string[] {
  let addedNames: string[] = [];
  // The recipe has to run before change returns, because the names are handed back without
  // waiting.
  void phone.journal.change('local', (tx) => {
    addedNames = rows(tx, planOf(phone)).map((row) => `${row[id]} ${row[name]}: ${row[note] ?? ''}`);
  });
  // The filter leaves out records that no test has named. Sorting is by text with the id in front,
  // so "10 thing 1" comes before "9 thing 0".
  return addedNames.filter((text) => text.includes('thing')).sort();
}

type Step =
  | { do: 'add' | 'refresh' | 'restart' }
  | { do: 'edit' | 'remove'; which: number }
  /** The next step starts after this many turns of the event loop, while the sync may still be running. */
  | { do: 'sync'; troubles: NetworkFault[]; turns: number };

/**
 * Keeps the literal types of the words, which the union of steps needs; plain strings wouldn't fit
 * it.
 */
const chooseStep = <Do extends Step['do']>(...what: Do[]) => fc.constantFrom(...what);
const trouble = fc.constantFrom<NetworkFault[]>(
  'request lost',
  'answer lost',
  'busy',
  'session ended',
  'sent twice',
);
/**
 * The three groups are equally likely. An add thus comes up in one step of nine, an edit in one of
 * six and a sync in one of three.
 */
const step: fc.Arbitrary<Step> = fc.oneof(
  { weight: 4, arbitrary: fc.record({ do: chooseStep('add', 'refresh', 'restart') }) },
  { weight: 4, arbitrary: fc.record({ do: chooseStep('edit', 'remove'), which: fc.nat(5) }) },
  {
    weight: 4,
    arbitrary: fc.record({
      do: chooseStep('sync'),
      troubles: fc.array(trouble, { maxLength: 3 }),
      turns: fc.nat(60),
    }),
  },
);

/** Returns the first name that isn't in use, so that names of deleted records are used again. */
function findFreeName(taken: ReadonlyMap<string, string>): string {
  // With "thing 0" and "thing 2" in use this gives "thing 1". A name is free again as soon as its
  // record is deleted, so a deleted record that came back would be mistaken for, or stand beside,
  // the new one.
  let number = 0;
  while (taken.has(`thing ${number}`)) number++;
  return `thing ${number}`;
}

/** Runs the steps on a phone. Returns the expected records, as "name: note". */
async function playSteps(phone: Phone, kind: Kind, steps: Step[]): Promise<string[]> {
  // What should be there, by name. It changes together with the phone, whether or not a sync gets
  // through.
  const notes = new Map<string, string>();
  const planId = planOf(phone);
  for (const [place, next] of steps.entries()) {
    if (next.do === 'add') {
      const name = findFreeName(notes);
      notes.set(name, '');
      await phone.journal.change('local', (tx) => void kind.add(tx, name, planId));
    } else if (next.do === 'edit' || next.do === 'remove') {
      await phone.journal.change('local', (tx) => {
        const rows = kind.rows(tx, planId).filter((row) => notes.has(row[kind.name]));
        // An edit or removal that comes before any add does nothing.
        if (rows.length === 0) return;
        // The remainder turns any number into a valid position: 5 with three rows picks the last
        // one, at index 2.
        const row = rows[next.which % rows.length];
        if (next.do === 'remove') {
          notes.delete(row[kind.name]);
          kind.remove(tx, row);
        } else {
          // The step's position makes each note different, so an older change that wins over a
          // newer one is noticed.
          notes.set(row[kind.name], `changed ${place}`);
          kind.edit(tx, row, `changed ${place}`, planId);
        }
      });
    } else if (next.do === 'sync') {
      // A copy, so that the generated step stays as it is even if the phone uses up its list.
      phone.networkFaults = [...next.troubles];
      // Not awaited on purpose: the next steps should be able to run into a sync that is still
      // going on.
      void phone.sync.sendAndRefresh();
      // Each turn only lets promise callbacks go ahead, not timers. With 0 turns the next step
      // follows at once.
      for (let turn = 0; turn < next.turns; turn++) await Promise.resolve();
    } else if (next.do === 'refresh') await phone.sync.refresh();
    else await phone.start();
  }
  await phone.sync.send();
  // Faults that are still listed are dropped, so the caller's next sync starts without any.
  phone.networkFaults = [];
  return [...notes].map(([name, note]) => `${name}: ${note}`).sort();
}

/** Creates a signed-in phone with one plan. */
async function openPhone(): Promise<{ service: JournalService; phone: Phone }> {
  const service = new JournalService({
    now: () => new Date(),
    // This and the check below belong together: the password is stored as it is, so comparing the
    // texts is enough.
    hashPassword: (text) => text,
    checkPassword: (text, hash) => text === hash,
  });
  await service.addAccount({ email, password, name: 'Anna' });
  const phone = await signedInPhone(service);
  const data = {
    name: 'Plan',
    desc: '',
    img: 'image.png',
    type: '9',
    conditions: [],
    randomId: 1_900_000_042,
  };
  await phone.journal.change('local', (tx) =>
    tx.write({ path: apiEndpoints.CREATE_PLAN_ENDPOINT, data, local: { time, userId } }),
  );
  // The plan has to be at the service before another phone signs in, or that one would have no
  // plan to show.
  await phone.sync.sendAndRefresh();
  return { service, phone };
}

describe.each(Object.entries(kinds))('%s', (_name, kind) => {
  test('keeps each added and changed record once, and no deleted one, on a bad connection', async () => {
    const playAll = async (steps: Step[]) => {
      const { service, phone } = await openPhone();
      const expected = await playSteps(phone, kind, steps);
      expect(await phone.sync.sendAndRefresh()).toBe('done');
      expect(phone.journal.queue.length).toBe(0);
      // The expected list knows no ids, so they are cut off. Sorting again is needed because the
      // ids had decided the order until then.
      expect(
        findThings(phone, kind)
          .map((text) => text.replace(/^\d+ /, ''))
          .sort(),
      ).toEqual(expected);
      // The new phone knows only what the service has. Here the ids are compared as well.
      expect(findThings(await signedInPhone(service), kind)).toEqual(findThings(phone, kind));
    };
    // The fixed seed gives the same step lists each time. After five seconds no more lists are
    // tried, so a slow machine may check fewer than 150.
    await fc.assert(fc.asyncProperty(fc.array(step, { minLength: 3, maxLength: 16 }), playAll), {
      seed: 9,
      numRuns: 150,
      interruptAfterTimeLimit: 5_000,
    });
  }, 30_000);

  test('does not show a record twice if the answer to its creation was lost', async () => {
    const { phone } = await openPhone();
    await playSteps(phone, kind, [
      { do: 'add' },
      { do: 'sync', troubles: ['answer lost'], turns: 60 },
      { do: 'refresh' },
    ]);
    // Exactly one record, with an id of at most three digits and a note that is still empty.
    expect(findThings(phone, kind)).toEqual([expect.stringMatching(/^\d{1,3} thing 0: $/)]);
  });

  test('shows a record of another phone while the answer to an own new one is missing', async () => {
    const { service, phone } = await openPhone();
    const other = await signedInPhone(service);
    // The plan's id is taken from the first phone for both; it's the same plan, which the other
    // one got from the service.
    const add = ({ journal }: Phone, name: string) =>
      journal.change('local', (tx) => void kind.add(tx, name, planOf(phone)));
    await add(other, 'other thing');
    await other.sync.sendAndRefresh();
    await add(phone, 'own thing');
    phone.networkFaults = ['answer lost'];
    await phone.sync.sendAndRefresh();
    // Leaves the bare name: "12 own thing: " becomes "own thing".
    const findNames = () => findThings(phone, kind).map((text) => text.replace(/^\d+ (.*):.*/, '$1'));
    expect(findNames().sort()).toEqual(['other thing', 'own thing']);
    await phone.sync.sendAndRefresh();
    expect(findNames().sort()).toEqual(['other thing', 'own thing']);
    expect(findThings(await signedInPhone(service), kind)).toEqual(findThings(phone, kind));
  });

  test('removes deleted records from the other phone, also the last one', async () => {
    const { service, phone } = await openPhone();
    await playSteps(phone, kind, [{ do: 'add' }, { do: 'add' }]);
    await phone.sync.sendAndRefresh();
    const other = await signedInPhone(service);
    // The first round spares "thing 1" and so removes "thing 0". The second spares nothing, which
    // empties the list.
    for (const left of ['thing 1', undefined]) {
      await phone.journal.change('local', (tx) => {
        const rows = kind.rows(tx, planOf(phone));
        kind.remove(
          tx,
          rows.find((row) => String(row[kind.name]).startsWith('thing') && row[kind.name] !== left)!,
        );
      });
      await phone.sync.sendAndRefresh();
      await other.sync.refresh();
      expect(findThings(other, kind)).toEqual(left ? [expect.stringContaining(left)] : []);
    }
  });
});

test.each(healthRecordKinds)('changes every field of an existing %s', async (kind) => {
  const { service, phone } = await openPhone();
  const { fields } = recordForm(kind);
  // Fields that can't take a date text get a value of their own; all others get the same one.
  const others = { patient_id: 100213, stack_id: planOf(phone), images: ['page 2'] };
  const changes: Row = Object.fromEntries(
    Object.keys(fields).map((field) => [
      field,
      others[field as keyof typeof others] ?? '2024-06-01 09:00:00',
    ]),
  );
  const change = (recipe: (tx: Transaction) => unknown) =>
    phone.journal.change('local', (tx) => void recipe(tx));
  const shown = ({ journal }: Phone) => healthRecordsIn(journal, kind).map((row) => ({ ...row }));

  await change((tx) => addRecords(tx, kind, [{ stack_id: planOf(phone) }], { userId }));
  await phone.sync.sendAndRefresh();
  const [{ [recordForm(kind).id]: id }] = shown(phone) as Row[];
  // One change for each field, so a later edit must not undo an earlier one.
  for (const [field, value] of Object.entries(changes)) {
    await change((tx) => editRecord(tx, kind, id, { [field]: value }));
  }
  expect(shown(phone)).toEqual([expect.objectContaining(changes)]);
  // No sync is asked for between the edits and this restart, so the phone itself has to keep them.
  await phone.start();
  expect(shown(phone)).toEqual([expect.objectContaining(changes)]);
  await phone.sync.sendAndRefresh();
  expect(shown(await signedInPhone(service))).toEqual([expect.objectContaining(changes)]);
});

test.each(healthRecordKinds)('shows each %s at the same position on both phones', async (kind) => {
  const { service, phone } = await openPhone();
  const other = await signedInPhone(service);
  const { name } = recordForm(kind);
  const shown = ({ journal }: Phone) => healthRecordsIn(journal, kind).map((row: Row) => row[name]);
  const add = ({ journal }: Phone, text: string) =>
    journal.change('local', (tx) => {
      addRecords(tx, kind, [{ [name]: text, stack_id: planOf(phone), appt_time: time }], { userId });
    });

  await add(phone, 'first');
  await phone.sync.sendAndRefresh();
  await other.sync.refresh();
  await add(other, 'second');
  await add(phone, 'third');
  expect([shown(phone), shown(other)]).toEqual([
    ['first', 'third'],
    ['first', 'second'],
  ]);
  // The other phone sends "second" before this one sends "third", and syncs again at the end to
  // get "third". On the first phone "second" must then move in before "third", though it arrived
  // later.
  for (const otherPhone of [other, phone, other]) await otherPhone.sync.sendAndRefresh();
  const all = ['first', 'second', 'third'];
  expect([shown(phone), shown(other)]).toEqual([all, all]);
});
