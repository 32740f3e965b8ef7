// Adds a medication at several hours of the day, in each possible way, with and without a first dose. Compares the journal, the
// stock and Today's open reminders with the expected ones.
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import { planPageKey } from '@/domain/records/storedRecords';
import { isOpen, withoutTimesAddedLate, wasAddedLate } from '@/domain/reminders/reminderState';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import { takeReminder } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { MedicationStep } from './MedicationStep';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
const clockOf = ({ time }: { time: string }) => time.slice(11, 16);
const reload = () => GlobalStore.reloadReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT));
const rowIn = (step: MedicationStep) => step.lines.find(({ name }) => name === 'Apixaban')!;

async function begin() {
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) => {
    const plan = { id: planId, name: 'Heart' };
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [plan]);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ ...plan, trackers: [] }] });
    tx.set(planPageKey(planId), { trackers: [] });
    const none = { plan_reminders: [], stack_reminders: [], supp_reminders: [] };
    tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, none);
  });
  await reload();
  GlobalStore.resetCheckIn();
}

interface Life {
  clocks: readonly string[];
  isTaken: boolean;
  /** The hours of today's doses that are still to come. */
  left: readonly string[];
}

const told = ({ clocks }: Life) => ({
  dose_q1: 5,
  dose_u1: 1,
  total_doses: 20,
  tracker_frequency: clocks.map((clock) => ({
    ...weekdayFlags(() => true),
    dose_q: 1,
    dose_time: `${clock}:00`,
  })) as ReminderTime[],
});
const add = async (life: Life) => {
  await planItems.add('medication', [{ stack_id: planId, ele_name: 'Apixaban', ...told(life) }]);
  await reload();
};

/** Corrects the tick if it doesn't match what was taken, and saves. */
async function save(step: MedicationStep, { isTaken }: Life) {
  if (rowIn(step).place >= 0 !== isTaken) step.toggleTick(rowIn(step));
  if (isTaken) await GlobalStore.postCheckIn();
}

const ways: Record<string, (life: Life) => Promise<void>> = {
  async 'by its name'(life) {
    const step = new MedicationStep();
    await step.tickByName({ name: 'Apixaban' });
    step.startPageVisit(rowIn(step));
    await planItems.edit('medication', { id: rowIn(step).item!.id, ...told(life) });
    await reload();
    step.finishPageVisit();
    const asked = step.unconfirmedLine;
    if (asked && !life.isTaken) step.confirmNotTaken(asked);
    else if (asked) {
      const next = life.left[0] && `${dayText()} ${life.left[0]}:00`;
      const doses = step.findFirstDoses(asked);
      step.confirmTaken(asked, doses.find((dose) => dose.next === next) ?? doses.at(-1)!);
    }
    await save(step, life);
  },
  async 'from the check-in'(life) {
    const step = new MedicationStep();
    step.startPageVisit();
    await add(life);
    step.finishPageVisit();
    await save(step, life);
  },
  async 'in the plan, and ticked in the check-in'(life) {
    await add(life);
    await save(new MedicationStep(), life);
  },
  async 'in the plan, and ticked on Today'(life) {
    await add(life);
    if (life.isTaken) await takeReminder(withoutTimesAddedLate(GlobalStore.REMINDERS)[0]);
  },
};

test('logs the first dose if it was taken, and keeps the reminders that are still to come', async () => {
  const wrong: string[] = [];
  for (const hour of [6, 9, 12, 17, 22])
    for (const clocks of [['08:00'], ['21:30'], ['08:00', '20:00'], ['08:00', '14:00', '20:00']])
      for (const isTaken of [false, true])
        for (const [way, play] of Object.entries(ways)) {
          const now = new Date(2026, 4, 25, hour, 25);
          jest.useFakeTimers({ now, doNotFake: ['nextTick', 'setImmediate'] });
          await begin();
          const coming = clocks.filter((clock) => Number(clock.slice(0, 2)) > hour);
          // If no dose was due yet, the user has taken the first one early.
          const left = isTaken && coming.length === clocks.length ? coming.slice(1) : coming;
          await play({ clocks, isTaken, left });
          await reload();
          const asked = GlobalStore.REMINDERS.filter(
            (reminder) => isOpen(reminder) && !wasAddedLate(reminder),
          );
          const doses = GlobalStore.reminderBook.taken.dosesTakenOn(dayText()).length;
          const box = journal.get(planPageKey(planId))!.trackers![0].total_doses;
          const found = [doses, box, ...asked.map(clockOf)].join(' ');
          const should = [Number(isTaken), 20 - Number(isTaken), ...left].join(' ');
          if (found !== should) wrong.push(`${hour}:25, ${clocks}, ${way}: ${found}, not ${should}`);
        }
  expect(wrong).toEqual([]);
  GlobalStore.resetCheckIn();
  jest.useRealTimers();
});
