import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '지난 한 주 동안',
  ends: ['전혀 없음', '견딜 수 없을 만큼'],
  questions: [
    '얼마나 피곤하고 지쳤나요?',
    '목, 등, 허리, 고관절이 얼마나 아팠나요?',
    '다른 관절이 얼마나 붓거나 아팠나요?',
    '눌리면 아픈 곳이 얼마나 아팠나요?',
    '일어난 뒤 몸이 얼마나 뻣뻣했나요?',
    { text: '뻣뻣함이 얼마나 오래갔나요?', ends: ['전혀 없음', '2시간 이상'] },
  ],
} satisfies Questionnaire;
