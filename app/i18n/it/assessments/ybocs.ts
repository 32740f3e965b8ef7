import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Nell’ultima settimana',
  options: ['Niente', 'Un po’', 'Parecchio', 'Moltissimo'],
  questions: [
    'Quanto tempo prendevano i pensieri che non vuoi?',
    'Quanta forza ti costavano questi pensieri, al lavoro o con gli altri?',
    'Quanta preoccupazione ti davano questi pensieri?',
    'Quanta attenzione davi loro?',
    'Quanto potere avevano su di te?',
    'Quanto tempo prendevano le cose che dovevi fare di continuo?',
    'Quanta forza ti costavano questi rituali, al lavoro o con gli altri?',
    'Quanta paura ci sarebbe se qualcuno te li impedisse?',
    'Quanto spazio davi a questo impulso?',
    'Quanto potere aveva l’impulso su di te?',
  ],
} satisfies Questionnaire;
