import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'In the last week',
  ends: ['Not at all', 'Unbearably'],
  questions: [
    'How tired and worn out were you?',
    'How much did your neck, your back or your hips hurt?',
    'How much were other joints swollen, or hurt?',
    'How much did places hurt when something pressed on them?',
    'How stiff were you after getting up?',
    { text: 'How long did you stay stiff?', ends: ['Not at all', 'Two hours or more'] },
  ],
} satisfies Questionnaire;
