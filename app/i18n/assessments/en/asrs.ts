/*
 * Holds the English texts of a questionnaire about attention and restlessness, whose 18 plain
 * questions all share one lead and one list of five options.
 */
import type { Questionnaire } from '..';

/**
 * Translations must keep the order of questions and options, because answers are matched to the
 * scoring by place: "Never" is option 0 and "Nearly always" is option 4. Swapping two questions
 * would go unnoticed by the test, which compares only counts and looks for repeats.
 */
export default {
  lead: 'In the last half year',
  options: ['Never', 'Seldom', 'Now and then', 'Often', 'Nearly always'],
  questions: [
    'How often is something almost done, and then the last bit stays undone?',
    'How often do you not know where to begin, because a task has many parts?',
    'How often do you forget what was agreed, or what was due?',
    'How often do you put off what needs a lot of thinking?',
    'How often do your hands or feet find something to do while you have to sit?',
    'How often are you wound up and can’t find the switch?',
    'How often do slips get into your work because it is hard or dull?',
    'How often is your mind elsewhere when something is always the same?',
    'How often do you miss what somebody has just told you?',
    'How often do you search for things that you have put somewhere yourself?',
    'How often do sounds and movements around you take you away from what you are doing?',
    'How often do you get up where others stay in their seats?',
    'How often is there an unrest in you?',
    'How often can’t you come to rest, though the evening is yours?',
    'How often do you notice that only you have been talking?',
    'How often do you say the last words of somebody else’s sentence?',
    'How often is it hard for you to stand in a queue?',
    'How often do you burst in while others are busy?',
  ],
} satisfies Questionnaire;
