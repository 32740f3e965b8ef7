import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'In una giornata normale',
  questions: [
    {
      text: 'Come va quando mangi?',
      options: [
        'Qualcuno deve imboccarmi',
        'Qualcuno mi taglia il cibo o mi aiuta un po’',
        'Mangio senza aiuto',
      ],
    },
    { text: 'Come fai il bagno o la doccia?', options: ['Con l’aiuto di qualcuno', 'Senza aiuto'] },
    { text: 'Come ti pettini e ti lavi i denti?', options: ['Con l’aiuto di qualcuno', 'Senza aiuto'] },
    {
      text: 'Come ti vesti?',
      options: ['Lo fa qualcun altro', 'Ne faccio circa la metà', 'Senza aiuto, anche lacci e bottoni'],
    },
    {
      text: 'Controlli l’intestino?',
      options: ['No', 'Quasi sempre, con qualche incidente ogni tanto', 'Sì'],
    },
    {
      text: 'Controlli la vescica?',
      options: ['No, o ho un catetere', 'Quasi sempre, con qualche incidente ogni tanto', 'Sì'],
    },
    {
      text: 'Come te la cavi quando vai al gabinetto?',
      options: ['Quasi tutto deve farlo qualcun altro', 'Con un po’ di aiuto', 'Senza aiuto'],
    },
    {
      text: 'Come passi dal letto a una sedia?',
      options: [
        'Non ci riesco',
        'Qualcuno deve sollevarmi',
        'Con una mano o una parola di aiuto',
        'Senza aiuto',
      ],
    },
    {
      text: 'Come vai da una stanza all’altra?',
      options: [
        'Non ci riesco',
        'In sedia a rotelle, senza aiuto',
        'A piedi, con qualcuno accanto',
        'A piedi, senza aiuto',
      ],
    },
    {
      text: 'Come sali una rampa di scale?',
      options: ['Non ci riesco', 'Con l’aiuto di qualcuno', 'Senza aiuto'],
    },
  ],
} satisfies Questionnaire;
