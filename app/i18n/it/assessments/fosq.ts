import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Quando ti manca il sonno: quanto è difficile per te?',
  options: ['Molto difficile', 'Difficile', 'Un po’ difficile', 'Non difficile'],
  questions: [
    'Tenere la mente su una cosa',
    'Sapere che cosa stavi per fare',
    'Guidare per un breve tratto',
    'Guidare per ore',
    'Avere ospiti, o andare a trovare qualcuno',
    'Avere pazienza con le persone più vicine a te',
    'Arrivare alla fine di un film senza dormire',
    'Fare qualcosa la sera',
    'Combinare qualcosa prima di mezzogiorno',
    'Avere voglia di tenerezza e di sesso',
  ],
} satisfies Questionnaire;
