import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'In the last three months, because of headaches',
  options: ['None', '1 day', '2 days', '3 days', 'More'],
  questions: [
    'On how many days did headaches keep you from work or school?',
    'On how many other days did you work or study, but get little done?',
    'On how many days did washing, cooking and cleaning have to wait?',
    'On how many other days did you get little done at home?',
    'On how many days did you cancel something that you had looked forward to?',
  ],
} satisfies Questionnaire;
