import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'En las últimas dos semanas',
  options: ['Siempre', 'Casi siempre', 'A menudo', 'A veces', 'Rara vez', 'Nunca'],
  questions: [
    '¿Con qué frecuencia estuviste de buen humor?',
    '¿Con qué frecuencia estuviste en paz contigo?',
    '¿Con qué frecuencia tuviste ganas de levantarte y hacer algo?',
    '¿Con qué frecuencia habías descansado bien por la noche?',
    '¿Con qué frecuencia hubo en tu día algo que te importara?',
  ],
} satisfies Questionnaire;
