import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'In der letzten Woche',
  ends: ['Gar nicht', 'Unerträglich'],
  questions: [
    'Wie müde und erschöpft warst du?',
    'Wie sehr haben dir Nacken, Rücken oder Hüften wehgetan?',
    'Wie sehr waren andere Gelenke geschwollen oder haben wehgetan?',
    'Wie sehr haben Stellen wehgetan, wenn etwas darauf drückte?',
    'Wie steif warst du nach dem Aufstehen?',
    { text: 'Wie lange bist du steif geblieben?', ends: ['Gar nicht', 'Zwei Stunden oder mehr'] },
  ],
} satisfies Questionnaire;
