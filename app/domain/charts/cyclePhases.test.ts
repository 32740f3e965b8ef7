import { findRecordedCycles, type RecordedCycle } from '../logs/cycles';
import type { LogEntry } from '../records/records';
import { createCycleLengthSeries, createPhaseSeries } from './cyclePhases';

test('leaves out cycles with a pregnancy', () => {
  const days = ['2024-03-01', '2024-03-29', '2025-01-23', '2025-02-20'];
  const log = (start_date: string) => ({ stack_id: 1, cycle_data: { start_date } }) as LogEntry;
  const logs = { daysWith: () => days, entriesOn: (day: string) => [log(day)] };
  const cycleLengths = (pregnancy?: string) => {
    const pregnancyAfter = (start: string) => (pregnancy && pregnancy >= start ? pregnancy : undefined);
    const cycles = findRecordedCycles(logs, { stack_id: 1 }, pregnancyAfter);
    return createCycleLengthSeries(cycles, days).valuesByDay.map(([length]) => length);
  };
  expect(cycleLengths()).toEqual([28, 300, 28, undefined]);
  expect(cycleLengths('2024-04-20')).toEqual([28, undefined, 28, undefined]);
});

test('tells the days that the current cycle has reached from those that are only expected', () => {
  const cycles = [{ start_date: '2024-03-01', cycle: 28, period: 5, luteal: 14 }];
  const phases = createPhaseSeries(cycles, ['2024-03-01'], '2024-03-07');
  const sumDays = (key: 'valuesByDay' | 'reachedByDay') => phases.flatMap((phase) => phase[key]!.flat());
  expect(sumDays('valuesByDay')).toEqual([5, 4, 4, 1, 14]);
  expect(sumDays('reachedByDay')).toEqual([5, 2]);
});

test('shows a past cycle as long as it was, and not as it was expected', () => {
  const cycle = { start_date: '2024-03-01', cycle: 28, period: 5, luteal: 14, lasted: 37 };
  const sumPhases = (cycle: RecordedCycle) =>
    createPhaseSeries([cycle], ['2024-03-01']).flatMap(({ valuesByDay }) => valuesByDay.flat());
  expect(sumPhases(cycle)).toEqual([5, 13, 4, 1, 14]);
  expect(sumPhases({ ...cycle, lasted: 300, hasPregnancy: true })).toEqual([5, 4, 4, 1, 14]);
});
