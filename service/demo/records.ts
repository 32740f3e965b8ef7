/*
 * Fills an account with the records that surround its plans and logs, from the care team to goals
 * and reminders. addRecords runs the steps in order, with the plan ids that the history returned
 * and one day text from which the dates are counted. Most records go through sendRequest, while
 * caregivers, goals and the plan reminder are written directly as rows. Later steps read what
 * earlier ones stored: linking a symptom needs the plan's condition, and the cycle settings look
 * at the logs, so plans and logs must exist beforehand.
 */
import { addDays, dayText } from '@/domain/basics/dates';
import { englishCondition } from '@/i18n/lists/conditions';
import type { Account, Row } from '../account';
import { sendRequest, type PlanName } from './carePlans';
import { factors, factorCategory } from './history';
import { createBloodCountPages } from './labPages';
import { type Item, itemKey } from '../views';

/**
 * The id of each plan by its name. Records refer to a plan by this number, as `stack_id`.
 */
type Plans = Record<PlanName, number>;

/**
 * Adds a caregiver who has accepted and sees everything. `about` has their names and their user id, and
 * may replace any other field.
 */
export function addCaregiver(account: Account, about: Row): void {
  const id = account.newId();
  // `about` comes last, so its fields win over the defaults: `accepted: 1` replaces the 2. The
  // user id ends up in the row twice, as `caregiver_user_id` and as `user_id`.
  const row = {
    id,
    caregiver_user_id: about.user_id,
    allow_view: 1,
    allow_adherence: 1,
    accepted: 2,
    type: 'family',
    specialty: '',
    address: '',
    mphone: '',
    ephone: '',
    ophone: '',
    ...about,
  };
  account.addRows('caregivers', [[id, row]]);
}

/** Adds three caregivers. One of them has declined the invitation. */
function addCareTeam(account: Account): void {
  // The user ids here are written out because the demo account is filled before these people's
  // accounts are created. They have to match the ids given to those accounts.
  addCaregiver(account, {
    user_id: 100_211,
    user: 'dr.vogel',
    fullname: 'Dr. Miriam Vogel',
    email: 'vogel@example.com',
    type: 'doctor',
    specialty: 'Gastroenterology',
    avatar: 4,
    ophone: '+49 761 555 0142',
    address: 'Lorettostraße 8, 79100 Freiburg',
  });
  // Type and acceptance are left to the defaults, so this is a family member who has accepted.
  addCaregiver(account, {
    user_id: 100_212,
    user: 'tom',
    fullname: 'Tom Brandt',
    email: 'tom@example.com',
    avatar: 1,
    mphone: '+49 151 555 0117',
  });
  // This is the one who has declined: 1 stands for that, next to 2 for accepted and 0 for an open
  // invitation.
  addCaregiver(account, {
    user_id: 100_214,
    user: 'jonas',
    fullname: 'Jonas Weber',
    email: 'jonas@example.com',
    type: 'other',
    avatar: 2,
    accepted: 1,
  });
}

function addConditions(account: Account, plans: Plans, today: string): void {
  const addCondition = (name: string, planId: number, daysAgo: number, desc: string) => {
    // Conditions are matched by their exact English name. One that isn't in the list is still
    // saved, with an empty `cond_id`.
    const listed = englishCondition().find(({ condition }) => condition === name);
    const what = { cond: name, cond_id: listed?.id ?? '' };
    const cond_start = addDays(today, -daysAgo);
    // The plan id is what linkSymptom later uses to find the condition. It takes the first match,
    // which is unambiguous as long as each plan has one condition.
    sendRequest(account, 'meds/json_save_cond', { ...what, cond_start, desc, stack_id: planId });
  };
  const bellyNotes = 'Diagnosed after the gastroscopy. Worse with onions and stress.';
  addCondition('Irritable bowel syndrome (IBS)', plans.digestion, 900, bellyNotes);
  addCondition('Insomnia', plans.sleep, 400, '');
  addCondition('Migraine', plans.migraine, 2900, 'Since school. Two to four a month.');
}

