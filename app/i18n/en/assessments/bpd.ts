import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Yes', 'No'],
  questions: [
    'Do you part in anger from people you love, time after time?',
    'Was there ever a day on which you did yourself harm, or wanted to die?',
    'Do you give in to urges and pay for it the next day?',
    'Does your mood turn several times a day?',
    'Do you have fits of rage that frighten you or others?',
    'Do you often suspect that others mean you harm?',
    'Does the world sometimes seem like a stage set to you?',
    'Is there often a hole in you that nothing fills?',
    'Is it hard for you to say what sort of person you are?',
    'Would you do almost anything so that nobody leaves you?',
  ],
} satisfies Questionnaire;
