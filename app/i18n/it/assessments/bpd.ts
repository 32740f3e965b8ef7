import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Sì', 'No'],
  questions: [
    'Ti capita più e più volte di separarti con rabbia da persone che ami?',
    'C’è mai stato un giorno in cui ti facevi del male, o volevi morire?',
    'Cedi agli impulsi e il giorno dopo ne paghi il prezzo?',
    'Il tuo umore cambia più volte al giorno?',
    'Hai scatti d’ira che spaventano te o gli altri?',
    'Sospetti spesso che gli altri ti vogliano male?',
    'A volte il mondo ti sembra una scenografia?',
    'C’è spesso in te un vuoto che niente riempie?',
    'È difficile per te dire che tipo di persona sei?',
    'Faresti quasi qualsiasi cosa perché nessuno ti lasci?',
  ],
} satisfies Questionnaire;
