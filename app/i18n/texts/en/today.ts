import { flavourConstants } from '@/config/flavourConstants';

const { APP_NAME } = flavourConstants;

export default {
  Mark_as_Taken: 'Mark as taken',
  // The name isn’t told: a question mark stands between the two.
  mark_taken_message_1: 'This isn’t due yet. Did you take it already',
  mark_taken_message__2: 'We’ll log it with the time it was planned for.',
  uncheck_message: 'Are you sure you want to uncheck this?',
  taken_at: 'Taken at',
  Snooze: 'Remind me later',
  // How to take a medication
  without_instructions: 'No instructions',
  before_food: 'Before food',
  with_food: 'With food',
  after_food: 'After food',
  before_bedtime: 'Before bedtime',
  // Rating and sharing
  rate_me_title: `Are you happy with ${APP_NAME}?`,
  rate_me_message: 'A short rating helps other people find us.',
  rate_me_btn_2: 'Rate the app',
  quick_survey: 'Quick Survey',
  share_quote_source: `From the ${APP_NAME} Health App, get it for free from: `,
  speackwithadoctor: 'Speak with a doctor',
  quick_log_failed: 'There is some issue please try again later.',
};
