import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'この1週間に',
  ends: ['まったくない', '耐えられないほど'],
  questions: [
    'どのくらい疲れて、くたびれていましたか？',
    '首、背中や腰、股関節は、どのくらい痛みましたか？',
    'ほかの関節は、どのくらい腫れたり痛んだりしましたか？',
    '押されると痛むところは、どのくらい痛みましたか？',
    '起きたあと、体はどのくらいこわばっていましたか？',
    { text: 'こわばりは、どのくらいの時間続きましたか？', ends: ['まったくない', '2時間以上'] },
  ],
} satisfies Questionnaire;
