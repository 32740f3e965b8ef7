import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Negli ultimi tre mesi, per il mal di testa',
  options: ['Nessuno', '1 giorno', '2 giorni', '3 giorni', 'Di più'],
  questions: [
    'In quanti giorni il mal di testa ti ha impedito di andare al lavoro o a scuola?',
    'In quanti altri giorni hai lavorato o studiato, ma combinato poco?',
    'In quanti giorni bucato, cucina e pulizie hanno dovuto aspettare?',
    'In quanti altri giorni hai combinato poco in casa?',
    'In quanti giorni hai disdetto qualcosa che aspettavi con piacere?',
  ],
} satisfies Questionnaire;
