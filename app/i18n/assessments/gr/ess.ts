import type { Questionnaire } from '..';

export default {
  lead: 'Würdest du hier einnicken?',
  options: ['Nie', 'Vielleicht', 'Wahrscheinlich', 'Fast sicher'],
  questions: [
    'Im Sessel mit einem Buch',
    'Zu Hause vor einem Film',
    'Bei einem langen Vortrag oder im Theater',
    'Auf dem Beifahrersitz bei einer langen Fahrt',
    'Am Nachmittag auf dem Sofa',
    'Während du dich mit jemandem unterhältst',
    'Am Tisch, wenn das Mittagessen vorbei ist',
    'Am Steuer vor einer roten Ampel',
  ],
} satisfies Questionnaire;
