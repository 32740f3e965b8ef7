import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Quando falta sono: quanto isto é difícil para você?',
  options: ['Muito difícil', 'Difícil', 'Um pouco difícil', 'Nada difícil'],
  questions: [
    'Manter a atenção em algo',
    'Saber o que ia fazer',
    'Dirigir algumas ruas',
    'Dirigir por horas',
    'Receber visitas ou fazer uma visita',
    'Ter paciência com as pessoas mais próximas',
    'Não dormir antes do fim de um filme',
    'Fazer algo à noite',
    'Dar conta das coisas antes do meio-dia',
    'Querer carinho e sexo',
  ],
} satisfies Questionnaire;
