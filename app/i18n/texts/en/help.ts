export default {
  help_search: 'What can we help you with?',
  help_questions: '1 question | {count} questions',
  help_stuck: 'Still stuck?',
  help_stuck_note: 'Tell us what happened',
  help_write: 'Write to us',
  help_none_hint: 'Try a single word, such as “reminder”, or write to us.',
  // Beside a link for which we are paid
  partner_offer: 'Partner offer',
};
