import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Det siste halve året',
  options: ['Aldri', 'Sjelden', 'Av og til', 'Ofte', 'Nesten alltid'],
  questions: [
    'Hvor ofte er noe nesten ferdig, og så blir den siste biten liggende?',
    'Hvor ofte er det vanskelig å vite hvor du skal begynne, fordi en oppgave har mange deler?',
    'Hvor ofte glemmer du det som var avtalt, eller det som skulle vært gjort?',
    'Hvor ofte gjør du småting først, for å slippe å begynne på det vanskelige?',
    'Hvor ofte fikler du med en penn eller tripper med foten?',
    'Hvor ofte er du som skrudd på, uten å finne bryteren?',
    'Hvor ofte finner du unødvendige feil i arbeidet ditt?',
    'Hvor ofte er tankene dine et annet sted når noe alltid er likt?',
    'Hvor ofte går du glipp av det noen nettopp har sagt til deg?',
    'Hvor ofte leter du etter ting du selv har lagt et sted?',
    'Hvor ofte mister du tråden fordi noen snakker i naborommet eller en bil kjører forbi?',
    'Hvor ofte reiser du deg der andre blir sittende?',
    'Hvor ofte har du en uro i deg som nekter å gi seg?',
    'Hvor ofte er det vanskelig å finne ro, selv om kvelden er din?',
    'Hvor ofte merker du at det bare er du som har snakket?',
    'Hvor ofte sier du de siste ordene i en setning for en annen?',
    'Hvor ofte er det vanskelig for deg å stå i kø?',
    'Hvor ofte forstyrrer du noen i arbeidet med noe som kunne ha ventet?',
  ],
} satisfies Questionnaire;
