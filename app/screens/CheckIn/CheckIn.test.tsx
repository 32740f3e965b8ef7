import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { action } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayOf } from '@/domain/basics/dates';
import { blankEntry } from '@/domain/checkIn/checkIn';
import { stepOf } from '@/domain/checkIn/steps';
import { journal } from '@/services/data';
import { logBook } from '@/services/logBook';
import { takeReminder } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { writeStored } from '@/store/stored';
import CheckIn from './CheckIn';
import { CheckInHeader } from './CheckInHeader';
import { StepRow } from './StepRow';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

test('hides the button back to the former plan while there are unsaved entries', async () => {
  const [before, started] = [1, 2];
  await journal.load();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [
      { id: before, name: 'My plan' },
      { id: started, name: 'Better nights' },
    ]),
  );
  await writeStored('formerPlan', { id: before, replacedBy: started });
  await GlobalStore.turnToPlan(started);
  const navigation = { addListener: () => () => undefined, getState: () => ({ routes: [], index: 0 }) };
  render(<CheckIn navigation={navigation as never} />);
  const back = () => screen.queryByRole('button', { name: 'Back to My plan' });
  await screen.findByText(/Everything you had before/);
  expect(back()).not.toBeNull();
  const { checkIn } = GlobalStore;
  act(() => checkIn.onSelect('stool', [{ ...blankEntry('stool', checkIn.entryTime()), s_type: 4 }], started));
  expect([back(), screen.queryByText(/Everything you had before/)]).toEqual([null, expect.anything()]);
});

const [ownPlan, leosPlan] = [1, 2];

/** Opens the check-in of a user with a plan of their own and one for Leo. */
async function openCheckInWithChild() {
  await journal.load();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [
      { id: ownPlan, name: 'Me' },
      { id: leosPlan, name: 'Leo', dependent_id: -1 },
    ]),
  );
  await GlobalStore.turnToPlan(ownPlan);
  GlobalStore.resetCheckIn();
  return GlobalStore.checkIn;
}

test('saves the open check-in before changing to a child’s plan', async () => {
  const checkIn = await openCheckInWithChild();
  act(() => checkIn.onSelect('stool', [{ ...blankEntry('stool', checkIn.entryTime()), s_type: 4 }], ownPlan));
  render(<CheckInHeader actions={null} />);
  fireEvent.click(screen.getByRole('button', { name: /^Me\./ }));
  fireEvent.click(await screen.findByRole('radio', { name: 'Leo' }));
  await screen.findByText('Your open check-in is for Me, but this is for Leo.');
  fireEvent.click(screen.getByRole('button', { name: 'Save check-in' }));
  await screen.findByRole('button', { name: /^Leo\./ });
  await waitFor(() =>
    expect(logBook.entriesOn(GlobalStore.today)).toMatchObject([
      { stack_id: ownPlan, stool_data: [{ s_type: 4 }] },
    ]),
  );
});

test('keeps the plan and the day when the entries are cleared', async () => {
  const checkIn = await openCheckInWithChild();
  checkIn.setPlan(leosPlan);
  checkIn.moveDay(-1);
  const day = dayOf(checkIn.time);
  checkIn.onSelect('stool', [{ ...blankEntry('stool', checkIn.entryTime()), s_type: 4 }], leosPlan);
  const navigation = { addListener: () => () => undefined, getState: () => ({ routes: [], index: 0 }) };
  render(<CheckIn navigation={navigation as never} />);
  fireEvent.click(await screen.findByRole('button', { name: 'Done' }));
  fireEvent.click(screen.getByRole('button', { name: 'Clear entries' }));
  fireEvent.click(await screen.findByRole('button', { name: 'Clear' }));
  await waitFor(() => expect(checkIn.hasEntries).toBe(false));
  expect([checkIn.planId, dayOf(checkIn.time)]).toEqual([leosPlan, day]);
  expect(day < GlobalStore.today).toBe(true);
});

test('says how many of the person’s doses were taken, in place of a question', async () => {
  await openCheckInWithChild();
  const everyDay = { on_sun: 1, on_mon: 1, on_tue: 1, on_wed: 1, on_thu: 1, on_fri: 1, on_sat: 1 };
  const createPill = (id: number, stack_id: number) => ({
    id,
    stack_id,
    med_id: id,
    med_name: `Pill ${id}`,
    dose_q1: 1,
    tracker_frequency: [{ id: 100 + id, dose_time: '00:00:00', ...everyDay }],
  });
  const setPills = action((pills: object[]) => {
    GlobalStore.responseArray = { ...GlobalStore.responseArray, supp_reminders: pills as never };
  });
  const [taken, open, leos] = [createPill(1, ownPlan), createPill(2, ownPlan), createPill(3, leosPlan)];
  setPills([taken, open, leos]);
  render(<StepRow step={stepOf('medication')} onPress={() => undefined} />);
  screen.getByText('Have you taken it?');
  await act(() => takeReminder(GlobalStore.remindersOfCheckIn[0]));
  await screen.findByText('1 of 2 done');
  // A dose whose hour had passed when it was added doesn't count, but is open.
  const [time] = open.tracker_frequency;
  const addedLate = { ...open, tracker_frequency: [{ ...time, timed_on: `${GlobalStore.today} 00:01:00` }] };
  act(() => setPills([taken, addedLate]));
  screen.getByText('Have you taken it?');
});
