import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['总是', '经常', '有时', '很少', '从不'],
  questions: [
    '你会避开需要和很多人打交道的任务吗？',
    '在确定别人喜欢你之前，你会保持距离吗？',
    '你会对最亲近的人隐瞒一些事，免得被他们笑话吗？',
    '一句小小的责备会在你心里留好几天吗？',
    '在不认识的人中间，你会变得沉默吗？',
    '你觉得别人比你更讨人喜欢吗？',
    '为了不出丑，你会放过机会吗？',
  ],
} satisfies Questionnaire;
