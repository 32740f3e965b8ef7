/*
 * Checks that the first sign-in decides the units of the demo account and that its existing
 * journal is converted to them. The accounts are created with metric values, a login then asks for
 * pounds, and a simulated phone reads the journal back.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { JournalService } from '../journalService';
import { Phone } from '../testPhone';
import { addDemoAccounts } from '.';

test('uses the units of the first phone that signs in', async () => {
  const now = new Date();
  const service = new JournalService({
    now: () => now,
    hashPassword: (password) => password,
    checkPassword: (password, hash) => password === hash,
    sendPasswordLink: () => undefined,
  });
  await addDemoAccounts(service, now, 30);
  const anna = { email: 'demo@example.com', password: 'demo-demo' };
  // Has to come before the phone signs in, because only the first sign-in sets the units.
  await service.handle({ method: 'POST', path: 'api/auth/login', body: { ...anna, metric_unit: 1 } });

  const phone = await new Phone(service).start();
  await phone.signIn(anna.email, anna.password);
  const { journal } = phone;
  const measurements = journal
    .get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!
    .stacks.flatMap(({ custom_fields }) => custom_fields ?? []);
  const goalOf = (name: string) => {
    const { goal_value, unit } = measurements.find((measurement) => measurement.name === name)!;
    return `${goal_value} ${unit}`;
  };
  // 64 kg × 2.2046 ≈ 141.1, shown as 141 lbs.
  expect(['backend_weight', 'Waist Circumference'].map(goalOf)).toEqual(['141 lbs', '31 in']);
  const entries = journal.logs.days().flatMap((day) => journal.logs.entriesOn(day));
  const unitsIn = (list: 'fluids_data' | 'exercise_data', unit: string) => [
    ...new Set(entries.flatMap((entry) => (entry[list] ?? []).map((entry: any) => entry[unit]))),
  ];
  // The set has one member only if no entry kept its old unit, and an empty journal would fail as
  // well.
  expect(unitsIn('fluids_data', 'dose_unit')).toEqual(['fl oz']);
  expect(unitsIn('exercise_data', 'distance_unit')).toEqual(['mi']);
  expect(journal.get(apiEndpoints.GET_USER_SETTINGS)![0].metric_unit).toBe(1);
});
