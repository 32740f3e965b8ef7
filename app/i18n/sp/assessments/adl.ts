import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'En un día normal',
  questions: [
    {
      text: '¿Cómo te va al comer?',
      options: [
        'Alguien tiene que darme de comer',
        'Alguien me corta la comida o me ayuda un poco',
        'Como sin ayuda',
      ],
    },
    { text: '¿Cómo te bañas o te duchas?', options: ['Con ayuda de alguien', 'Sin ayuda'] },
    { text: '¿Cómo te peinas y te cepillas los dientes?', options: ['Con ayuda de alguien', 'Sin ayuda'] },
    {
      text: '¿Cómo te vistes?',
      options: ['Lo hace otra persona', 'Hago más o menos la mitad', 'Sin ayuda, también cordones y botones'],
    },
    {
      text: '¿Controlas el intestino?',
      options: ['No', 'Casi siempre, con un percance de vez en cuando', 'Sí'],
    },
    {
      text: '¿Controlas la vejiga?',
      options: ['No, o tengo una sonda', 'Casi siempre, con un percance de vez en cuando', 'Sí'],
    },
    {
      text: '¿Cómo usas el inodoro?',
      options: ['Otra persona tiene que hacer casi todo', 'Con un poco de ayuda', 'Sin ayuda'],
    },
    {
      text: '¿Cómo pasas de la cama a una silla?',
      options: [
        'No puedo',
        'Alguien tiene que levantarme',
        'Con una mano o una palabra de ayuda',
        'Sin ayuda',
      ],
    },
    {
      text: '¿Cómo vas de una habitación a otra?',
      options: [
        'No puedo',
        'En silla de ruedas, sin ayuda',
        'A pie, con alguien a mi lado',
        'A pie, sin ayuda',
      ],
    },
    { text: '¿Cómo subes una escalera?', options: ['No puedo', 'Con ayuda de alguien', 'Sin ayuda'] },
  ],
} satisfies Questionnaire;
