import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '在过去两周里',
  options: ['从不', '偶尔', '经常', '几乎总是'],
  questions: [
    '你有多常觉得神经绷得很紧？',
    '你有多常明明受够了，一个担忧却还在脑子里转？',
    '你有多常到处都能找到可担心的事？',
    '你有多常连安静的时候也放松不下来？',
    '你有多常因为内心躁动而坐不住？',
    '你有多常很快就被别人惹烦？',
    '你有多常觉得要出大事，却不知道是什么？',
  ],
} satisfies Questionnaire;
