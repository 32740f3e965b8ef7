import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'I hverdagen din',
  options: ['Ikke i det hele tatt', 'Bare med hjelp', 'Selv'],
  questions: [
    'Ringer du til folk?',
    'Handler du det du trenger?',
    'Lager du måltidene dine?',
    'Holder du hjemmet ditt rent?',
    'Vasker du klærne dine?',
    'Kommer du deg til steder som er for langt unna til å gå?',
    'Tar du medisinene dine som du skal?',
    'Ordner du med penger og regninger?',
  ],
} satisfies Questionnaire;
