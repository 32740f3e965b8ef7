import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Sí', 'No'],
  questions: [
    '¿Te separas con enojo de personas que quieres, una y otra vez?',
    '¿Hubo alguna vez un día en el que te hiciste daño o quisiste morir?',
    '¿Cedes a impulsos y lo pagas al día siguiente?',
    '¿Cambia tu ánimo varias veces al día?',
    '¿Tienes ataques de ira que te asustan a ti o a otros?',
    '¿Sospechas a menudo que los demás quieren hacerte daño?',
    '¿A veces el mundo te parece un decorado de teatro?',
    '¿Hay a menudo en ti un vacío que nada llena?',
    '¿Te cuesta decir qué clase de persona eres?',
    '¿Harías casi cualquier cosa para que nadie te deje?',
  ],
} satisfies Questionnaire;
