import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Siempre', 'A menudo', 'A veces', 'Rara vez', 'Nunca'],
  questions: [
    '¿Evitas tareas en las que tienes que tratar con mucha gente?',
    '¿Guardas distancia hasta tener la seguridad de que le agradas a alguien?',
    '¿Ocultas cosas a tus seres más cercanos para que no se rían de ti?',
    '¿Un pequeño reproche se queda contigo durante días?',
    '¿Te quedas en silencio entre personas que no conoces?',
    '¿Piensas que los demás caen mejor que tú?',
    '¿Dejas pasar una oportunidad para no hacer el ridículo?',
  ],
} satisfies Questionnaire;
