import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '在日常生活中',
  options: ['完全不能', '有人帮忙才行', '自己可以'],
  questions: [
    '你能给人打电话吗？',
    '你能买需要的东西吗？',
    '你能自己做饭吗？',
    '你能保持家里干净吗？',
    '你能洗衣服吗？',
    '你能去走路到不了的地方吗？',
    '你能按要求用药吗？',
    '你能管好自己的钱和账单吗？',
  ],
} satisfies Questionnaire;
