import type english from '@/i18n/en/texts/help';

export default {
  help_search: 'どのようなことでお困りですか？',
  help_questions: '質問{count}件',
  help_stuck: '解決しないときは',
  help_stuck_note: '何が起きたかを教えてください',
  help_write: '問い合わせる',
  help_none_hint: '「リマインダー」のような短い言葉で試すか、お問い合わせください。',
  partner_offer: '提携先のご案内',
  pathway_sound: '音の風景',
  pathway_assessment: 'セルフチェック',
  pathway_prompt: '日記のヒント',
  pathway_exercise: '運動',
  pathway_library: '使っている薬',
  pathway_library_note: '薬の働きと、一緒に使えるもの',
} satisfies Partial<Record<keyof typeof english, string>>;
