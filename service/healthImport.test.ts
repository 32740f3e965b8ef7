import fc from 'fast-check';
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayOf, dayText, timeOf } from '@/domain/basics/dates';
import { addLog, changeLogIn, removeEntries } from '@/domain/changes/logChanges';
import { settingsAtReset } from '@/domain/records/settings';
import type { LogEntry } from '@/domain/records/records';
import type { HealthHere } from '@/domain/records/healthHere';
import { health } from '@/platform/health';
import { HealthImport } from '@/services/healthImport';
import { phonesWithPlan, type Phone } from './testPhone';

const today = dayText();
const days = [3, 2, 1, 0].map((before) => addDays(today, -before));

/** What the source knows, as plainly as a list can say it. */
interface Source {
  steps: Record<string, number>;
  /** When each night had ended by then, in hours after midnight; it began at eleven. */
  woke: Record<string, number>;
}

function readingsOf({ steps, woke }: Source) {
  const at = (day: string, time: string) => timeOf(`${day} ${time}`);
  const walked = Object.entries(steps).map(([day, value]) => ({
    ...{ from: at(day, '00:00:00'), to: at(day, '23:59:00'), value },
  }));
  const slept = Object.entries(woke).map(([day, hour]) => ({
    ...{ from: at(addDays(day, -1), '23:00:00'), to: at(day, `0${hour}:00:00`), stage: 'core' as const },
  }));
  return { steps: walked, sleep: slept };
}

/** The import as this phone makes it. */
function importOn(phone: Phone, planId: number, source: () => Source): HealthImport {
  const here = { firstDay: days[0] };
  let healthHere: HealthHere = { 'apple steps': here, 'apple sleep': here };
  const fields = settingsAtReset();
  const toggle: typeof fields.toggle = Object.assign({}, fields.toggle, {
    ...{ activity: true, walking: true, sleep: true },
  });
  const fitbit = { fitbit_token: null, fitbit_user_id: null, fitbit_scopes: null };
  return new HealthImport({
    state: () => ({
      health: { ...fields, ...fitbit, toggle, isAppleHealthActive: true, isConnected: true, healthHere },
      planId,
      userId: 7,
    }),
    read: async (_, kind, from, to) =>
      ((readingsOf(source()) as any)[kind] ?? []).filter(
        (one: { to: Date }) => one.to >= from && one.to <= to,
      ),
    change: (recipe) => phone.journal.change('local', recipe),
    note: async (of, kind, now) => void (healthHere = { ...healthHere, [`${of} ${kind}`]: now }),
  });
}

const walks = (log: LogEntry) => log.exercise_data.filter(({ exercise }) => exercise === 'Walking');
const stepsOn = (phone: Phone, day: string): number =>
  phone
    .logs()
    .filter(({ date_time }) => dayOf(date_time) === day)
    .flatMap(walks)
    .reduce((sum, { quantity }) => sum + Number(quantity), 0);
const nightsOn = (phone: Phone, day: string): number[] =>
  phone
    .logs()
    .filter(({ sleep_data, date_time }) => sleep_data.value > 0 && dayOf(date_time) === day)
    .map(({ sleep_data }) => sleep_data.value);

const seen = (phone: Phone) => ({
  steps: Object.fromEntries(days.map((day) => [day, stepsOn(phone, day)])),
  nights: Object.fromEntries(days.map((day) => [day, nightsOn(phone, day)])),
});

async function meet(phones: Phone[]): Promise<void> {
  for (const phone of [...phones, ...phones]) {
    phone.troubles = [];
    phone.isConnected = true;
    expect(await phone.sync.sendAndRefresh()).toBe('done');
  }
}

beforeEach(() => void jest.spyOn(health, 'store', 'get').mockReturnValue('apple'));

