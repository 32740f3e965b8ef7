export default {
  help_search: 'What can we help you with?',
  help_questions: '1 question | {count} questions',
  // A heading: the answers didn’t help
  help_stuck: 'Still stuck?',
  help_stuck_note: 'Tell us what happened',
  help_write: 'Write to us',
  help_none_hint: 'Try a single word, such as “reminder”, or write to us.',
  // Beside a link for which we are paid
  partner_offer: 'Partner offer',
  // Pathways: what a card is
  // A sound to relax or fall asleep
  pathway_sound: 'Soundscape',
  pathway_assessment: 'Self-assessment',
  // A question that helps to begin writing
  pathway_prompt: 'Journal prompt',
  // For the body
  pathway_exercise: 'Exercise',
  pathway_library: 'Your medication',
  pathway_library_note: 'What it does, and what goes with it',
};
