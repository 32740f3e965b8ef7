import type { Questionnaire } from '..';

export default {
  lead: 'In the last three months, because of headaches',
  options: ['None', '1 day', '2 days', '3 days', 'More'],
  questions: [
    'How many days did you stay away from work or school?',
    'How many more days did you get only half of your work there done, or less?',
    'How many days did you do nothing at home?',
    'How many more days did you get only half of it done at home, or less?',
    'How many days did you miss something nice with family or friends?',
  ],
} satisfies Questionnaire;
