import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'En la última semana',
  options: ['Nada', 'Un poco', 'Bastante', 'Muchísimo'],
  questions: [
    '¿Cuánto tiempo se fue en pensamientos que no quieres?',
    '¿Cuánto esfuerzo te costaron estos pensamientos, en el trabajo o con otras personas?',
    '¿Cuánta preocupación te dieron estos pensamientos?',
    '¿Cuánta atención les prestaste?',
    '¿Cuánto poder tuvieron sobre ti?',
    '¿Cuánto tiempo se fue en cosas que tenías que hacer una y otra vez?',
    '¿Cuánto esfuerzo te costaron estos rituales, en el trabajo o con otras personas?',
    '¿Cuánto miedo habría si alguien te impidiera hacerlos?',
    '¿Cuánto espacio le diste al impulso?',
    '¿Cuánto poder tuvo el impulso sobre ti?',
  ],
} satisfies Questionnaire;
