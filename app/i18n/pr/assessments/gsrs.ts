import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Quanto isto incomodou você na última semana?',
  options: [
    'Não incomodou',
    'Quase não incomodou',
    'Incomodou um pouco',
    'Incomodou moderadamente',
    'Incomodou bastante',
    'Incomodou muito',
    'Foi quase insuportável',
  ],
  questions: [
    'Dor de barriga',
    'Queimação atrás do osso do peito',
    'Algo ácido que subiu',
    'Um vazio no estômago que corrói',
    'Enjoo',
    'Roncos na barriga',
    'Barriga como um balão',
    'Arrotos',
    'Soltar gases',
    'Dias sem evacuar',
    'Evacuações demais',
    'Fezes líquidas ou que se desfazem',
    'Fezes como pedras',
    'Ter de correr para chegar ao banheiro a tempo',
    'A sensação de que nem tudo saiu',
  ],
} satisfies Questionnaire;
