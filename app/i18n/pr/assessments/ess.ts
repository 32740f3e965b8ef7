import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Você cochilaria aqui?',
  options: ['Nunca', 'Talvez', 'Provavelmente', 'Quase com certeza'],
  questions: [
    'Em uma poltrona, com um livro',
    'Em casa, diante de um filme',
    'Em um concerto ou uma palestra',
    'Em um ônibus ou trem, longe de casa',
    'No sofá, à tarde',
    'Enquanto conversa com alguém',
    'De volta à mesa de trabalho, depois de um bom almoço',
    'Ao volante, esperando em um sinal vermelho',
  ],
} satisfies Questionnaire;
