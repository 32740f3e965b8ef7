import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '在过去一周里',
  ends: ['完全没有', '难以忍受'],
  questions: [
    '你有多疲倦、多没有力气？',
    '你的脖子、背或髋部有多疼？',
    '你的其他关节有多肿或多疼？',
    '有东西压到某些部位时，有多疼？',
    '起床后你有多僵硬？',
    { text: '僵硬持续了多久？', ends: ['完全没有', '两小时或更久'] },
  ],
} satisfies Questionnaire;
