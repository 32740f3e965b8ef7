import type { TranslatorNotes } from '../translatorNotes';

export default {
  formOfAddress: 'вы',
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
  sameAsEnglish: [],
} satisfies TranslatorNotes;
