import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Alltid', 'Ofte', 'Noen ganger', 'Sjelden', 'Aldri'],
  questions: [
    'Unngår du oppgaver der du må ha med mange mennesker å gjøre?',
    'Holder du avstand til du er sikker på at noen liker deg?',
    'Skjuler du ting for dem som står deg nærmest, av frykt for at de skal le av deg?',
    'Blir en liten bebreidelse sittende i deg i flere dager?',
    'Blir du taus blant folk du ikke kjenner?',
    'Synes du at andre er lettere å like enn deg?',
    'Lar du en sjanse gå fra deg av frykt for å dumme deg ut?',
  ],
} satisfies Questionnaire;
