import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '睡眠不足时，这些对你有多难？',
  options: ['很难', '难', '有点难', '不难'],
  questions: [
    '把心思放在一件事上',
    '知道自己刚才想做什么',
    '开车走几条街',
    '开几个小时的车',
    '接待客人或去做客',
    '对最亲近的人有耐心',
    '清醒地看完一部电影',
    '晚上做点什么',
    '在中午之前把事情做完',
    '想要亲密和性',
  ],
} satisfies Questionnaire;
