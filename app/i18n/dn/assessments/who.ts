import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'I de seneste to uger',
  options: ['Altid', 'Næsten altid', 'Ofte', 'Nogle gange', 'Sjældent', 'Aldrig'],
  questions: [
    'Hvor tit var du i godt humør?',
    'Hvor tit var du rolig og tilpas med dig selv?',
    'Hvor tit havde du lyst til at stå op og gøre noget?',
    'Hvor tit havde din nattesøvn gjort dig godt?',
    'Hvor tit bød en dag på noget, der betød noget for dig?',
  ],
} satisfies Questionnaire;
