import type { Questionnaire } from '@/i18n/assessments';

export default {
  forms: ['Det gjelder en voksen', 'Det gjelder et barn'],
  questions: [
    {
      text: 'Hvordan ser en vanlig dag ut?',
      options: [
        'På jobb eller opptatt, som alltid',
        'Hjemme, men ikke i stand til å jobbe',
        'Under pleie av andre',
      ],
    },
    {
      text: 'Hvor mye merkes sykdommen?',
      options: ['Ingenting', 'Litt, men hverdagen går som vanlig', 'Mer, og hverdagen krever anstrengelse'],
    },
    {
      text: 'Hvor mye hjelp trengs hjemme?',
      options: ['Ingen', 'Noe, av og til', 'Mye, og ofte en lege også'],
    },
    {
      text: 'Hvor mye pleie trengs?',
      options: [
        'Spesiell pleie, også hjemme',
        'Pleie i sengen døgnet rundt',
        'Behandling på sykehus, med stor svakhet',
        'Omsorg i livets siste tid',
      ],
    },
  ],
  others: [
    {
      text: 'Hvordan tilbringer barnet dagen?',
      options: ['Leker og løper som andre', 'Oppe og i gang, men leker mindre', 'For det meste i sengen'],
    },
    {
      text: 'Hvordan går det å løpe rundt?',
      options: ['Som alltid', 'Ikke helt så vilt som før', 'Bra, men barnet blir fortere trøtt'],
    },
    {
      text: 'Hva leker barnet?',
      options: [
        'Alt, men i kortere tid',
        'For det meste stille leker, sjelden aktive',
        'Bare stille leker, og ligger ofte',
      ],
    },
    {
      text: 'Hva er igjen av leken?',
      options: [
        'Stille leker i sengen',
        'Stille leker med mye hjelp',
        'Å se på at andre leker',
        'Ingenting, og barnet våkner nesten ikke',
      ],
    },
  ],
} satisfies Questionnaire;
