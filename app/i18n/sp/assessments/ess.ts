import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '¿Te dormirías aquí?',
  options: ['Nunca', 'Quizá', 'Probablemente', 'Casi seguro'],
  questions: [
    'En un sillón con un libro',
    'Frente a una película en casa',
    'En un concierto o una conferencia',
    'En un autobús o un tren, lejos de casa',
    'En el sofá por la tarde',
    'Mientras charlas con alguien',
    'De vuelta en tu escritorio después de un buen almuerzo',
    'Al volante, esperando en un semáforo en rojo',
  ],
} satisfies Questionnaire;
