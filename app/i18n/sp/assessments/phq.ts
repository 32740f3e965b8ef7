import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'En las últimas dos semanas',
  options: ['Nunca', 'De vez en cuando', 'A menudo', 'Casi siempre'],
  questions: [
    '¿Con qué frecuencia te dejaron indiferente cosas que normalmente te gustan?',
    '¿Con qué frecuencia te pareció todo gris y pesado?',
    '¿Con qué frecuencia no te sentaron bien las noches, por inquietas o por demasiado largas?',
    '¿Con qué frecuencia te faltaron fuerzas para cosas normales?',
    '¿Con qué frecuencia apenas tuviste hambre, o no pudiste dejar de comer?',
    '¿Con qué frecuencia sentiste decepción contigo?',
    '¿Con qué frecuencia se te fueron los pensamientos de lo que hacías?',
    '¿Con qué frecuencia ibas a otro ritmo: con lentitud o sin poder parar?',
    '¿Con qué frecuencia pensaste en hacerte algo, o deseaste no vivir más?',
  ],
} satisfies Questionnaire;
