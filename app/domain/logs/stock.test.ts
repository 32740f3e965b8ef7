import { needsRefill } from '../planItems/itemFacts';
import { calculateStock } from './stock';

// 40 mg stands on the box, and the person takes two tablets at seven and one at noon.
const everyDay = { on_sun: 1, on_mon: 1, on_tue: 1, on_wed: 1, on_thu: 1, on_fri: 1, on_sat: 1 };
const times = [2, 1].map((amount, place) => ({
  ...everyDay,
  id: place,
  dose_time: '07:00:00',
  amount,
  amount_unit: 6,
  dose_q: 1,
  start_date: '2024-01-01',
}));
const furosemide = {
  id: 1,
  dose_q1: 40,
  dose_u1: 1,
  total_doses: 28,
  refill_status: 1,
  tracker_frequency: times,
};

test('subtracts tablets from the stock of a medication with doses in milligrams', () => {
  const dose = (amount: number) => [{ dose: amount, unit: 'pill(s)' }] as any;
  expect([2, 0.5].map((amount) => calculateStock(furosemide as any, dose(amount), []))).toEqual([26, 27.5]);
  expect([29, 30].map((total_doses) => needsRefill({ ...furosemide, total_doses } as any))).toEqual([
    true,
    false,
  ]);
  // Also those that are typed in a check-in, while the reminders ask for 40 mg.
  const byDose = { ...furosemide, tracker_frequency: [] };
  expect(calculateStock(byDose as any, dose(2), [])).toBe(26);
});
