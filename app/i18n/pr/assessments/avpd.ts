import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Sempre', 'Muitas vezes', 'Às vezes', 'Raramente', 'Nunca'],
  questions: [
    'Você evita tarefas em que precisa lidar com muitas pessoas?',
    'Você mantém distância até ter certeza de que alguém gosta de você?',
    'Você esconde coisas das pessoas mais próximas, para que não riam de você?',
    'Uma pequena crítica fica dias com você?',
    'Você fica em silêncio entre pessoas que não conhece?',
    'Você acha que as pessoas gostam mais dos outros do que de você?',
    'Você deixa passar uma chance para não passar vergonha?',
  ],
} satisfies Questionnaire;
