import { flavourConstants } from '@/config/flavourConstants';

const { APP_NAME } = flavourConstants;

export default {
  Mark_as_Taken: 'Mark as taken',
  // The name isn’t told: a question mark stands between the two.
  mark_taken_message_1: 'This isn’t due yet. Did you take it already',
  mark_taken_message__2: 'Then we’ll mark it as done early.',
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
  // The Today tab
  today_progress: '{done} of {all} done',
  today_choose_day: 'Choose another day',
  today_ask_symptom: 'How strong is it now?',
  today_ask_measurement: 'What’s the value now?',
  today_whole_plan: 'Everything planned for this time',
  today_done_at: 'Done at {time}',
  today_undo: 'Undo',
  today_last_value: 'Last time: {value}, {date}',
  today_empty_title: 'Nothing due today',
  today_empty_title_other: 'Nothing due on this day',
  today_empty_message: 'Add a medication or a symptom and choose when you’d like to be reminded.',
  today_no_plan_title: 'Your day starts with a plan',
  today_no_plan_message: 'Make a care plan, and everything you want to remember shows up here.',
  today_add_reminder: 'Add a reminder',
  today_first_visit: 'Everything you planned for the day stands here. Tap the circle when you’ve done it.',
  today_filter: 'Show only',
  today_log_now: 'Log now',
  today_add_to_plan: 'Add to your plan',
  today_yesterday: 'Yesterday',
  today_all_taken_day: 'everything done',
  today_add_title: 'What would you like to add?',
  today_not_a_number: 'Please enter a number, such as 70.5.',
};
