import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Na última semana',
  options: ['Nada', 'Um pouco', 'Bastante', 'Muitíssimo'],
  questions: [
    'Quanto tempo foi gasto em pensamentos que você não quer?',
    'Quanta força esses pensamentos custaram a você, no trabalho ou com os outros?',
    'Quanta preocupação esses pensamentos deram a você?',
    'Quanta atenção você deu a eles?',
    'Quanto poder eles tiveram sobre você?',
    'Quanto tempo foi gasto em coisas que você teve de fazer várias vezes?',
    'Quanta força esses rituais custaram a você, no trabalho ou com os outros?',
    'Quanto medo haveria se alguém impedisse você de fazê-los?',
    'Quanto espaço você deu a essa necessidade?',
    'Quanto poder essa necessidade teve sobre você?',
  ],
} satisfies Questionnaire;
