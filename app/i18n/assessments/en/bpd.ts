/*
 * Holds ten English yes-or-no questions about relationships, moods and impulses, with no lead, so
 * `questionAt` returns them without an introduction.
 */
import type { Questionnaire } from '..';

/**
 * "Yes" comes first, at place 0, so reversing the two would turn every answer round.
 */
export default {
  options: ['Yes', 'No'],
  questions: [
    'Are your close relationships stormy, with rows and partings?',
    'Have you ever injured yourself on purpose, or tried to end your life?',
    'Do you follow sudden urges that do you harm, in drinking, eating or shopping for example?',
    'Does your mood turn several times a day?',
    'Do you have fits of rage that frighten you or others?',
    'Do you often suspect that others mean you harm?',
    'Does the world sometimes seem like a stage set to you?',
    'Is there often a hole in you that nothing fills?',
    'Do you often not know what kind of person you are?',
    'Would you do almost anything so that nobody leaves you?',
  ],
} satisfies Questionnaire;