/** Links a symptom to the plan's condition, and a medication to the symptom. */
function linkSymptom(account: Account, planId: number, symptomName: string, medicationName: string): void {
  // Names are searched only within this plan, since another plan may have an item of the same
  // name.
  const items = account.rows<Item>('items').filter(({ stack_id }) => stack_id === planId);
  // Symptom, medication and condition all have to exist. If one is missing, the function throws
  // when it reads or writes it, so a renamed item in the plan shows up at once.
  const symptom = items.find(({ kind, name }) => kind === 'symptom' && name === symptomName)!;
  const medication = items.find(
    ({ kind, ele_name }) => kind === 'medication' && ele_name === medicationName,
  )!;
  // Found only if addConditions has run before.
  const condition = account.rows('conditions').find(({ stack_id }) => stack_id === planId)!;
  const symp_id = symptom.users_med_symptoms_id;
  // Both items are replaced under their existing keys by copies with one more link. The chain then
  // leads from the medication to the symptom and on to the condition.
  account.put('items', itemKey(symptom), { ...symptom, cond_id: condition.id });
  account.put('items', itemKey(medication), { ...medication, symp_id });
}

interface Appointment {
  title: string;
  /** In days from today. */
  day: number;
  /**
   * Hours and minutes. The seconds are appended when the appointment is sent.
   */
  clock: string;
  place: string;
  notes?: string;
  isWithDoctor?: boolean;
  isForFather?: boolean;
}

/**
 * Days are relative, so the list has past and coming appointments whenever the account is created.
 * The check-up 84 days ago falls on the day of two of the lab reports.
 */
const appointments: Appointment[] = [
  {
    title: 'Gastroenterology check-up',
    day: -84,
    clock: '10:30',
    place: 'Lorettostraße 8, Freiburg',
    notes: 'Bring the food diary',
    isWithDoctor: true,
  },
  { title: 'Dentist', day: -20, clock: '08:15', place: 'Bertoldstraße 21, Freiburg' },
  {
    title: 'Follow-up with Dr. Vogel',
    day: 6,
    clock: '09:40',
    place: 'Lorettostraße 8, Freiburg',
    notes: 'Ask about reducing omeprazole',
    isWithDoctor: true,
  },
  {
    title: 'Eye test for Dad',
    day: 12,
    clock: '14:00',
    place: 'Kaiser-Joseph-Straße 180, Freiburg',
    notes: 'Take his old glasses along',
    isForFather: true,
  },
  { title: 'Physiotherapy, neck', day: 0, clock: '17:30', place: 'Talstraße 5, Freiburg' },
];

function addAppointments(account: Account, today: string): void {
  // Without the flags, an appointment has no caregiver and belongs to the account's own user,
  // shown as 'Myself'.
  for (const { title, day, clock, place, notes = '', isWithDoctor, isForFather } of appointments) {
    sendRequest(account, 'api/modules/appt_update_or_create', {
      appt_title: title,
      appt_time: `${addDays(today, day)} ${clock}:00`,
      appt_location: place,
      appt_notes: notes,
      event_id: 0,
      caregiver_id: isWithDoctor ? 100_211 : '',
      caregiver_name: isWithDoctor ? 'dr.vogel' : '',
      patient_id: isForFather ? 100_213 : account.userId,
      patient_name: isForFather ? 'karl' : 'Myself',
    });
  }
}

function addLabReports(account: Account, today: string): void {
  const addReport = (name: string, daysAgo: number, notes: string, pagesOf?: (day: string) => string[]) => {
    const date = addDays(today, -daysAgo);
    // The pages get the report's own date, so the day printed on them agrees with the record.
    // Reports without `pagesOf` are sent with an empty list.
    const imagesArray = pagesOf?.(date) ?? [];
    sendRequest(account, 'api/tbl_lab_report/save_lab_report', { name, date, notes, imagesArray });
  };
  addReport('Blood count (CBC)', 180, 'All values within range.', createBloodCountPages);
  addReport('Vitamin D', 84, '22 ng/ml, a little low. Supplement through the winter.');
  addReport('Ferritin', 84, '41 ng/ml');
  addReport('Breath test (lactose, fructose)', 300, 'No intolerance.');
}

