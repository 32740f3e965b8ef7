import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Gab es schon einmal mehrere Tage, an denen es so war?',
  options: ['Nein', 'Ja'],
  questions: [
    'Du warst so obenauf, dass sich andere Sorgen gemacht haben.',
    'Du hast wegen Kleinigkeiten Streit angefangen.',
    'Du hast geglaubt, dass dir nichts zu groß ist.',
    'Ein paar Stunden im Bett haben gereicht, und du warst frisch.',
    'Die Worte sprudelten aus dir heraus, und niemand sonst kam an die Reihe.',
    'Deine Einfälle kamen schneller, als du folgen konntest.',
    'Jede Kleinigkeit hat dich von dem weggezogen, was du angefangen hattest.',
    'Du hattest Kraft für zwei.',
    'Bis Mittag hattest du geschafft, wofür du sonst eine Woche brauchst.',
    'Du hast jeden Fremden angesprochen und jeden Abend verplant.',
    'Deine Lust auf Sex war kaum zu stillen.',
    'Du hast Dinge getan, die du später leichtsinnig fandest.',
    'Du hast Dinge gekauft, die du dir nicht leisten konntest.',
    { text: 'Fiel das, wozu du Ja gesagt hast, in ein und dieselbe Zeit?', lead: '' },
    {
      text: 'Wie viel Ärger hat dir diese Zeit gebracht?',
      lead: '',
      options: ['Keinen', 'Ein wenig', 'Ziemlich viel', 'Sehr viel'],
    },
  ],
} satisfies Questionnaire;
