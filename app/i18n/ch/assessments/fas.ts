import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '平时通常是这样',
  options: ['从不', '很少', '偶尔', '经常', '总是'],
  questions: [
    '疲倦会妨碍你吗？',
    '你的力气会过早用完吗？',
    '会有整天几乎什么都没做成的时候吗？',
    '日常生活需要的精力比你有的多吗？',
    '你觉得身体被掏空了吗？',
    '你很难让自己动起来吗？',
    '你的思绪像在雾里吗？',
    '你更想什么都不做吗？',
    '你的头脑比身体先累吗？',
    '事情做到一半，你会断了思路吗？',
  ],
} satisfies Questionnaire;
