import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '지난 2주 동안',
  options: ['항상', '거의 항상', '자주', '가끔', '드물게', '전혀 없음'],
  questions: [
    '기분이 좋았던 적이 얼마나 자주 있었나요?',
    '마음이 평온했던 적이 얼마나 자주 있었나요?',
    '일어나 무언가 하고 싶었던 적이 얼마나 자주 있었나요?',
    '밤잠이 도움이 된 적이 얼마나 자주 있었나요?',
    '하루에 마음이 가는 일이 있었던 적이 얼마나 자주 있었나요?',
  ],
} satisfies Questionnaire;
