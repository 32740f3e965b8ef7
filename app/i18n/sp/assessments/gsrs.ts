import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '¿Cuánto te molestó esto en la última semana?',
  options: [
    'No me molestó',
    'Apenas me molestó',
    'Un poco',
    'De forma notable',
    'Claramente',
    'Mucho',
    'De forma casi insoportable',
  ],
  questions: [
    'Dolor de vientre',
    'Un ardor detrás del esternón',
    'Algo ácido que subía',
    'Un vacío molesto en el estómago',
    'Náuseas',
    'Ruidos en el vientre',
    'Un vientre como un globo',
    'Eructos',
    'Gases',
    'Días sin evacuar',
    'Demasiadas evacuaciones',
    'Heces líquidas o que se deshacían',
    'Heces como piedras',
    'Tener que correr para llegar a tiempo al baño',
    'La sensación de que no había salido todo',
  ],
} satisfies Questionnaire;
