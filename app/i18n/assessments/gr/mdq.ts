import type { Questionnaire } from '..';

export default {
  lead: 'Gab es schon einmal mehrere Tage, an denen es so war?',
  options: ['Nein', 'Ja'],
  questions: [
    'Du warst so obenauf, dass sich andere Sorgen gemacht haben.',
    'Du hast wegen nichts Streit angefangen.',
    'Du hast geglaubt, dass dir nichts zu groß ist.',
    'Ein paar Stunden im Bett haben gereicht, und du warst frisch.',
    'Die Worte sprudelten aus dir heraus, und niemand sonst kam an die Reihe.',
    'Deine Einfälle kamen schneller, als du folgen konntest.',
    'Jede Kleinigkeit hat dich von dem weggezogen, was du angefangen hattest.',
    'Du hattest Kraft für zwei.',
    'Du hast viel mehr Dinge angefangen als normalerweise.',
    'Du hast zu jeder Stunde Gesellschaft gesucht, auch nachts.',
    'Sex ging dir viel mehr durch den Kopf als normalerweise.',
    'Du hast Dinge getan, die du später leichtsinnig fandest.',
    'Du hast Dinge gekauft, die du dir nicht leisten konntest.',
    { text: 'Kam mehreres davon zusammen?', lead: '' },
    {
      text: 'Wie schwierig hat es die Dinge bei der Arbeit, zu Hause oder mit Geld gemacht?',
      lead: '',
      options: ['Gar nicht', 'Ein wenig', 'Deutlich', 'Sehr'],
    },
  ],
} satisfies Questionnaire;
