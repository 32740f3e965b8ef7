import type english from '@/i18n/en/texts/help';

export default {
  help_search: 'Hvad kan vi hjælpe dig med?',
  help_questions: '{count} spørgsmål',
  help_stuck: 'Kommer du ikke videre?',
  help_stuck_note: 'Fortæl os, hvad der skete',
  help_write: 'Skriv til os',
  help_none_hint: 'Prøv et enkelt ord, f.eks. ”påmindelse”, eller skriv til os.',
  partner_offer: 'Tilbud fra partner',
  pathway_sound: 'Lydbillede',
  pathway_assessment: 'Selvtest',
  pathway_prompt: 'Skriveidé',
  pathway_exercise: 'Øvelse',
  pathway_library: 'Din medicin',
  pathway_library_note: 'Hvad den gør, og hvad der går godt med den',
} satisfies Partial<Record<keyof typeof english, string>>;
