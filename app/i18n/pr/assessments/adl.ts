import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Em um dia comum',
  questions: [
    {
      text: 'Como você come?',
      options: [
        'Alguém precisa me dar a comida',
        'Alguém corta a comida ou ajuda um pouco',
        'Como sem ajuda',
      ],
    },
    { text: 'Como você toma banho?', options: ['Com a ajuda de alguém', 'Sem ajuda'] },
    {
      text: 'Como você penteia o cabelo e escova os dentes?',
      options: ['Com a ajuda de alguém', 'Sem ajuda'],
    },
    {
      text: 'Como você se veste?',
      options: [
        'Outra pessoa faz isso',
        'Faço mais ou menos a metade',
        'Sem ajuda, também cadarços e botões',
      ],
    },
    {
      text: 'Você controla o intestino?',
      options: ['Não', 'Quase sempre, com um acidente de vez em quando', 'Sim'],
    },
    {
      text: 'Você controla a bexiga?',
      options: ['Não, ou tenho um cateter', 'Quase sempre, com um acidente de vez em quando', 'Sim'],
    },
    {
      text: 'Como você se vira no banheiro?',
      options: ['Outra pessoa tem de fazer a maior parte', 'Com um pouco de ajuda', 'Sem ajuda'],
    },
    {
      text: 'Como você vai da cama para uma cadeira?',
      options: [
        'Não consigo',
        'Alguém tem de me levantar',
        'Com uma mão ou uma palavra de ajuda',
        'Sem ajuda',
      ],
    },
    {
      text: 'Como você vai de um cômodo a outro?',
      options: [
        'Não consigo',
        'Em cadeira de rodas, sem ajuda',
        'A pé, com alguém ao lado',
        'A pé, sem ajuda',
      ],
    },
    {
      text: 'Como você sobe um lance de escada?',
      options: ['Não consigo', 'Com a ajuda de alguém', 'Sem ajuda'],
    },
  ],
} satisfies Questionnaire;
