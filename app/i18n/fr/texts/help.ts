/*
 * Holds the French wording for the help search, for writing to the team when no answer turns up,
 * and for the labels of the kinds of content a pathway offers.
 */
import type english from '@/i18n/en/texts/help';

/**
 * `help_questions` carries both number forms, singular first: 1 gives "1 question", 4 gives "4
 * questions". The " | " between them must stay.
 */
export default {
  help_search: 'Que cherchez-vous ?',
  help_questions: '{count} question | {count} questions',
  help_stuck: 'Pas de réponse ?',
  help_stuck_note: 'Dites-nous ce qui s’est passé',
  help_write: 'Nous écrire',
  help_none_hint: 'Essayez un seul mot, par exemple « rappel », ou écrivez-nous.',
  partner_offer: 'Offre partenaire',
  pathway_sound: 'Ambiance sonore',
  pathway_assessment: 'Auto-évaluation',
  pathway_prompt: 'Idée d’écriture',
  pathway_exercise: 'Exercice',
  pathway_library: 'Vos médicaments',
  pathway_library_note: 'Leur effet, et ce qui va avec',
} satisfies Partial<Record<keyof typeof english, string>>;
