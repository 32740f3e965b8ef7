import type { Questionnaire } from '@/i18n/assessments';

export default {
  forms: ['Det handler om en voksen', 'Det handler om et barn'],
  questions: [
    {
      text: 'Hvordan ser en normal dag ud?',
      options: [
        'På arbejde eller i gang som altid',
        'Hjemme, men ikke i stand til at arbejde',
        'I andres pleje',
      ],
    },
    {
      text: 'Hvor meget mærkes der til sygdommen?',
      options: ['Intet', 'Lidt, men hverdagen går som normalt', 'Mere, og hverdagen er anstrengende'],
    },
    {
      text: 'Hvor meget hjælp skal der til derhjemme?',
      options: ['Ingen', 'Noget, af og til', 'Meget, og tit også en læge'],
    },
    {
      text: 'Hvor meget pleje skal der til?',
      options: [
        'Særlig pleje, også derhjemme',
        'Pleje i sengen døgnet rundt',
        'Behandling på hospital, meget svækket',
        'Omsorg i livets sidste tid',
      ],
    },
  ],
  others: [
    {
      text: 'Hvordan går barnets dag?',
      options: ['Leger og løber som andre børn', 'Er oppe, men leger mindre', 'Ligger mest i sengen'],
    },
    {
      text: 'Hvordan går det med at løbe omkring?',
      options: ['Som altid', 'Ikke helt så vildt som før', 'Godt, men barnet bliver hurtigere træt'],
    },
    {
      text: 'Hvad leger barnet?',
      options: ['Alt, i kortere tid', 'Mest stille lege, sjældent aktive', 'Kun stille lege, ligger tit ned'],
    },
    {
      text: 'Hvad er der tilbage af legen?',
      options: [
        'Stille lege i sengen',
        'Stille lege med megen hjælp',
        'Ser på, at andre leger',
        'Intet, og barnet vågner næsten ikke',
      ],
    },
  ],
} satisfies Questionnaire;
