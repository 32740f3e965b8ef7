import type english from '@/i18n/en/texts/help';

export default {
  help_search: 'Come possiamo aiutarti?',
  help_questions: '1 domanda | {count} domande',
  help_stuck: 'Ancora dubbi?',
  help_stuck_note: 'Raccontaci che cosa è successo',
  help_write: 'Scrivici',
  help_none_hint: 'Prova con una sola parola, come “promemoria”, o scrivici.',
  partner_offer: 'Offerta di un partner',
  pathway_sound: 'Suono',
  pathway_assessment: 'Questionario',
  pathway_prompt: 'Spunto per scrivere',
  pathway_exercise: 'Esercizio',
  pathway_library: 'I tuoi farmaci',
  pathway_library_note: 'Che cosa fanno e che cosa va bene insieme',
} satisfies Partial<Record<keyof typeof english, string>>;
