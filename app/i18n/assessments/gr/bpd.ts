import type { Questionnaire } from '..';

export default {
  options: ['Ja', 'Nein'],
  questions: [
    'Sind deine engen Beziehungen stürmisch, mit Krach und Trennungen?',
    'Hast du dich schon einmal absichtlich verletzt oder versucht, dein Leben zu beenden?',
    'Folgst du plötzlichen Impulsen, die dir schaden, etwa beim Trinken, Essen oder Einkaufen?',
    'Kippt deine Stimmung mehrmals am Tag?',
    'Hast du Wutanfälle, die dich oder andere erschrecken?',
    'Hast du oft den Verdacht, dass andere dir schaden wollen?',
    'Kommt dir die Welt manchmal wie eine Kulisse vor?',
    'Ist da oft ein Loch in dir, das nichts ausfüllt?',
    'Weißt du oft nicht, was für ein Mensch du bist?',
    'Würdest du fast alles tun, damit dich niemand verlässt?',
  ],
} satisfies Questionnaire;
