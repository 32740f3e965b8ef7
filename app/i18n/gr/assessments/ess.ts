import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Würdest du hier einnicken?',
  options: ['Nie', 'Vielleicht', 'Wahrscheinlich', 'Fast sicher'],
  questions: [
    'Im Sessel mit einem Buch',
    'Zu Hause vor einem Film',
    'In einem Konzert oder Vortrag',
    'Im Bus oder Zug, weit weg von zu Hause',
    'Am Nachmittag auf dem Sofa',
    'Während du dich mit jemandem unterhältst',
    'Nach einem guten Mittagessen zurück am Schreibtisch',
    'Am Steuer vor einer roten Ampel',
  ],
} satisfies Questionnaire;
