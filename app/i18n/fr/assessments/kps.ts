import type { Questionnaire } from '@/i18n/assessments';

export default {
  forms: ['Il s’agit d’un adulte', 'Il s’agit d’un enfant'],
  questions: [
    {
      text: 'À quoi ressemble une journée normale ?',
      options: [
        'Au travail ou en activité, comme toujours',
        'À la maison, mais sans pouvoir travailler',
        'Avec les soins d’autres personnes',
      ],
    },
    {
      text: 'Que remarque-t-on de la maladie ?',
      options: [
        'Rien',
        'Un peu, mais le quotidien continue comme d’habitude',
        'Davantage, et le quotidien demande un effort',
      ],
    },
    {
      text: 'Combien d’aide faut-il à la maison ?',
      options: ['Aucune', 'Un peu, de temps en temps', 'Beaucoup, et souvent aussi un médecin'],
    },
    {
      text: 'Combien de soins faut-il ?',
      options: [
        'Des soins particuliers, aussi à la maison',
        'Des soins au lit jour et nuit',
        'Un traitement à l’hôpital, en grande faiblesse',
        'Une présence pour la fin de la vie',
      ],
    },
  ],
  others: [
    {
      text: 'Comment l’enfant passe-t-il la journée ?',
      options: [
        'Il joue et court comme les autres',
        'Il est debout, mais joue moins',
        'Le plus souvent au lit',
      ],
    },
    {
      text: 'Comment l’enfant se dépense-t-il ?',
      options: ['Comme toujours', 'Un peu moins fort qu’avant', 'Bien, mais il se fatigue plus tôt'],
    },
    {
      text: 'À quoi l’enfant joue-t-il ?',
      options: [
        'À tout, mais moins longtemps',
        'Surtout à des jeux calmes, rarement à des jeux actifs',
        'Seulement à des jeux calmes, souvent en position couchée',
      ],
    },
    {
      text: 'Que reste-t-il du jeu ?',
      options: [
        'Des jeux calmes au lit',
        'Des jeux calmes avec beaucoup d’aide',
        'Regarder les autres jouer',
        'Rien, et l’enfant se réveille à peine',
      ],
    },
  ],
} satisfies Questionnaire;
