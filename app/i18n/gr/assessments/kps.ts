import type { Questionnaire } from '@/i18n/assessments';

export default {
  forms: ['Es geht um einen Erwachsenen', 'Es geht um ein Kind'],
  questions: [
    {
      text: 'Wie sieht ein normaler Tag aus?',
      options: [
        'Bei der Arbeit oder beschäftigt wie immer',
        'Zu Hause, aber nicht arbeitsfähig',
        'In der Pflege anderer',
      ],
    },
    {
      text: 'Wie viel ist von der Krankheit zu merken?',
      options: ['Nichts', 'Ein wenig, aber der Alltag läuft wie gewohnt', 'Mehr, und der Alltag kostet Mühe'],
    },
    {
      text: 'Wie viel Hilfe braucht es zu Hause?',
      options: ['Keine', 'Etwas, ab und zu', 'Viel, und oft auch einen Arzt'],
    },
    {
      text: 'Wie viel Pflege braucht es?',
      options: [
        'Besondere Pflege, auch zu Hause',
        'Pflege im Bett rund um die Uhr',
        'Behandlung im Krankenhaus, bei großer Schwäche',
        'Begleitung auf dem letzten Weg',
      ],
    },
  ],
  others: [
    {
      text: 'Wie verbringt das Kind den Tag?',
      options: ['Spielt und tobt wie andere', 'Ist auf den Beinen, spielt aber weniger', 'Meistens im Bett'],
    },
    {
      text: 'Wie klappt das Toben?',
      options: ['Wie immer', 'Nicht ganz so wild wie früher', 'Gut, aber das Kind wird eher müde'],
    },
    {
      text: 'Was spielt das Kind?',
      options: [
        'Alles, aber kürzer',
        'Meist ruhige Spiele, selten bewegte',
        'Nur ruhige Spiele, oft im Liegen',
      ],
    },
    {
      text: 'Was ist vom Spielen geblieben?',
      options: [
        'Ruhige Spiele im Bett',
        'Ruhige Spiele mit viel Hilfe',
        'Anderen beim Spielen zusehen',
        'Nichts, und das Kind wacht kaum auf',
      ],
    },
  ],
} satisfies Questionnaire;
