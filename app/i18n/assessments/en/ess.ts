/*
 * Holds eight English situations that are no questions by themselves: the lead asks the question,
 * and the four options rise from "Never" to "Almost certainly".
 */
import type { Questionnaire } from '..';

export default {
  lead: 'Would you doze off here?',
  options: ['Never', 'Perhaps', 'Probably', 'Almost certainly'],
  questions: [
    'In an armchair with a book',
    'In front of a film at home',
    'At a long talk or in the theatre',
    'In the passenger seat on a long drive',
    'On the sofa in the afternoon',
    'While you chat with somebody',
    'At the table when lunch is over',
    'At the wheel, waiting at a red light',
  ],
} satisfies Questionnaire;
