import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Na última semana',
  ends: ['Nada', 'Insuportável'],
  questions: [
    'Quanto cansaço e desgaste você sentiu?',
    'Quanto doeram o pescoço, as costas ou os quadris?',
    'Quanto outras articulações incharam ou doeram?',
    'Quanto doeram os pontos em que algo apertava?',
    'Quanta rigidez você sentiu depois de levantar?',
    { text: 'Quanto tempo durou a rigidez?', ends: ['Nada', 'Duas horas ou mais'] },
  ],
} satisfies Questionnaire;
