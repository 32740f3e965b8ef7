/*
 * Provides the Spanish texts for the help search and for writing to the team, along with the
 * labels for the kinds of content in a pathway. They are merged with the other Spanish texts in
 * the index of this folder, and the English file is imported for its keys alone.
 */
import type english from '@/i18n/en/texts/help';

/**
 * `help_questions` has a singular and a plural form: a count of 1 gives "1 pregunta", a count of 4
 * gives "4 preguntas". The example word in `help_none_hint` is shown after a search without
 * results, so it should be one that finds something in the Spanish help. A key may be missing, but
 * a misspelled one fails the check against English.
 */
export default {
  help_search: '¿En qué podemos ayudarte?',
  help_questions: '1 pregunta | {count} preguntas',
  help_stuck: '¿Sigues con dudas?',
  help_stuck_note: 'Cuéntanos qué pasó',
  help_write: 'Escríbenos',
  help_none_hint: 'Prueba con una sola palabra, como “recordatorio”, o escríbenos.',
  partner_offer: 'Oferta de un socio',
  pathway_sound: 'Sonido',
  pathway_assessment: 'Autoevaluación',
  pathway_prompt: 'Idea para escribir',
  pathway_exercise: 'Ejercicio',
  pathway_library: 'Tu medicación',
  pathway_library_note: 'Qué hace y qué combina con ella',
} satisfies Partial<Record<keyof typeof english, string>>;
