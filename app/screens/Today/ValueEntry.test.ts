import { apiEndpoints } from '@/config/apiEndpoints';
import type { PlanOccurrence } from '@/domain/records/dayReminders';
import { journal } from '@/services/data';
import { quickLog } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { ValueEntry } from './ValueEntry';

const [own, another, sons] = [1, 2, 3];

test('the last value is the person’s, from whichever of their plans', async () => {
  await journal.load();
  await journal.clear();
  await journal.change('server', (changes) =>
    changes.set(apiEndpoints.GET_PLAN_LIST_STACK, [
      { id: own, name: 'Heart' },
      { id: another, name: 'Kidney' },
      { id: sons, name: 'Leo', dependent_id: 7 },
    ]),
  );
  const weigh = (value: number, planId: number, day: string) =>
    quickLog('vital', { name: 'backend_weight', value, unit: 'kg' }, { planId, time: `${day} 08:00:00` });
  await weigh(70.6, another, '2024-05-20');
  await weigh(18.4, sons, '2024-05-21');
  const lastTime = (stack_id: number, plan?: string) => {
    const entry = new ValueEntry(() => undefined);
    const weight = {
      plan_name: 'backend_weight',
      unit: 'kg',
      isMeasurement: true,
      time: '2024-05-22 08:00:00',
    };
    entry.ask({ reminder_type: 'plan_reminder', stack_id, ...weight } as PlanOccurrence, plan);
    return entry.lastTime;
  };
  expect([own, another, sons].map((plan) => /[\d.]+/.exec(lastTime(plan))?.[0])).toEqual([
    '70.6',
    '70.6',
    '18.4',
  ]);
  // Where both plans ask for it, each tells its own.
  expect(lastTime(own, 'Heart')).toBe('');
  expect(lastTime(another, 'Kidney')).toContain('70.6');
});

test('a value stands at the moment when it is saved, and after midnight at that when it was asked for', () => {
  const [morning, noon, evening, night] = [
    new Date(2024, 4, 22, 6, 10),
    new Date(2024, 4, 22, 12, 15),
    new Date(2024, 4, 22, 23, 58),
    new Date(2024, 4, 23, 0, 2),
  ];
  jest.useFakeTimers({ now: morning });
  const saved: unknown[] = [];
  const entry = new ValueEntry((_, value, at) => saved.push([value, at]));
  const pulse = { plan_name: 'Pulse', unit: 'bpm', isMeasurement: true, time: '2024-05-22 23:00:00' };
  const ask = () => entry.ask({ reminder_type: 'plan_reminder', stack_id: own, ...pulse } as PlanOccurrence);
  const save = (value: string) => {
    entry.enter({ value });
    entry.save();
  };
  GlobalStore.today = '2024-05-22';
  ask();
  jest.setSystemTime(noon);
  save('64');
  jest.setSystemTime(evening);
  ask();
  expect(entry.about).toBe('');
  jest.setSystemTime(night);
  GlobalStore.today = '2024-05-23';
  expect(entry.about).toBe('Wednesday 22 May');
  save('72');
  expect(saved).toEqual([
    [64, noon],
    [72, evening],
  ]);
  jest.useRealTimers();
});
