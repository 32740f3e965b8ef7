import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Quand vous avez mal',
  options: [
    'Ce n’est jamais le cas',
    'C’est parfois le cas',
    'C’est souvent le cas',
    'C’est le cas à chaque fois',
  ],
  questions: [
    'Je me demande sans cesse quand ce sera fini.',
    'Je pense que je n’ai pas assez de force pour cela.',
    'Je n’en vois pas la fin.',
    'Cela avale tout le reste.',
    'Je crois que je ne tiendrai pas une minute de plus.',
    'Je crains que le pire soit encore à venir.',
    'Des douleurs d’avant me reviennent en mémoire.',
    'Je n’ai qu’une envie : que cela me quitte.',
    'Mes pensées y reviennent, quoi que je fasse.',
    'Je vérifie sans cesse à quel point c’est fort.',
    'Je supplie intérieurement que cela s’arrête.',
    'Je me sens à sa merci.',
    'Je soupçonne qu’il y a quelque chose de dangereux derrière.',
  ],
} satisfies Questionnaire;