function addImmunizations(account: Account, today: string): void {
  /** Creates a vaccination. With `daysToNext`, the next dose is due so many days from today. */
  const createDose = (i_name: string, daysAgo: number, daysToNext?: number, about?: object) => ({
    i_name,
    i_date: addDays(today, -daysAgo),
    caregiver_id: 0,
    drug_brand: '',
    patient_id: account.userId,
    date_time: daysToNext ? `${addDays(today, daysToNext)} 09:00:00` : null,
    ...about,
  });
  // These fields are spread last in createDose and replace its defaults, such as the account's own
  // user as the patient.
  const byDoctor = { caregiver_id: 100_211, caregiver_name: 'dr.vogel' };
  const forFather = { patient_id: 100_213, patient_name: 'karl' };
  // A 0 for `daysToNext` counts as no next dose, which lets a call skip it and still pass `about`.
  // The intervals add up: 70 + 295 = 365 days for the flu, 420 + 675 = 1095 days, or three years,
  // for the last TBE dose.
  sendRequest(account, 'api/modules/immunity_multiple_update_or_create', {
    immun_list: [
      createDose('Influenza (flu)', 70, 295),
      createDose('Tetanus', 1100),
      createDose('Tick-borne encephalitis (TBE)', 760, 0, byDoctor),
      createDose('Tick-borne encephalitis (TBE)', 730, 0, byDoctor),
      createDose('Tick-borne encephalitis (TBE)', 420, 675, { ...byDoctor, drug_brand: 'Encepur' }),
      createDose('Shingles (herpes zoster)', 59, 4, { ...forFather, caregiver_name: 'Dr. Haas' }),
    ],
  });
}

/**
 * Adds cycle settings to the plan for digestion. The last period is that of its logs, or began 11 days
 * ago.
 */
export function addCycleSettings(account: Account, plans: Plans, today: string): void {
  // Entries without a start date turn into empty lists and vanish in flatMap. The last one in the
  // order of the rows is taken, not the latest date, so this relies on logs being stored from old
  // to new.
  const lastStart =
    account
      .rows('logs')
      .flatMap((entry) => entry.cycle_data?.start_date ?? [])
      .at(-1) ?? addDays(today, -11);
  const lengths = { cycle: 28, period: 5, luteal: 14, track: 0 };
  sendRequest(account, 'api/user/cycle_settings', {
    stack_id: plans.digestion,
    start_date: lastStart,
    ...lengths,
  });
}

/** Adds the user's own factors and diary prompts, cycle settings, goals, and a reminder for a whole plan. */
function addJournalSettings(account: Account, plans: Plans, today: string): void {
  sendRequest(account, 'api/user/categories', {
    title: factorCategory.title,
    id: factorCategory.id,
    icon: factorCategory.icon,
    enable: 1,
    isDeleted: 0,
    position: 0,
  });
  sendRequest(account, 'api/user/factors', { multi: true, data: factors });
  const prompts = [
    ['What did my belly say today?', '<p>What did I eat, how fast, and how did it feel two hours later?</p>'],
    ['Three small good things', '<p>Three things that went well, and why.</p>'],
  ];
  for (const [label, desc] of prompts)
    sendRequest(account, 'api/modules/save_custom_prompt', { label, desc });

  // Reads the logs, so the history has to be in the account by now.
  addCycleSettings(account, plans, today);

  // Values are metric. They are stored under the goal's name as key, and an account has one goal
  // per name.
  const goals = Object.entries({ weight: 64, sleep: 7.5, cal_c: 1900, cal_b: 450 });
  account.addRows(
    'goals',
    goals.map(([name, value]) => [name, { value }]),
  );
  const id = account.newId();
  account.addRows('planReminders', [
    [id, { id, stack_id: plans.sleep, dose_time: '21:30:00', opt_days: '' }],
  ]);
}

/**
 * Adds all other records of the demo account: care team, conditions, appointments, lab reports, immunizations
 * and settings.
 */
export function addRecords(account: Account, plans: Plans, now: Date): void {
  // Computed once, so that the records agree on what today is even if midnight passes meanwhile.
  const today = dayText(now);
  addCareTeam(account);
  addConditions(account, plans, today);
  linkSymptom(account, plans.digestion, 'Bloating', 'Peppermint oil');
  addAppointments(account, today);
  addLabReports(account, today);
  addImmunizations(account, today);
  addJournalSettings(account, plans, today);
}
