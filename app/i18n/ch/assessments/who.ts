import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '在过去两周里',
  options: ['总是', '几乎总是', '经常', '有时', '很少', '从不'],
  questions: [
    '你有多常心情好？',
    '你有多常觉得内心安宁？',
    '你有多常想起来做点什么？',
    '你有多常觉得夜里休息得好？',
    '你有多常在一天里有自己在意的事？',
  ],
} satisfies Questionnaire;
