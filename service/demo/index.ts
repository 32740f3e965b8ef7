import { bookmarkWrite } from '@/domain/catalogues/medicationLibrary';
import { trackers } from '@/domain/catalogues/trackers';
import type { Account } from '../account';
import type { JournalService } from '../journalService';
import { findMedications } from '../medications';
import { changeSettings } from '../writes/accountWrites';
import { copyPlan } from '../writes/sharedPlanWrites';
import { sendRequest } from './carePlans';
import { addHistory } from './history';
import { addPlanStore } from './planStore';
import { addCaregiver, addRecords } from './records';
import { convertToImperial } from './units';
import { addFiveYears } from './years';

/** All demo accounts have a proven email address. */
const isEmailProven = true;

const demoUser = { email: 'demo@example.com', password: 'demo-demo', name: 'anna', isEmailProven };
/** Other people in the demo account's care team and plans. Nobody signs in as them. */
const doctor = { email: 'vogel@example.com', name: 'dr.vogel', userId: 100_211, isEmailProven };
const father = { email: 'karl@example.com', name: 'karl', userId: 100_213, isEmailProven };
const friends = [
  { email: 'tom@example.com', name: 'tom', userId: 100_212, isEmailProven },
  { email: 'jonas@example.com', name: 'jonas', userId: 100_214, isEmailProven },
];
/** Has invited the demo account to be her caregiver. The invitation is open. */
const aunt = { email: 'ruth@example.com', name: 'ruth', userId: 100_215, isEmailProven };
/**
 * A user without any records. With a user id above 170,000, the app treats the account as a newer one, whose
 * plans have two built-in measurements less.
 */
const newUser = {
  email: 'new@example.com',
  password: 'new-new-new',
  name: 'new',
  userId: 170_001,
  isEmailProven,
};

/** A user with five years of logs. */
const longTimeUser = {
  email: 'years@example.com',
  password: 'years-years',
  name: 'lena',
  userId: 180_001,
  isEmailProven,
};

/** Features to switch on besides the trackers. */
// prettier-ignore
const modules = [
  'showMyCareTeam', 'showMyReminder', 'showMyCarePlans', 'showImmunity', 'showAppointment', 'showConditions',
  'showGoals', 'showPharmacy', 'showMedicationLibrary', 'isLab', 'showExerciseLibrary', 'isQuote',
  'showEnergy', 'showMemory', 'showAttention', 'showCalConsumed', 'showCalBurned',
];

/**
 * Adds the demo accounts that don't exist yet: one with logs for the given number of days, an empty one,
 * and those of other people. One with five years of logs is created when somebody first signs in to it.
 */
export async function addDemoAccounts(service: JournalService, today: Date, days = 365): Promise<void> {
  if (!service.findAccount(demoUser.email))
    await service.addAccount(demoUser, (account) => fillDemoAccount(account, today, days));
  if (!service.findAccount(newUser.email)) await service.addAccount(newUser);
  if (!service.findAccount(longTimeUser.email)) {
    service.addAccountOnSignIn(longTimeUser, (account) => {
      enableAllFeatures(account);
      addFiveYears(account, today);
    });
  }
  if (!service.findAccount(doctor.email)) {
    await service.addAccount(doctor, (account) => {
      account.data.person = { ...account.data.person, img: 4 };
      addPlanStore(account, 'Dr. Miriam Vogel', today);
    });
  }
  if (!service.findAccount(father.email)) {
    const store = service.findAccount(doctor.email)!;
    const plan = store.rows('plans').find(({ name }) => name === 'Steady blood pressure');
    await service.addAccount(father, (account) => {
      account.data.person = { ...account.data.person, img: 9 };
      addHistory(account, { days: 30, seed: 7, today });
      for (const { log_id, cycle_data } of account.rows('logs')) {
        if (cycle_data) account.remove('logs', log_id);
      }
      if (plan) copyPlan(account, store, plan);
      bookmarkMedication(account, 'Ramipril', 'ask about the cough');
      bookmarkMedication(account, 'Magnesium');
      addDemoUserAsCaregiver(account, service);
      account.data.lastSent = today.toISOString();
    });
  }
  for (const friend of friends) if (!service.findAccount(friend.email)) await service.addAccount(friend);
  if (!service.findAccount(aunt.email)) {
    await service.addAccount(aunt, (account) => addDemoUserAsCaregiver(account, service, { accepted: 0 }));
  }
  // Accounts from an earlier run may lack this invitation.
  const karl = service.findAccount(father.email)!;
  if (karl.storedRows('caregivers').length === 0) addDemoUserAsCaregiver(karl, service);
  for (const { email } of [demoUser, newUser, longTimeUser, doctor, father]) service.proveEmail(email);
  for (const people of [[demoUser, father], [longTimeUser]]) {
    service.onFirstSignIn(people[0].email, (metricUnit) => {
      for (const { email } of people) applyUnits(metricUnit, service.findAccount(email)!);
    });
  }
}

/**
 * Converts the account to the units of the first phone that signs in: 1 for pounds, 2 for kilograms. The
 * journal looks as if it was kept with them.
 */
function applyUnits(metricUnit: 1 | 2, account: Account): void {
  if (metricUnit === 1) convertToImperial(account);
  changeSettings(account, { metric_unit: metricUnit });
  account.data.person = { ...account.data.person, metricUnit };
}

/** Bookmarks a medication of the catalogue, with notes. */
function bookmarkMedication(account: Account, name: string, notes = ''): void {
  const { path, data } = bookmarkWrite(findMedications(name)[0], true, notes);
  sendRequest(account, path, data);
}

/**
 * Adds the demo user to the account's care team, as a caregiver who has accepted. `about` replaces
 * fields of the caregiver's record.
 */
function addDemoUserAsCaregiver(account: Account, service: JournalService, about = {}): void {
  const { userId: user_id, data } = service.findAccount(demoUser.email)!;
  const { name: user, email } = data.person;
  addCaregiver(account, { user_id, user, email, ...about });
}

/** Fills the demo account with its profile, three plans with their logs, and records of all kinds. */
function fillDemoAccount(account: Account, today: Date, days: number): void {
  account.data.person = { ...account.data.person, age: 34, gender: 1, img: 5, providerId: doctor.userId };
  const plans = addHistory(account, { days, seed: 20, today });
  addRecords(account, plans, today);
  enableAllFeatures(account);
  changeSettings(account, { user_default_plan: plans.digestion });
}

/** Switches on all trackers and the other features of the app. */
function enableAllFeatures(account: Account): void {
  const settings = [...trackers.map(({ moduleSwitch }) => moduleSwitch), ...modules];
  changeSettings(account, Object.fromEntries(settings.map((name) => [name, true])));
}
