import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'An einem gewöhnlichen Tag',
  questions: [
    {
      text: 'Wie klappt das Essen?',
      options: [
        'Jemand muss mir das Essen reichen',
        'Jemand schneidet mir das Essen oder hilft ein wenig',
        'Ich esse allein',
      ],
    },
    { text: 'Wie badest oder duschst du?', options: ['Mit Hilfe', 'Allein'] },
    { text: 'Wie kämmst du dich und putzt dir die Zähne?', options: ['Mit Hilfe', 'Allein'] },
    {
      text: 'Wie ziehst du dich an?',
      options: ['Das macht jemand anders', 'Ich schaffe etwa die Hälfte', 'Allein, auch Schuhe und Knöpfe'],
    },
    {
      text: 'Hast du den Stuhlgang im Griff?',
      options: ['Nein', 'Meistens, mit einem Missgeschick ab und zu', 'Ja'],
    },
    {
      text: 'Hast du die Blase im Griff?',
      options: ['Nein, oder ich habe einen Katheter', 'Meistens, mit einem Missgeschick ab und zu', 'Ja'],
    },
    {
      text: 'Wie kommst du auf der Toilette zurecht?',
      options: ['Jemand anders muss das meiste tun', 'Mit ein wenig Hilfe', 'Allein'],
    },
    {
      text: 'Wie kommst du vom Bett auf einen Stuhl?',
      options: ['Gar nicht', 'Jemand muss mich heben', 'Mit einer helfenden Hand oder einem Wort', 'Allein'],
    },
    {
      text: 'Wie kommst du von Zimmer zu Zimmer?',
      options: ['Gar nicht', 'Im Rollstuhl, allein', 'Zu Fuß, mit jemandem an der Seite', 'Zu Fuß, allein'],
    },
    { text: 'Wie kommst du eine Treppe hinauf?', options: ['Gar nicht', 'Mit Hilfe', 'Allein'] },
  ],
} satisfies Questionnaire;
