import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Depois de uma experiência muito ruim: quanto isto incomodou você no último mês?',
  options: [
    'Não incomodou',
    'Incomodou um pouco',
    'Incomodou moderadamente',
    'Incomodou muito',
    'Foi quase insuportável',
  ],
  questions: [
    'Imagens do que aconteceu que vieram sem você querer',
    'Pesadelos',
    'Momentos em que parecia estar acontecendo de novo',
    'A dor quando algo lembrava o que aconteceu',
    'O alarme do corpo assim que algo tocava no assunto',
    'Afastar o que você sente sobre o que aconteceu',
    'Evitar pessoas, lugares ou conversas que têm a ver com o que aconteceu',
    'Partes do que aconteceu que faltam na sua memória',
    'O pensamento de que o mundo é ruim, ou de que você é',
    'A pergunta sobre de quem é a culpa',
    'Sentimentos sombrios que não passavam',
    'Nenhuma vontade do que você gostava antes',
    'Um muro entre você e os outros',
    'Nenhum espaço para alegria ou amor',
    'Perder a paciência',
    'Coisas imprudentes que antes você não faria',
    'Vigiar cada porta e cada estranho',
    'Levar um susto a cada barulho',
    'Pensamentos que não ficam em uma coisa só',
    'Noites em que você não consegue dormir',
  ],
} satisfies Questionnaire;
