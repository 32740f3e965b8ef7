import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '毎日の生活で',
  options: ['まったくしない', '手伝ってもらえばする', '自分でする'],
  questions: [
    '電話をかけますか？',
    '必要なものを買いますか？',
    '食事を作りますか？',
    '家をきれいに保ちますか？',
    '洗濯をしますか？',
    '歩いては行けない遠い所へ出かけますか？',
    '薬を決められたとおりに飲みますか？',
    'お金や支払いの管理をしますか？',
  ],
} satisfies Questionnaire;
