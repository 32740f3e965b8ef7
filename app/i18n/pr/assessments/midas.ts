import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Nos últimos três meses, por causa de dor de cabeça',
  options: ['Nenhum', '1 dia', '2 dias', '3 dias', 'Mais'],
  questions: [
    'Em quantos dias a dor de cabeça impediu você de ir ao trabalho ou à escola?',
    'Em quantos outros dias você trabalhou ou estudou, mas rendeu pouco?',
    'Em quantos dias lavar, cozinhar e limpar tiveram de esperar?',
    'Em quantos outros dias você fez pouca coisa em casa?',
    'Em quantos dias você cancelou algo que esperava com alegria?',
  ],
} satisfies Questionnaire;
