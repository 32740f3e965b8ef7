import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '在这些时候，你会打瞌睡吗？',
  options: ['不会', '也许会', '很可能会', '几乎肯定会'],
  questions: [
    '坐在扶手椅上看书',
    '在家看电影',
    '听音乐会或讲座',
    '坐长途公交或火车',
    '下午坐在沙发上',
    '和人聊天时',
    '吃了一顿丰盛的午饭后回到桌前',
    '开车等红灯时',
  ],
} satisfies Questionnaire;
