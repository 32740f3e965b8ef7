import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '지난 3개월 동안 두통 때문에',
  options: ['없음', '1일', '2일', '3일', '4일 이상'],
  questions: [
    '일이나 학교를 쉰 날은 며칠인가요?',
    '그 밖에 일이나 공부를 했지만 조금밖에 못 한 날은 며칠인가요?',
    '빨래, 요리, 청소를 미뤄야 했던 날은 며칠인가요?',
    '그 밖에 집안일을 조금밖에 못 한 날은 며칠인가요?',
    '기대하던 일을 취소한 날은 며칠인가요?',
  ],
} satisfies Questionnaire;
