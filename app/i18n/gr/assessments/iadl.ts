import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'In deinem Alltag',
  options: ['Gar nicht', 'Nur mit Hilfe', 'Allein'],
  questions: [
    'Telefonierst du?',
    'Kaufst du ein, was du brauchst?',
    'Kochst du deine Mahlzeiten?',
    'Hältst du deine Wohnung sauber?',
    'Wäschst du deine Wäsche?',
    'Kommst du an Orte, die zu Fuß zu weit sind?',
    'Nimmst du deine Medikamente, wie du sollst?',
    'Kümmerst du dich um dein Geld und deine Rechnungen?',
  ],
} satisfies Questionnaire;
