import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'På en almindelig dag',
  questions: [
    {
      text: 'Hvordan går det med at spise?',
      options: ['Andre må made mig', 'Andre skærer maden ud eller hjælper lidt', 'Jeg spiser selv'],
    },
    { text: 'Hvordan går det med at bade?', options: ['Med hjælp', 'Uden hjælp'] },
    { text: 'Hvordan går det med at rede hår og børste tænder?', options: ['Med hjælp', 'Uden hjælp'] },
    {
      text: 'Hvordan går det med at tage tøj på?',
      options: [
        'En anden gør det for mig',
        'Jeg klarer cirka halvdelen selv',
        'Uden hjælp, også snørebånd og knapper',
      ],
    },
    {
      text: 'Har du kontrol over din afføring?',
      options: ['Nej', 'For det meste, med et uheld af og til', 'Ja'],
    },
    {
      text: 'Har du kontrol over din blære?',
      options: ['Nej, eller jeg har kateter', 'For det meste, med et uheld af og til', 'Ja'],
    },
    {
      text: 'Hvordan klarer du dig på toilettet?',
      options: ['En anden må gøre det meste', 'Med lidt hjælp', 'Uden hjælp'],
    },
    {
      text: 'Hvordan kommer du fra sengen over i en stol?',
      options: ['Slet ikke', 'Andre må løfte mig', 'Med en hånd eller et ord til hjælp', 'Uden hjælp'],
    },
    {
      text: 'Hvordan kommer du fra rum til rum?',
      options: [
        'Slet ikke',
        'I kørestol, uden hjælp',
        'Til fods, med en ved siden af',
        'Til fods, uden hjælp',
      ],
    },
    {
      text: 'Hvordan kommer du op ad en trappe?',
      options: ['Slet ikke', 'Med hjælp', 'Uden hjælp'],
    },
  ],
} satisfies Questionnaire;
