import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '在过去三个月里，因为头痛',
  options: ['没有', '1 天', '2 天', '3 天', '更多'],
  questions: [
    '有多少天头痛让你不能上班或上学？',
    '另外有多少天你上班或学习了，但没做成多少事？',
    '有多少天洗衣、做饭和打扫只能先放下？',
    '另外有多少天你在家没做成多少事？',
    '有多少天你取消了一直期待的事？',
  ],
} satisfies Questionnaire;
