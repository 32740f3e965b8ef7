import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'På en vanlig dag',
  questions: [
    {
      text: 'Hvordan går det å spise?',
      options: ['Noen må mate meg', 'Noen skjærer opp maten eller hjelper litt', 'Jeg spiser selv'],
    },
    { text: 'Hvordan bader eller dusjer du?', options: ['Med hjelp fra noen', 'Selv'] },
    { text: 'Hvordan steller du håret og pusser tennene?', options: ['Med hjelp fra noen', 'Selv'] },
    {
      text: 'Hvordan kler du på deg?',
      options: ['Noen andre gjør det', 'Jeg gjør omtrent halvparten', 'Selv, også lisser og knapper'],
    },
    {
      text: 'Har du kontroll over avføringen?',
      options: ['Nei', 'For det meste, med et uhell iblant', 'Ja'],
    },
    {
      text: 'Har du kontroll over vannlatingen?',
      options: ['Nei, eller jeg har kateter', 'For det meste, med et uhell iblant', 'Ja'],
    },
    {
      text: 'Hvordan klarer du deg på toalettet?',
      options: ['Noen andre må gjøre det meste', 'Med litt hjelp', 'Selv'],
    },
    {
      text: 'Hvordan kommer du deg fra sengen til en stol?',
      options: ['Ikke i det hele tatt', 'Noen må løfte meg', 'Med en hånd eller et ord til hjelp', 'Selv'],
    },
    {
      text: 'Hvordan kommer du deg fra rom til rom?',
      options: [
        'Ikke i det hele tatt',
        'I rullestol, på egen hånd',
        'Til fots, med noen ved siden av',
        'Til fots, på egen hånd',
      ],
    },
    {
      text: 'Hvordan kommer du deg opp en trapp?',
      options: ['Ikke i det hele tatt', 'Med hjelp fra noen', 'Selv'],
    },
  ],
} satisfies Questionnaire;
