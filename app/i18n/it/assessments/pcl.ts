import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Dopo un’esperienza molto brutta: quanto ti ha dato fastidio nell’ultimo mese?',
  options: [
    'Non mi ha dato fastidio',
    'Leggermente',
    'In modo percettibile',
    'Molto',
    'In modo quasi insopportabile',
  ],
  questions: [
    'Immagini che arrivavano senza invito',
    'Incubi',
    'Momenti in cui eri di nuovo lì',
    'Il dolore quando qualcosa te lo ricordava',
    'L’allarme del corpo appena qualcosa c’entrava',
    'Allontanare ciò che provi al riguardo',
    'Fare giri larghi intorno a luoghi, persone o discorsi che c’entrano',
    'Vuoti nei ricordi di ciò che è successo',
    'Il pensiero che il mondo sia cattivo, o che lo sia tu',
    'La domanda su chi ne ha la colpa',
    'Sentimenti cupi che non se ne andavano',
    'Nessuna voglia di ciò che prima ti piaceva',
    'Un muro tra te e gli altri',
    'Nessuno spazio per la gioia o l’amore',
    'Perdere le staffe',
    'Cose imprudenti che prima avresti lasciato stare',
    'Tenere d’occhio ogni porta e ogni estraneo',
    'Sussultare a ogni rumore',
    'Pensieri che non restano su una cosa',
    'Notti in cui resti a occhi aperti',
  ],
} satisfies Questionnaire;
