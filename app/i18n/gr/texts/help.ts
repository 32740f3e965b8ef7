import type english from '@/i18n/en/texts/help';

export default {
  help_search: 'Wobei können wir dir helfen?',
  help_questions: '1 Frage | {count} Fragen',
  help_stuck: 'Kommst du nicht weiter?',
  help_stuck_note: 'Sag uns, was passiert ist',
  help_write: 'Schreib uns',
  help_none_hint: 'Versuch es mit einem einzelnen Wort, zum Beispiel „Erinnerung“, oder schreib uns.',
  partner_offer: 'Partnerangebot',
  pathway_sound: 'Klang',
  pathway_assessment: 'Selbsttest',
  pathway_prompt: 'Schreibimpuls',
  pathway_exercise: 'Übung',
  pathway_library: 'Deine Medikamente',
  pathway_library_note: 'Was sie tun und was dazu passt',
} satisfies Partial<Record<keyof typeof english, string>>;
