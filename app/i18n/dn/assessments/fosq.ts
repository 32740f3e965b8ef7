import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Når du har fået for lidt søvn: Hvor svært er dette for dig?',
  options: ['Meget svært', 'Svært', 'Lidt svært', 'Ikke svært'],
  questions: [
    'At holde tankerne på noget',
    'At huske, hvad du var ved at gøre',
    'At køre bil et par gader',
    'At køre bil i timevis',
    'At have gæster eller selv være gæst',
    'At være tålmodig med dem, der står dig nærmest',
    'At holde dig vågen, til filmen er slut',
    'At lave noget om aftenen',
    'At få noget gjort før middag',
    'At have lyst til ømhed og sex',
  ],
} satisfies Questionnaire;
