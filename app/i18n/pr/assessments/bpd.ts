import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Sim', 'Não'],
  questions: [
    'Você se separa com raiva de pessoas que ama, uma vez após outra?',
    'Já houve um dia em que você se machucou ou quis morrer?',
    'Você cede a impulsos e paga por isso no dia seguinte?',
    'Seu humor muda várias vezes por dia?',
    'Você tem ataques de raiva que assustam você ou os outros?',
    'Você desconfia muitas vezes de que os outros querem o seu mal?',
    'O mundo às vezes parece um cenário de teatro para você?',
    'Há muitas vezes um vazio em você que nada preenche?',
    'É difícil para você dizer que tipo de pessoa você é?',
    'Você faria quase tudo para que ninguém deixasse você?',
  ],
} satisfies Questionnaire;
