import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Depois de uma experiência muito ruim: quanto isto incomodou você no último mês?',
  options: ['Nada', 'Um pouco', 'Dava para notar', 'Muito', 'Quase insuportável'],
  questions: [
    'Imagens dela que vieram sem convite',
    'Pesadelos',
    'Momentos em que você estava nela de novo',
    'A dor quando algo levava de volta a ela',
    'O alarme do corpo assim que algo tocava no assunto',
    'Afastar o que você sente sobre ela',
    'Desvios de pessoas, lugares ou conversas que têm a ver com ela',
    'Lacunas no que você sabe dela',
    'O pensamento de que o mundo é ruim, ou você é',
    'A pergunta de quem é a culpa',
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
