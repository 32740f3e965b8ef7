import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'No seu dia a dia',
  options: ['Não consigo', 'Só com ajuda', 'Sem ajuda'],
  questions: [
    'Você telefona para as pessoas?',
    'Você compra o que precisa?',
    'Você prepara suas refeições?',
    'Você mantém sua casa limpa?',
    'Você lava sua roupa?',
    'Você chega a lugares longe demais para ir a pé?',
    'Você toma seus medicamentos como deve?',
    'Você cuida do seu dinheiro e das suas contas?',
  ],
} satisfies Questionnaire;
