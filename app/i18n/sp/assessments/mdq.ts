import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '¿Hubo alguna vez una época de varios días así?',
  options: ['No', 'Sí'],
  questions: [
    'Tu ánimo estaba tan alto que otros se preocupaban.',
    'Buscabas pelea por nada.',
    'Creías que nada era demasiado grande para ti.',
    'Bastaban unas horas en la cama y ya tenías energía.',
    'Las palabras te salían a chorros y nadie más podía hablar.',
    'Tus ideas llegaban más rápido de lo que podías seguirlas.',
    'Cualquier cosita te apartaba de lo que habías empezado.',
    'Tenías fuerzas por dos.',
    'A mediodía habías hecho lo que normalmente lleva una semana.',
    'Hablabas con cualquier desconocido y llenabas todas las noches.',
    'Tu deseo de sexo era difícil de satisfacer.',
    'Hiciste cosas que después te parecieron imprudentes.',
    'Compraste cosas que no podías pagar.',
    { text: '¿Las cosas a las que dijiste que sí fueron todas de una misma época?', lead: '' },
    {
      text: '¿Cuántos problemas te trajo esa época?',
      lead: '',
      options: ['Ninguno', 'Unos pocos', 'Bastantes', 'Muchísimos'],
    },
  ],
} satisfies Questionnaire;
