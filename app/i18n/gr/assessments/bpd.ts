import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Ja', 'Nein'],
  questions: [
    'Gehst du immer wieder im Streit von Menschen weg, die du liebst?',
    'Gab es schon einmal einen Tag, an dem du dir etwas angetan hast oder sterben wolltest?',
    'Gibst du Impulsen nach und bezahlst am nächsten Tag dafür?',
    'Kippt deine Stimmung mehrmals am Tag?',
    'Hast du Wutanfälle, die dich oder andere erschrecken?',
    'Hast du oft den Verdacht, dass andere dir schaden wollen?',
    'Kommt dir die Welt manchmal wie eine Kulisse vor?',
    'Ist da oft ein Loch in dir, das nichts ausfüllt?',
    'Fällt es dir schwer zu sagen, was für ein Mensch du bist?',
    'Würdest du fast alles tun, damit dich niemand verlässt?',
  ],
} satisfies Questionnaire;
