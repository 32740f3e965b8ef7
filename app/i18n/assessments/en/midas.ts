import type { Questionnaire } from '..';

export default {
  lead: 'In the last three months, because of headaches',
  options: ['None', '1 day', '2 days', '3 days', 'More'],
  questions: [
    'How many days did you call in sick?',
    'How many other days did you work or learn, but got little done?',
    'How many days did washing, cooking and cleaning have to wait?',
    'How many other days did you get little done at home?',
    'How many days did you cancel something that you had looked forward to?',
  ],
} satisfies Questionnaire;
