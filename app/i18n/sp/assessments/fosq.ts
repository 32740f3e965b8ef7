import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Cuando te falta sueño: ¿qué tan difícil es esto para ti?',
  options: ['Muy difícil', 'Difícil', 'Un poco difícil', 'Nada difícil'],
  questions: [
    'Mantener la mente en algo',
    'Saber qué ibas a hacer',
    'Conducir unas calles',
    'Conducir durante horas',
    'Recibir visitas o hacerlas',
    'Tener paciencia con tus seres más cercanos',
    'Aguantar sin dormirte hasta el final de una película',
    'Hacer algo por la noche',
    'Hacer tus tareas antes del mediodía',
    'Tener ganas de ternura y de sexo',
  ],
} satisfies Questionnaire;
