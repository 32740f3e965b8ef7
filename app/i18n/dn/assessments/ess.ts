import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Ville du døse hen her?',
  options: ['Aldrig', 'Måske', 'Sandsynligvis', 'Næsten helt sikkert'],
  questions: [
    'I en lænestol med en bog',
    'Foran en film derhjemme',
    'Til en koncert eller et foredrag',
    'I en bus eller et tog, langt hjemmefra',
    'På sofaen om eftermiddagen',
    'Mens du sludrer med en anden',
    'Tilbage ved skrivebordet efter en god frokost',
    'Bag rattet, mens du venter for rødt',
  ],
} satisfies Questionnaire;
