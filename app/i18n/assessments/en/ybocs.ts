import type { Questionnaire } from '..';

export default {
  lead: 'In the last week',
  options: ['Not at all', 'A little', 'Much', 'Very much'],
  questions: [
    'How much of your time went into thoughts that you don’t want?',
    'How much did these thoughts hold you up?',
    'How much pain did these thoughts cause you?',
    'How much did you let yourself be drawn into them?',
    'How much power did they have over you?',
    'How much of your time went into things that you had to do again and again?',
    'How much did these rituals hold you up?',
    'How much fear would there be if somebody kept you from them?',
    'How much did you give in to the urge?',
    'How much power did the urge have over you?',
  ],
} satisfies Questionnaire;
