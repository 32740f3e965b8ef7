import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Nas últimas duas semanas',
  options: ['Sempre', 'Quase sempre', 'Muitas vezes', 'Às vezes', 'Raramente', 'Nunca'],
  questions: [
    'Com que frequência você esteve de bom humor?',
    'Com que frequência você esteve em paz consigo?',
    'Com que frequência você teve vontade de levantar e fazer algo?',
    'Com que frequência sua noite fez bem a você?',
    'Com que frequência o dia teve algo importante para você?',
  ],
} satisfies Questionnaire;
