import type { Words } from '../words';

export default {
  speaksTo: 'вы',
  terms: {
    'care plan': 'план|Пла',
    'check-in': 'запис|Запис',
    reminder: 'апомин|апомн',
    dose: 'доз|Доз',
    refill: 'запас|Запас|законч|заказ',
    factor: 'фактор|Фактор',
    tracker: 'трекер|Трекер',
    symptom: 'симптом|Симптом',
    'self-assessment': 'опросник|Опросник',
    'care team': 'команд|Команд',
    caregiver: 'омощник',
    measurement: 'змер|оказател',
  },
  alike: [],
} satisfies Words;
