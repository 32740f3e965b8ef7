import { bookmarkWrite } from '@/domain/catalogues/medicationLibrary';
import { trackers } from '@/domain/catalogues/trackers';
import type { Account } from '../account';
import type { JournalService } from '../journalService';
import { findMedications } from '../medications';
import { changeSettings } from '../writes/accountWrites';
import { copyPlan } from '../writes/sharedPlanWrites';
import { send } from './carePlans';
import { addHistory } from './history';
import { addPlanStore } from './planStore';
import { addCaregiver, addRecords } from './records';
import { tellInPounds } from './units';
import { fillYears } from './years';

/** Their addresses count as their own. */
const isEmailProven = true;

const demo = { email: 'demo@example.com', password: 'demo-demo', name: 'anna', isEmailProven };
/** People around the demo account. Nobody signs in as them. */
const doctor = { email: 'vogel@example.com', name: 'dr.vogel', userId: 100_211, isEmailProven };
const father = { email: 'karl@example.com', name: 'karl', userId: 100_213, isEmailProven };
const friends = [
  { email: 'tom@example.com', name: 'tom', userId: 100_212, isEmailProven },
  { email: 'jonas@example.com', name: 'jonas', userId: 100_214, isEmailProven },
];
/** She would like the demo account to look after her. */
const aunt = { email: 'ruth@example.com', name: 'ruth', userId: 100_215, isEmailProven };
/** Somebody who joined later, when plans had two measurements less. */
const empty = {
  email: 'new@example.com',
  password: 'new-new-new',
  name: 'new',
  userId: 170_001,
  isEmailProven,
};

/** Somebody who has kept the journal for five years. */
const faithful = {
  email: 'years@example.com',
  password: 'years-years',
  name: 'lena',
  userId: 180_001,
  isEmailProven,
};

/** What the demo account uses besides the trackers. */
// prettier-ignore
const modules = [
  'showMyCareTeam', 'showMyReminder', 'showMyCarePlans', 'showImmunity', 'showAppointment', 'showConditions',
  'showGoals', 'showPharmacy', 'showMedicationLibrary', 'isLab', 'showExerciseLibrary', 'isQuote',
  'showEnergy', 'showMemory', 'showAttention', 'showCalConsumed', 'showCalBurned',
];

/**
 * Makes the accounts to try the app with, as far as they are missing: one with a year of life, or so many `days`, one
 * with nothing, and those of the people around the first.
 */
export async function addDemoAccounts(service: JournalService, today: Date, days = 365): Promise<void> {
  if (!service.accountOf(demo.email))
    await service.addAccount(demo, (account) => fillDemo(account, today, days));
  if (!service.accountOf(empty.email)) await service.addAccount(empty);
  if (!service.accountOf(faithful.email)) {
    service.addAccountLater(faithful, (account) => {
      switchOnAll(account);
      fillYears(account, today);
    });
  }
  if (!service.accountOf(doctor.email)) {
    await service.addAccount(doctor, (account) => {
      account.data.person = { ...account.data.person, img: 4 };
      addPlanStore(account, 'Dr. Miriam Vogel', today);
    });
  }
  if (!service.accountOf(father.email)) {
    const store = service.accountOf(doctor.email)!;
    const plan = store.rows('plans').find(({ name }) => name === 'Steady blood pressure');
    await service.addAccount(father, (account) => {
      account.data.person = { ...account.data.person, img: 9 };
      addHistory(account, { days: 30, seed: 7, today });
      for (const { log_id, cycle_data } of account.rows('logs')) {
        if (cycle_data) account.remove('logs', log_id);
      }
      if (plan) copyPlan(account, store, plan);
      saveMedication(account, 'Ramipril', 'ask about the cough');
      saveMedication(account, 'Magnesium');
      askToLookAfter(account, service);
      account.data.lastSent = today.toISOString();
    });
  }
  for (const friend of friends) if (!service.accountOf(friend.email)) await service.addAccount(friend);
  if (!service.accountOf(aunt.email)) {
    await service.addAccount(aunt, (account) => askToLookAfter(account, service, { accepted: 0 }));
  }
  // Those of an earlier run may not know it yet.
  const karl = service.accountOf(father.email)!;
  if (karl.kept('caregivers').length === 0) askToLookAfter(karl, service);
  for (const { email } of [demo, empty, faithful, doctor, father]) service.proveEmail(email);
  for (const people of [[demo, father], [faithful]]) {
    service.onFirstSignIn(people[0].email, (metricUnit) => {
      for (const { email } of people) measureIn(metricUnit, service.accountOf(email)!);
    });
  }
}

/** They measure as people do where the app is tried first, and whoever comes later reads it so. */
function measureIn(metricUnit: 1 | 2, account: Account): void {
  if (metricUnit === 1) tellInPounds(account);
  changeSettings(account, { metric_unit: metricUnit });
  account.data.person = { ...account.data.person, metricUnit };
}

function saveMedication(account: Account, name: string, notes = ''): void {
  const { path, data } = bookmarkWrite(findMedications(name)[0], true, notes);
  send(account, path, data);
}

function askToLookAfter(account: Account, service: JournalService, about = {}): void {
  const { userId: user_id, data } = service.accountOf(demo.email)!;
  const { name: user, email } = data.person;
  addCaregiver(account, { user_id, user, email, ...about });
}

function fillDemo(account: Account, today: Date, days: number): void {
  account.data.person = { ...account.data.person, age: 34, gender: 1, img: 5, providerId: doctor.userId };
  const plans = addHistory(account, { days, seed: 20, today });
  addRecords(account, plans, today);
  switchOnAll(account);
  changeSettings(account, { user_default_plan: plans.digestion });
}

function switchOnAll(account: Account): void {
  const used = [...trackers.map(({ moduleSwitch }) => moduleSwitch), ...modules];
  changeSettings(account, Object.fromEntries(used.map((name) => [name, true])));
}
