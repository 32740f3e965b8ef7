import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'C’è mai stato un periodo di più giorni così?',
  options: ['No', 'Sì'],
  questions: [
    'Avevi un umore così alto che gli altri si preoccupavano.',
    'Attaccavi lite per niente.',
    'Credevi che nulla fosse troppo grande per te.',
    'Bastavano poche ore a letto, e avevi energia.',
    'Le parole ti uscivano a fiumi, e nessun altro poteva parlare.',
    'Le idee arrivavano più in fretta di quanto potevi seguirle.',
    'Ogni piccola cosa ti distoglieva da ciò che avevi iniziato.',
    'Avevi forza per due.',
    'A mezzogiorno avevi fatto ciò che di solito richiede una settimana.',
    'Parlavi con ogni estraneo e riempivi ogni serata.',
    'La tua voglia di sesso era difficile da soddisfare.',
    'Facevi cose che più tardi ti sono sembrate imprudenti.',
    'Compravi cose che non potevi permetterti.',
    { text: 'Le cose a cui hai risposto di sì erano tutte dello stesso periodo?', lead: '' },
    {
      text: 'Quanti problemi ti ha portato quel periodo?',
      lead: '',
      options: ['Nessuno', 'Qualcuno', 'Parecchi', 'Moltissimi'],
    },
  ],
} satisfies Questionnaire;
