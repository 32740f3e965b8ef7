import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Ti addormenteresti qui?',
  options: ['Mai', 'Forse', 'Probabilmente', 'Quasi di sicuro'],
  questions: [
    'In poltrona con un libro',
    'Davanti a un film a casa',
    'A un concerto o a una conferenza',
    'In autobus o in treno, lontano da casa',
    'Sul divano nel pomeriggio',
    'Mentre chiacchieri con qualcuno',
    'Di nuovo alla scrivania dopo un buon pranzo',
    'Al volante, mentre aspetti al semaforo rosso',
  ],
} satisfies Questionnaire;
