import type { Questionnaire } from '@/i18n/assessments';

export default {
  forms: ['Si tratta di un adulto', 'Si tratta di un bambino o una bambina'],
  questions: [
    {
      text: 'Com’è una giornata normale?',
      options: [
        'Al lavoro o in piena attività, come sempre',
        'A casa, ma senza poter lavorare',
        'Con la cura di altre persone',
      ],
    },
    {
      text: 'Quanto si nota della malattia?',
      options: [
        'Nulla',
        'Un po’, ma la vita quotidiana va avanti come al solito',
        'Di più, e la vita quotidiana costa fatica',
      ],
    },
    {
      text: 'Quanto aiuto serve a casa?',
      options: ['Nessuno', 'Un po’, ogni tanto', 'Molto, e spesso anche un medico'],
    },
    {
      text: 'Quanta assistenza serve?',
      options: [
        'Assistenza speciale, anche a casa',
        'Assistenza a letto giorno e notte',
        'Cure in ospedale, con grande debolezza',
        'Compagnia nell’ultimo tratto della vita',
      ],
    },
  ],
  others: [
    {
      text: 'Come passa la giornata?',
      options: [
        'Gioca e corre come gli altri',
        'In piedi e in giro, ma gioca di meno',
        'Quasi sempre a letto',
      ],
    },
    {
      text: 'Come va quando corre in giro?',
      options: ['Come sempre', 'Con un po’ meno slancio di prima', 'Bene, ma si stanca prima'],
    },
    {
      text: 'A che cosa gioca?',
      options: [
        'A tutto, per meno tempo',
        'Quasi sempre a giochi tranquilli, di rado a quelli di movimento',
        'Solo a giochi tranquilli, e si sdraia spesso',
      ],
    },
    {
      text: 'Che cosa resta del gioco?',
      options: [
        'Giochi tranquilli a letto',
        'Giochi tranquilli con molto aiuto',
        'Guardare gli altri giocare',
        'Niente, e si sveglia appena',
      ],
    },
  ],
} satisfies Questionnaire;
