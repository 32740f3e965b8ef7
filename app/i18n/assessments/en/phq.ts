import type { Questionnaire } from '..';

export default {
  lead: 'In the last two weeks',
  options: ['Never', 'On a few days', 'On most days', 'Every day, or nearly'],
  questions: [
    'How often did things that you normally like leave you cold?',
    'How often did you feel sad, or as if nothing would get better?',
    'How often did your nights do you no good, because you slept badly or far too long?',
    'How often did you lack the strength for ordinary things?',
    'How often was eating difficult: no appetite, or more than is good for you?',
    'How often were you disappointed in yourself?',
    'How often did your thoughts slip away from what you were doing?',
    'How often were you much slower than usual, or unable to keep still?',
    'How often did you think of doing something to yourself, or wish not to live any more?',
  ],
} satisfies Questionnaire;
