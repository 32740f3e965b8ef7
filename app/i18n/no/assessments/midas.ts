import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'De siste tre månedene, på grunn av hodepine',
  options: ['Ingen', '1 dag', '2 dager', '3 dager', 'Flere'],
  questions: [
    'Hvor mange dager holdt hodepine deg borte fra jobb eller skole?',
    'Hvor mange andre dager jobbet eller studerte du, men fikk gjort lite?',
    'Hvor mange dager måtte vask, matlaging og rydding vente?',
    'Hvor mange andre dager fikk du gjort lite hjemme?',
    'Hvor mange dager avlyste du noe du hadde gledet deg til?',
  ],
} satisfies Questionnaire;
