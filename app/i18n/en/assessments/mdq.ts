import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Was there ever a time of several days like this?',
  options: ['No', 'Yes'],
  questions: [
    'You were in such high spirits that others were worried.',
    'You picked quarrels over nothing.',
    'You believed that nothing was too big for you.',
    'A few hours in bed were enough, and you were fresh.',
    'The words poured out of you, and nobody else got a turn.',
    'Your ideas came faster than you could follow.',
    'Every little thing drew you away from what you had begun.',
    'You had strength for two.',
    'By noon you had done what normally takes a week.',
    'You talked to every stranger and filled every evening.',
    'Your wish for sex was hard to satisfy.',
    'You did things that you found reckless later.',
    'You bought things that you couldn’t afford.',
    { text: 'Were the things you said yes to all part of one time?', lead: '' },
    {
      text: 'How much trouble did that time bring you?',
      lead: '',
      options: ['None', 'A little', 'Quite a lot', 'A great deal'],
    },
  ],
} satisfies Questionnaire;
