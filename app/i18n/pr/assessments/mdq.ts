import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Já houve uma época de vários dias assim?',
  options: ['Não', 'Sim'],
  questions: [
    'Você estava com tanta euforia que os outros se preocuparam.',
    'Você arranjou brigas por nada.',
    'Você acreditava que nada era grande demais para você.',
    'Poucas horas na cama bastavam, e você acordava com energia.',
    'As palavras jorravam de você, e mais ninguém conseguia falar.',
    'Suas ideias vinham mais rápido do que você conseguia seguir.',
    'Qualquer coisinha afastava você do que tinha começado.',
    'Você tinha força por duas pessoas.',
    'Até o meio-dia, você tinha feito o que normalmente leva uma semana.',
    'Você falava com qualquer estranho e enchia todas as noites.',
    'Seu desejo de sexo era difícil de satisfazer.',
    'Você fez coisas que depois achou imprudentes.',
    'Você comprou coisas que não podia pagar.',
    { text: 'As coisas a que você disse sim fizeram parte da mesma época?', lead: '' },
    {
      text: 'Quantos problemas essa época trouxe a você?',
      lead: '',
      options: ['Nenhum', 'Poucos', 'Bastantes', 'Muitíssimos'],
    },
  ],
} satisfies Questionnaire;
