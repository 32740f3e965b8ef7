import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Den siste uken',
  ends: ['Ikke i det hele tatt', 'Uutholdelig'],
  questions: [
    'Hvor trøtt og sliten var du?',
    'Hvor vondt hadde du i nakken, ryggen eller hoftene?',
    'Hvor hovne eller vonde var andre ledd?',
    'Hvor vondt gjorde det når noe trykket på ømme steder?',
    'Hvor stiv var du etter at du hadde stått opp?',
    { text: 'Hvor lenge var du stiv?', ends: ['Ikke i det hele tatt', 'To timer eller mer'] },
  ],
} satisfies Questionnaire;
