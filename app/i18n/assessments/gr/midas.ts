import type { Questionnaire } from '..';

export default {
  lead: 'In den letzten drei Monaten, wegen Kopfschmerzen',
  options: ['Keinen', '1 Tag', '2 Tage', '3 Tage', 'Mehr'],
  questions: [
    'Wie viele Tage hast du dich krankgemeldet?',
    'Wie viele andere Tage hast du gearbeitet oder gelernt, aber wenig geschafft?',
    'Wie viele Tage mussten Waschen, Kochen und Putzen warten?',
    'Wie viele andere Tage hast du zu Hause wenig geschafft?',
    'Wie viele Tage hast du etwas abgesagt, auf das du dich gefreut hattest?',
  ],
} satisfies Questionnaire;