const deeds = [
  'import',
  'import',
  'send',
  'lose answer',
  'restart',
  'walk',
  'sleep on',
  'log by hand',
] as const;
const deed = fc.record({
  do: fc.constantFrom(...deeds),
  phone: fc.integer({ min: 0, max: 1 }),
  day: fc.integer({ min: 0, max: 3 }),
  much: fc.integer({ min: 1, max: 3 }),
});

test('whatever two phones import, and when, the journal holds what the source holds', async () => {
  await fc.assert(
    fc.asyncProperty(fc.array(deed, { maxLength: 14 }), async (done) => {
      const { phones, planId } = await phonesWithPlan(2);
      const source: Source = {
        steps: Object.fromEntries(days.map((day) => [day, 5000])),
        woke: Object.fromEntries(days.map((day) => [day, 5])),
      };
      const imports = phones.map((one) => importOn(one, planId, () => source));
      for (const step of done) {
        const own = phones[step.phone];
        if (step.do === 'import') expect(await imports[step.phone].start()).toBe(true);
        else if (step.do === 'send') await own.sync.sendAndRefresh();
        else if (step.do === 'restart') await own.start();
        else if (step.do === 'lose answer') {
          own.troubles = ['answer lost'];
          await own.sync.sendAndRefresh();
        } else if (step.do === 'walk') source.steps[days[step.day]] += step.much * 100;
        else if (step.do === 'sleep on')
          source.woke[days[step.day]] = Math.min(9, source.woke[days[step.day]] + 1);
        else {
          const time = `${days[step.day]} 18:00:00`;
          const entry = { exercise: 'Walking', quantity: step.much * 100, distance_unit: 'steps' };
          await own.journal.change('local', (tap) => {
            addLog(tap, { kind: 'activity', entry, planId, time }, new Date());
          });
        }
      }
      await meet(phones);
      for (const one of imports) {
        expect(await one.start()).toBe(true);
        await meet(phones);
      }
      const nights = Object.fromEntries(
        Object.entries(source.woke).map(([day, hour]) => [day, [(hour + 1) * 60]]),
      );
      for (const one of phones) {
        expect(seen(one)).toEqual({ steps: source.steps, nights });
        const [plan] = one.journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks!;
        expect(plan.activities!.map(({ type_name }) => type_name)).toEqual(['Walking']);
      }
    }),
    { numRuns: 30 },
  );
}, 120_000);

test('what was corrected or deleted on one phone stays so on both, also when it was never sent before', async () => {
  const { phones, planId } = await phonesWithPlan(2);
  const [first, second] = phones;
  const source: Source = { steps: { [days[1]]: 5000, [days[2]]: 6000 }, woke: { [days[1]]: 7 } };
  const imports = phones.map((one) => importOn(one, planId, () => source));
  for (const one of phones) one.isConnected = false;
  for (const one of imports) await one.start();
  const logOn = (day: string) =>
    first.logs().find((log) => dayOf(log.date_time) === day && walks(log).length > 0)!;
  await first.journal.change('local', (tap) => {
    const isIt = () => true;
    removeEntries(tap, logOn(days[1]).log_id, 'activity', isIt);
    changeLogIn(tap, logOn(days[2]).log_id, (log) => ({
      ...log,
      exercise_data: log.exercise_data.map((walk) => ({ ...walk, quantity: 4000 })),
    }));
    removeEntries(tap, first.logs().find(({ sleep_data }) => sleep_data.value > 0)!.log_id, 'sleep', isIt);
  });
  // The other phone's logs are on the service first.
  await meet([second, first]);
  for (const one of imports) await one.start();
  await meet(phones);
  const held = { steps: { [days[1]]: 0, [days[2]]: 4000 }, nights: { [days[1]]: [] } };
  for (const one of phones) expect(seen(one)).toMatchObject(held);
  // What came since is added to a correction.
  source.steps[days[2]] += 500;
  for (const one of imports) await one.start();
  await meet(phones);
  for (const one of phones) expect(stepsOn(one, days[2])).toBe(4500);
});
