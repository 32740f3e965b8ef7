import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'De siste to ukene',
  options: ['Alltid', 'Nesten alltid', 'Ofte', 'Noen ganger', 'Sjelden', 'Aldri'],
  questions: [
    'Hvor ofte var du i godt humør?',
    'Hvor ofte følte du deg i fred med deg selv?',
    'Hvor ofte hadde du lyst til å stå opp og gjøre noe?',
    'Hvor ofte hadde natten gjort deg godt?',
    'Hvor ofte hadde en dag noe i seg som du brydde deg om?',
  ],
} satisfies Questionnaire;
