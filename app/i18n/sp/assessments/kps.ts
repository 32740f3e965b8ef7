import type { Questionnaire } from '@/i18n/assessments';

export default {
  forms: ['Se trata de una persona adulta', 'Se trata de un niño o una niña'],
  questions: [
    {
      text: '¿Cómo es un día normal?',
      options: [
        'En el trabajo o con sus tareas, como siempre',
        'En casa, pero sin poder trabajar',
        'Otras personas se encargan de su cuidado',
      ],
    },
    {
      text: '¿Cuánto se nota la enfermedad?',
      options: [
        'Nada',
        'Un poco, pero la vida diaria sigue como siempre',
        'Más, y la vida diaria cuesta esfuerzo',
      ],
    },
    {
      text: '¿Cuánta ayuda hace falta en casa?',
      options: ['Ninguna', 'Algo, de vez en cuando', 'Mucha, y a menudo también un médico'],
    },
    {
      text: '¿Cuánto cuidado hace falta?',
      options: [
        'Cuidados especiales, también en casa',
        'Cuidados en la cama las 24 horas',
        'Tratamiento en el hospital, con mucha debilidad',
        'Compañía en el último tramo de la vida',
      ],
    },
  ],
  others: [
    {
      text: '¿Cómo pasa el día?',
      options: ['Juega y corre como los demás', 'Está en pie, pero juega menos', 'Casi siempre en la cama'],
    },
    {
      text: '¿Cómo le va al correr?',
      options: ['Como siempre', 'No con tanta energía como antes', 'Bien, pero se cansa antes'],
    },
    {
      text: '¿A qué juega?',
      options: [
        'A todo, por menos tiempo',
        'Casi siempre a juegos tranquilos, rara vez a juegos activos',
        'Solo a juegos tranquilos, y se acuesta a menudo',
      ],
    },
    {
      text: '¿Qué queda del juego?',
      options: [
        'Juegos tranquilos en la cama',
        'Juegos tranquilos con mucha ayuda',
        'Mirar cómo juegan otros',
        'Nada, y apenas despierta',
      ],
    },
  ],
} satisfies Questionnaire;
