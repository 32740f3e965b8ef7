import type { Questionnaire } from '..';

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
    'You began far more things than you normally do.',
    'You looked for company at any hour, at night too.',
    'Sex was on your mind far more than normally.',
    'You did things that you found reckless later.',
    'You bought things that you couldn’t afford.',
    { text: 'Did several of these come together?', lead: '' },
    {
      text: 'How hard did it make things at work, at home or with money?',
      lead: '',
      options: ['Not at all', 'A little', 'Clearly', 'Very'],
    },
  ],
} satisfies Questionnaire;
