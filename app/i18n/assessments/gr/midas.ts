import type { Questionnaire } from '..';

export default {
  lead: 'In den letzten drei Monaten, wegen Kopfschmerzen',
  options: ['Keinen', '1 Tag', '2 Tage', '3 Tage', 'Mehr'],
  questions: [
    'Wie viele Tage bist du nicht zur Arbeit oder Schule gegangen?',
    'Wie viele weitere Tage hast du dort nur die Hälfte geschafft oder weniger?',
    'Wie viele Tage hast du zu Hause nichts getan?',
    'Wie viele weitere Tage hast du zu Hause nur die Hälfte geschafft oder weniger?',
    'Wie viele Tage hast du etwas Schönes mit Familie oder Freunden verpasst?',
  ],
} satisfies Questionnaire;
