import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Ja', 'Nei'],
  questions: [
    'Skilles du gang på gang i sinne fra mennesker du er glad i?',
    'Har det vært en dag da du skadet deg selv, eller ville dø?',
    'Gir du etter for innfall og betaler for det dagen etter?',
    'Snur humøret ditt flere ganger om dagen?',
    'Får du raserianfall som skremmer deg eller andre?',
    'Mistenker du ofte at andre vil deg vondt?',
    'Virker verden noen ganger som en kulisse for deg?',
    'Er det ofte et hull i deg som ingenting fyller?',
    'Er det vanskelig for deg å si hva slags menneske du er?',
    'Ville du gjort nesten hva som helst for at ingen skal forlate deg?',
  ],
} satisfies Questionnaire;
