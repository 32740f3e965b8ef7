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
import type { Tap } from '@/domain/changes/tap';
import type { Row } from '@/domain/records/rows';
import { JournalService } from './journalService';
import { Phone, type Trouble } from './testPhone';

const email = 'anna@example.com';
const password = 'long-enough';
const userId = 100001;
const day = '2024-05-20';
const time = `${day} 08:00:00`;

/** How a person adds, changes and removes things of one kind, and what they see of them. */
interface Kind {
  add(changes: Tap, name: string, planId: Id): unknown;
  edit(changes: Tap, row: Row, note: string, planId: Id): unknown;
  remove(changes: Tap, row: Row): unknown;
  rows(changes: Tap, planId: Id): Row[];
  id: string;
  name: string;
  note: string;
}

const record = (kind: HealthRecordKind, note: string, more: (planId: Id) => object = () => ({})): Kind => {
  const { id, name } = recordForm(kind);
  return {
    add: (changes, text, planId) =>
      addRecords(changes, kind, [{ [name]: text, [note]: '', ...more(planId) }], { userId }),
    edit: (changes, row, text) => editRecord(changes, kind, row[id], { [note]: text }),
    remove: (changes, row) => removeRecord(changes, kind, row[id]),
    rows: (changes) => healthRecordsIn(changes, kind),
    id,
    name,
    note,
  };
};

const item = (kind: TrackerKind, name: string, note = 'notes'): Kind => ({
  add: (changes, text, planId) =>
    addItems(changes, kind, [{ stack_id: planId, [name]: text, [formOf(kind).times]: [] }], new Date()),
  edit: (changes, row, text) => editItem(changes, kind, { ...row, [note]: text }),
  remove: (changes, row) => removeItem(changes, kind, row),
  rows: (changes, planId) => itemsOf(changes, kind, planId).filter(({ archive }) => !archive),
  id: formOf(kind).id,
  name,
  note,
});

const log: Kind = {
  add: (changes, name, planId) =>
    addLog(changes, { kind: 'fluid', entry: { name }, planId, time }, new Date()),
  edit: (changes, { log_id }, msg) => updateLog(changes, log_id, (entry) => ({ ...entry, msg })),
  remove: (changes, { log_id }) => removeEntries(changes, log_id, 'fluid', () => true),
  rows: (changes) =>
    changes.logs
      .on(day)
      .flatMap(({ log_id, msg, fluids_data }) => fluids_data.map(({ name }) => ({ log_id, name, msg }))),
  id: 'log_id',
  name: 'name',
  note: 'msg',
};

const kinds: Record<string, Kind> = {
  appointment: record('appointment', 'notes', () => ({ appt_time: time })),
  labReport: record('labReport', 'notes', () => ({ date: day })),
  dose: record('dose', 'drug_brand', () => ({ date_admin: day, patient_id: userId })),
  condition: record('condition', 'info', (stack_id) => ({ med_condition: 3, med_time: day, stack_id })),
  prompt: record('prompt', 'desc'),
  activity: item('activity', 'type_name'),
  therapy: item('therapy', 'type_name'),
  nutrition: item('nutrition', 'type_name'),
  fluid: item('fluid', 'type_name'),
  medication: item('medication', 'ele_name'),
  symptom: item('symptom', 'name', 'info'),
  measurement: item('measurement', 'name'),
  log,
};

async function signedInPhone(service: JournalService): Promise<Phone> {
  const phone = await new Phone(service).start();
  await phone.signIn(email, password);
  return phone;
}

const planOf = ({ journal }: Phone): Id => journal.get(apiEndpoints.GET_PLAN_LIST_STACK)![0].id;

/** The person's own things of a kind, as "id name: note". */
function seen(phone: Phone, { rows, id, name, note }: Kind): string[] {
  let own: string[] = [];
  void phone.journal.change('local', (changes) => {
    own = rows(changes, planOf(phone)).map((row) => `${row[id]} ${row[name]}: ${row[note] ?? ''}`);
  });
  return own.filter((text) => text.includes('thing')).sort();
}

type Step =
  | { do: 'add' | 'refresh' | 'restart' }
  | { do: 'edit' | 'remove'; which: number }
  /** The next step comes so many turns after its beginning. */
  | { do: 'sync'; troubles: Trouble[]; turns: number };

const doing = <Do extends Step['do']>(...what: Do[]) => fc.constantFrom(...what);
const trouble = fc.constantFrom<Trouble[]>(
  'request lost',
  'answer lost',
  'busy',
  'session ended',
  'sent twice',
);
const step: fc.Arbitrary<Step> = fc.oneof(
  { weight: 4, arbitrary: fc.record({ do: doing('add', 'refresh', 'restart') }) },
  { weight: 4, arbitrary: fc.record({ do: doing('edit', 'remove'), which: fc.nat(5) }) },
  {
    weight: 4,
    arbitrary: fc.record({
      do: doing('sync'),
      troubles: fc.array(trouble, { maxLength: 3 }),
      turns: fc.nat(60),
    }),
  },
);

/** What was deleted is the first to be added again, under its name. */
function freeName(taken: ReadonlyMap<string, string>): string {
  let number = 0;
  while (taken.has(`thing ${number}`)) number++;
  return `thing ${number}`;
}

