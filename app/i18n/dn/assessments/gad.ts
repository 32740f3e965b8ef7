import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'I de seneste to uger',
  options: ['Aldrig', 'Af og til', 'Ofte', 'Næsten altid'],
  questions: [
    'Hvor tit var dine nerver tyndslidte?',
    'Hvor tit kørte en bekymring rundt i hovedet, selv om du havde fået nok af den?',
    'Hvor tit fandt du noget at bekymre dig om overalt?',
    'Hvor tit var det umuligt for dig at koble af, selv i et stille øjeblik?',
    'Hvor tit var du så urolig indeni, at du måtte rejse dig og gå rundt?',
    'Hvor tit gik andre dig hurtigt på nerverne?',
    'Hvor tit så du en katastrofe komme uden at vide hvilken?',
  ],
} satisfies Questionnaire;
