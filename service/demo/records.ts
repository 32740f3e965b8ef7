import { addDays, dayText } from '@/domain/dates';
import type { Account, Row } from '../account';
import { writes } from '../writes';
import type { PlanName } from './carePlans';
import { factors, triggers } from './history';

type Plans = Record<PlanName, number>;

const noPhones = { mphone: '', ephone: '', ophone: '' };

function addCareTeam(account: Account): void {
  const member = (row: Row): [number, Row] => {
    const id = account.newId();
    const shared = { id, allow_view: 1, allow_adherence: 1, specialty: '', address: '', img: 3, ...noPhones };
    return [id, { ...shared, last_synced: '', streaks: { curr_streak_count: 0 }, ...row }];
  };
  account.fill('caregivers', [
    member({
      ...{ user_id: 100_211, caregiver_user_id: 100_211, user: 'dr.vogel', fullname: 'Dr. Miriam Vogel' },
      ...{
        email: 'vogel@example.com',
        type: 'doctor',
        specialty: 'Gastroenterology',
        avatar: 4,
        accepted: 2,
      },
      ...{ ophone: '+49 761 555 0142', address: 'Lorettostraße 8, 79100 Freiburg' },
    }),
    member({
      ...{ user_id: 100_212, caregiver_user_id: 100_212, user: 'tom', fullname: 'Tom Brandt' },
      ...{ email: 'tom@example.com', type: 'family', avatar: 1, accepted: 2, mphone: '+49 151 555 0117' },
    }),
  ]);
  account.fill('dependents', [
    member({
      ...{ user_id: 100_213, caregiver_user_id: account.userId, user: 'karl', fullname: 'Karl Lindner' },
      ...{ email: 'karl@example.com', type: 'family', avatar: 6, accepted: 2, mphone: '+49 761 555 0198' },
      ...{ streaks: { curr_streak_count: 12 }, last_synced: 'today' },
    }),
  ]);
}

/** What a person enters once in a while: sent as the app sends it. */
function addHealthRecords(account: Account, plans: Plans, today: string): void {
  const send = (path: string, body: Row) => writes[path](account, body);
  const on = (days: number) => addDays(today, days);

  const conditions: [cond: string, plan: PlanName, since: number, desc: string][] = [
    [
      'Irritable bowel syndrome',
      'digestion',
      -900,
      'Diagnosed after the gastroscopy. Worse with onions and stress.',
    ],
    ['Insomnia', 'sleep', -400, ''],
    ['Migraine without aura', 'migraine', -2900, 'Since school. Two to four a month.'],
  ];
  for (const [cond, plan, since, desc] of conditions) {
    send('meds/json_save_cond', { cond, cond_id: '', cond_start: on(since), desc, stack_id: plans[plan] });
  }

  const appointments: [
    title: string,
    time: string,
    location: string,
    notes: string,
    caregiver?: number,
    patient?: number,
  ][] = [
    [
      'Gastroenterology check-up',
      `${on(-84)} 10:30:00`,
      'Lorettostraße 8, Freiburg',
      'Bring the food diary',
      100_211,
    ],
    ['Dentist', `${on(-20)} 08:15:00`, 'Bertoldstraße 21, Freiburg', ''],
    [
      'Follow-up with Dr. Vogel',
      `${on(6)} 09:40:00`,
      'Lorettostraße 8, Freiburg',
      'Ask about reducing omeprazole',
      100_211,
    ],
    [
      'Eye test for Dad',
      `${on(12)} 14:00:00`,
      'Kaiser-Joseph-Straße 180, Freiburg',
      'Take his old glasses along',
      0,
      100_213,
    ],
    ['Physiotherapy, neck', `${on(0)} 17:30:00`, 'Talstraße 5, Freiburg', ''],
  ];
  for (const [
    appt_title,
    appt_time,
    appt_location,
    appt_notes,
    caregiver_id = '',
    patient_id = account.userId,
  ] of appointments) {
    const caregiver_name = caregiver_id ? 'dr.vogel' : '';
    const patient_name = patient_id === account.userId ? 'Myself' : 'karl';
    const about = { appt_title, appt_time, appt_location, appt_notes, event_id: 0 };
    send('api/modules/appt_update_or_create', {
      ...about,
      caregiver_id: caregiver_id || '',
      caregiver_name,
      patient_id,
      patient_name,
    });
  }

  const reports: [name: string, days: number, notes: string][] = [
    ['Complete Blood Count', -180, 'All values within range.'],
    ['Vitamin D', -84, '22 ng/ml, a little low. Supplement through the winter.'],
    ['Ferritin', -84, '41 ng/ml'],
    ['Lactose Tolerance Test', -300, 'No intolerance.'],
  ];
  for (const [name, days, notes] of reports) {
    send('api/tbl_lab_report/save_lab_report', { name, date: on(days), notes, imagesArray: [] });
  }

  const doses: [i_name: string, days: number, next?: number][] = [
    ['Influenza', -70, 295],
    ['Tetanus', -1100],
    ['Tick-borne encephalitis', -760],
    ['Tick-borne encephalitis', -730],
    ['Tick-borne encephalitis', -420, 675],
  ];
  send('api/modules/immunity_multiple_update_or_create', {
    immun_list: doses.map(([i_name, days, next]) => ({
      ...{ i_name, i_date: on(days), caregiver_id: 0, drug_brand: '', patient_id: account.userId },
      date_time: next ? `${on(next)} 09:00:00` : null,
    })),
  });
}

function addJournalSettings(account: Account, plans: Plans, today: string): void {
  const send = (path: string, body: Row) => writes[path](account, body);
  send('api/user/categories', {
    title: triggers.title,
    id: triggers.id,
    icon: triggers.icon,
    enable: 1,
    isDeleted: 0,
    position: 0,
  });
  send('api/user/factors', { multi: true, data: factors });
  const prompts = [
    ['What did my belly say today?', '<p>What did I eat, how fast, and how did it feel two hours later?</p>'],
    ['Three small good things', '<p>Three things that went well, and why.</p>'],
  ];
  for (const [label, desc] of prompts) send('api/modules/save_custom_prompt', { label, desc });

  const lastStart =
    account
      .rows('logs')
      .flatMap((entry) => entry.cycle_data?.start_date ?? [])
      .at(-1) ?? addDays(today, -11);
  const lengths = { cycle: 28, period: 5, luteal: 14, track: 0 };
  send('api/user/cycle_settings', { stack_id: plans.digestion, start_date: lastStart, ...lengths });

  account.fill(
    'goals',
    Object.entries({ weight: 64, sleep: 7.5, cal_c: 1900, cal_b: 450 }).map(([name, value]) => [
      name,
      { value },
    ]),
  );
  const id = account.newId();
  account.fill('planReminders', [[id, { id, stack_id: plans.sleep, dose_time: '21:45:00', opt_days: '' }]]);
}

/** Everything that a person has besides plans and logs. */
export function addRecords(account: Account, plans: Plans, now: Date): void {
  const today = dayText(now);
  addCareTeam(account);
  addHealthRecords(account, plans, today);
  addJournalSettings(account, plans, today);
}