/** Plays the steps on a phone of somebody with one plan. Gives what must be there in the end, as "name: note". */
async function play(phone: Phone, kind: Kind, steps: Step[]): Promise<string[]> {
  const notes = new Map<string, string>();
  const planId = planOf(phone);
  for (const [place, next] of steps.entries()) {
    if (next.do === 'add') {
      const name = freeName(notes);
      notes.set(name, '');
      await phone.journal.change('local', (changes) => void kind.add(changes, name, planId));
    } else if (next.do === 'edit' || next.do === 'remove') {
      await phone.journal.change('local', (changes) => {
        const rows = kind.rows(changes, planId).filter((row) => notes.has(row[kind.name]));
        if (rows.length === 0) return;
        const row = rows[next.which % rows.length];
        if (next.do === 'remove') {
          notes.delete(row[kind.name]);
          kind.remove(changes, row);
        } else {
          notes.set(row[kind.name], `changed ${place}`);
          kind.edit(changes, row, `changed ${place}`, planId);
        }
      });
    } else if (next.do === 'sync') {
      phone.troubles = [...next.troubles];
      void phone.sync.sendAndRefresh();
      for (let turn = 0; turn < next.turns; turn++) await Promise.resolve();
    } else if (next.do === 'refresh') await phone.sync.refresh();
    else await phone.start();
  }
  await phone.sync.send();
  phone.troubles = [];
  return [...notes].map(([name, note]) => `${name}: ${note}`).sort();
}

/** A phone of somebody with one plan. */
async function openPhone(): Promise<{ service: JournalService; phone: Phone }> {
  const service = new JournalService({
    now: () => new Date(),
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
  await phone.journal.change('local', (changes) =>
    changes.write({ path: apiEndpoints.CREATE_PLAN_ENDPOINT, data, local: { time, userId } }),
  );
  await phone.sync.sendAndRefresh();
  return { service, phone };
}

describe.each(Object.entries(kinds))('%s', (_name, kind) => {
  test('what is added, changed and removed on a bad connection is there once, or gone', async () => {
    const playAll = async (steps: Step[]) => {
      const { service, phone } = await openPhone();
      const expected = await play(phone, kind, steps);
      expect(await phone.sync.sendAndRefresh()).toBe('done');
      expect(phone.journal.queue.length).toBe(0);
      expect(
        seen(phone, kind)
          .map((text) => text.replace(/^\d+ /, ''))
          .sort(),
      ).toEqual(expected);
      expect(seen(await signedInPhone(service), kind)).toEqual(seen(phone, kind));
    };
    await fc.assert(fc.asyncProperty(fc.array(step, { minLength: 3, maxLength: 16 }), playAll), {
      seed: 9,
      numRuns: 150,
      interruptAfterTimeLimit: 5_000,
    });
  }, 30_000);

  test('what arrived without the phone hearing of it does not show a second time', async () => {
    const { phone } = await openPhone();
    await play(phone, kind, [
      { do: 'add' },
      { do: 'sync', troubles: ['answer lost'], turns: 60 },
      { do: 'refresh' },
    ]);
    expect(seen(phone, kind)).toEqual([expect.stringMatching(/^\d{1,3} thing 0: $/)]);
  });

  test('what is removed on one phone goes from the other, the last one too', async () => {
    const { service, phone } = await openPhone();
    await play(phone, kind, [{ do: 'add' }, { do: 'add' }]);
    await phone.sync.sendAndRefresh();
    const other = await signedInPhone(service);
    for (const left of ['thing 1', undefined]) {
      await phone.journal.change('local', (changes) => {
        const rows = kind.rows(changes, planOf(phone));
        kind.remove(
          changes,
          rows.find((row) => String(row[kind.name]).startsWith('thing') && row[kind.name] !== left)!,
        );
      });
      await phone.sync.sendAndRefresh();
      await other.sync.refresh();
      expect(seen(other, kind)).toEqual(left ? [expect.stringContaining(left)] : []);
    }
  });
});

test.each(healthRecordKinds)('every field of a known %s can be changed', async (kind) => {
  const { service, phone } = await openPhone();
  const { fields } = recordForm(kind);
  const others = { patient_id: 100213, stack_id: planOf(phone), images: ['page 2'] };
  const changes: Row = Object.fromEntries(
    Object.keys(fields).map((field) => [
      field,
      others[field as keyof typeof others] ?? '2024-06-01 09:00:00',
    ]),
  );
  const change = (recipe: (tap: Tap) => unknown) => phone.journal.change('local', (tap) => void recipe(tap));
  const shown = ({ journal }: Phone) => healthRecordsIn(journal, kind).map((row) => ({ ...row }));

  await change((tap) => addRecords(tap, kind, [{ stack_id: planOf(phone) }], { userId }));
  await phone.sync.sendAndRefresh();
  const [{ [recordForm(kind).id]: id }] = shown(phone) as Row[];
  for (const [field, value] of Object.entries(changes)) {
    await change((tap) => editRecord(tap, kind, id, { [field]: value }));
  }
  expect(shown(phone)).toEqual([expect.objectContaining(changes)]);
  await phone.start();
  expect(shown(phone)).toEqual([expect.objectContaining(changes)]);
  await phone.sync.sendAndRefresh();
  expect(shown(await signedInPhone(service))).toEqual([expect.objectContaining(changes)]);
});

test.each(healthRecordKinds)('each %s stands at the same place on both phones', async (kind) => {
  const { service, phone } = await openPhone();
  const other = await signedInPhone(service);
  const { name } = recordForm(kind);
  const shown = ({ journal }: Phone) => healthRecordsIn(journal, kind).map((row: Row) => row[name]);
  const add = ({ journal }: Phone, text: string) =>
    journal.change('local', (tap) => {
      addRecords(tap, kind, [{ [name]: text, stack_id: planOf(phone), appt_time: time }], { userId });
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
  for (const one of [other, phone, other]) await one.sync.sendAndRefresh();
  const all = ['first', 'second', 'third'];
  expect([shown(phone), shown(other)]).toEqual([all, all]);
});
