import type english from '@/i18n/en/texts/help';

export default {
  help_search: 'Hva kan vi hjelpe deg med?',
  help_questions: '1 spørsmål | {count} spørsmål',
  help_stuck: 'Står du fast?',
  help_stuck_note: 'Fortell oss hva som skjedde',
  help_write: 'Skriv til oss',
  help_none_hint: 'Prøv ett enkelt ord, for eksempel «påminnelse», eller skriv til oss.',
  partner_offer: 'Partnertilbud',
  pathway_sound: 'Lydbilde',
  pathway_assessment: 'Selvtest',
  pathway_prompt: 'Skriveidé',
  pathway_exercise: 'Øvelse',
  pathway_library: 'Medisinene dine',
  pathway_library_note: 'Hva de gjør, og hva som passer med dem',
} satisfies Partial<Record<keyof typeof english, string>>;
