import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Ville du duppet av her?',
  options: ['Aldri', 'Kanskje', 'Sannsynligvis', 'Nesten sikkert'],
  questions: [
    'I en lenestol med en bok',
    'Foran en film hjemme',
    'På en konsert eller et foredrag',
    'På buss eller tog, langt hjemmefra',
    'På sofaen om ettermiddagen',
    'Mens du prater med noen',
    'Tilbake ved pulten etter en god lunsj',
    'Bak rattet, mens du venter på rødt lys',
  ],
} satisfies Questionnaire;
