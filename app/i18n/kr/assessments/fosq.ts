import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '잠이 모자랄 때, 이 일이 얼마나 힘든가요?',
  options: ['아주 힘듦', '힘듦', '조금 힘듦', '힘들지 않음'],
  questions: [
    '한 가지에 집중하기',
    '막 하려던 일을 기억하기',
    '가까운 거리를 운전하기',
    '몇 시간씩 운전하기',
    '손님을 맞거나 손님으로 가기',
    '가장 가까운 사람에게 참을성 있게 대하기',
    '영화가 끝날 때까지 깨어 있기',
    '저녁에 무언가를 하기',
    '정오 전에 일을 해내기',
    '애정과 성관계를 원하기',
  ],
} satisfies Questionnaire;
