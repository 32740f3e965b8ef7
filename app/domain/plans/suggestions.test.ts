import { newEnglishChronicCondition } from '@/i18n/lists/conditions';
import { commonItems } from './suggestions';

const count = (list: unknown) => (list as unknown[]).length;

test('every purpose and every condition has symptoms to begin with, each from the list', () => {
  const purposes = Array.from({ length: 15 }, (_, code) => commonItems(code));
  const conditions = newEnglishChronicCondition().map(({ data }) => commonItems(9, [data[0].id]));
  for (const { symptoms, trackers } of [...purposes, ...conditions]) {
    expect(count(symptoms)).toBeGreaterThan(3);
    expect(symptoms!.every(({ id, icon_unicode }) => id && icon_unicode)).toBe(true);
    expect(new Set(trackers).size).toBe(count(trackers));
  }
});

test('a condition says more than the purpose', () => {
  const digestion = newEnglishChronicCondition().find(({ title }) => title === 'Digestion')!;
  expect(commonItems(9, [digestion.data[0].id]).symptoms?.[0].name).toBe('Abdominal pain');
  expect(commonItems(5).symptoms?.[0].name).toBe('Trouble falling asleep');
});
