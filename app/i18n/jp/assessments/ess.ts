import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'こんなとき、うとうとしそうですか？',
  options: ['しない', 'するかもしれない', 'たぶんする', 'ほぼ確実にする'],
  questions: [
    '肘掛け椅子で本を読んでいるとき',
    '家で映画を見ているとき',
    'コンサートや講演のとき',
    '家から遠く離れたバスや電車の中',
    '午後、ソファにいるとき',
    '誰かとおしゃべりしているとき',
    'しっかり昼食をとって、机に戻ったとき',
    '運転中、赤信号で待っているとき',
  ],
} satisfies Questionnaire;
