import type english from '@/i18n/en/texts/help';

export default {
  help_search: 'Em que podemos ajudar?',
  help_questions: '{count} pergunta | {count} perguntas',
  help_stuck: 'Ainda precisa de ajuda?',
  help_stuck_note: 'Conte o que aconteceu',
  help_write: 'Escreva para nós',
  help_none_hint: 'Tente uma só palavra, como “lembrete”, ou escreva para nós.',
  partner_offer: 'Oferta de parceiro',
  pathway_sound: 'Som',
  pathway_assessment: 'Autoavaliação',
  pathway_prompt: 'Ideia para o diário',
  pathway_exercise: 'Exercício',
  pathway_library: 'Sua medicação',
  pathway_library_note: 'O que fazem e o que combina com eles',
} satisfies Partial<Record<keyof typeof english, string>>;
