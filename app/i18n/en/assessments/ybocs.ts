import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'In the last week',
  options: ['None', 'A little', 'Quite a lot', 'A great deal'],
  questions: [
    'How much time went into thoughts that you don’t want?',
    'How much strength did these thoughts cost you, at work or with others?',
    'How much worry did these thoughts give you?',
    'How much attention did you give them?',
    'How much power did they have over you?',
    'How much time went into things that you had to do again and again?',
    'How much strength did these rituals cost you, at work or with others?',
    'How much fear would there be if somebody kept you from them?',
    'How much room did you give the urge?',
    'How much power did the urge have over you?',
  ],
} satisfies Questionnaire;
