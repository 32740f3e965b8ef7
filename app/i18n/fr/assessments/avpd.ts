import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Toujours', 'Souvent', 'Parfois', 'Rarement', 'Jamais'],
  questions: [
    'Évitez-vous les tâches où il faut avoir affaire à beaucoup de gens ?',
    'Gardez-vous vos distances tant que vous ne savez pas si l’on vous apprécie ?',
    'Cachez-vous des choses à vos proches, pour qu’ils ne se moquent pas de vous ?',
    'Un petit reproche vous reste-t-il pendant des jours ?',
    'Vous taisez-vous parmi des gens que vous ne connaissez pas ?',
    'Pensez-vous que les autres sont plus aimables que vous ?',
    'Laissez-vous passer une occasion pour ne pas vous ridiculiser ?',
  ],
} satisfies Questionnaire;
