import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'When something hurts',
  options: [
    'It’s never like this',
    'It’s like this at times',
    'It’s often like this',
    'It’s like this every time',
  ],
  questions: [
    'I ask myself over and over when it will be over.',
    'I think that I’m not strong enough for it.',
    'I see no end to it.',
    'It swallows up everything else.',
    'I believe that I won’t last another minute.',
    'I fear that the worst is still to come.',
    'Earlier pain comes back to my mind.',
    'I long for nothing but to be free of it.',
    'My thoughts return to it, whatever I do.',
    'I check again and again how strong it is.',
    'I beg inside for it to end.',
    'I feel at its mercy.',
    'I suspect that something dangerous is behind it.',
  ],
} satisfies Questionnaire;
