import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '일상생활에서',
  options: ['전혀 못 함', '도움을 받아야만', '혼자서'],
  questions: [
    '전화를 거나요?',
    '필요한 것을 사나요?',
    '식사를 요리하나요?',
    '집을 깨끗이 유지하나요?',
    '빨래를 하나요?',
    '걸어가기에 먼 곳에 가나요?',
    '약을 정해진 대로 먹나요?',
    '돈과 고지서를 챙기나요?',
  ],
} satisfies Questionnaire;
