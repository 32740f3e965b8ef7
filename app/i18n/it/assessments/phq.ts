import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Nelle ultime due settimane',
  options: ['Mai', 'Ogni tanto', 'Spesso', 'Quasi sempre'],
  questions: [
    'Quanto spesso le cose che di solito ti piacciono ti lasciavano indifferente?',
    'Quanto spesso tutto ti sembrava grigio e pesante?',
    'Quanto spesso le notti non ti facevano bene, perché erano troppo agitate o troppo lunghe?',
    'Quanto spesso ti mancava la forza per le cose normali?',
    'Quanto spesso non avevi quasi fame, o non riuscivi a smettere di mangiare?',
    'Quanto spesso provavi delusione verso di te?',
    'Quanto spesso i tuoi pensieri scivolavano via da ciò che facevi?',
    'Quanto spesso avevi un ritmo fuori posto: troppo lento, o senza pace?',
    'Quanto spesso hai pensato di farti del male, o hai desiderato di non vivere più?',
  ],
} satisfies Questionnaire;
