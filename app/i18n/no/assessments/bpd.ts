import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Ja', 'Nei'],
  questions: [
    'Ender det gang på gang med at du går sint fra noen du er glad i?',
    'Har det vært en dag da du skadet deg selv, eller ønsket å dø?',
    'Gir du etter for innfall og betaler for det dagen etter?',
    'Snur humøret ditt flere ganger om dagen?',
    'Får du raserianfall som skremmer deg eller andre?',
    'Mistenker du ofte at andre vil deg vondt?',
    'Virker verden noen ganger som en kulisse for deg?',
    'Kjenner du ofte en tomhet som er umulig å fylle?',
    'Er det vanskelig for deg å si hva slags menneske du er?',
    'Ville du gjort nesten hva som helst for å slippe å bli forlatt?',
  ],
} satisfies Questionnaire;
