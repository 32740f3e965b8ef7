import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '在过去两周里，你有多少时候是这样？',
  options: ['总是', '几乎总是', '经常', '有时', '很少', '从不'],
  questions: ['心情好', '内心安宁', '想起身做点什么', '夜里休息得好', '一天里有自己在意的事'],
} satisfies Questionnaire;
