import type english from '@/i18n/en/texts/help';

export default {
  help_search: '有什么可以帮你？',
  help_questions: '{count} 个问题',
  help_stuck: '还是没解决？',
  help_stuck_note: '告诉我们发生了什么',
  help_write: '写信给我们',
  help_none_hint: '试试一个简单的词，例如“提醒”，或写信给我们。',
  partner_offer: '合作方推广',
  pathway_sound: '声音',
  pathway_assessment: '自测',
  pathway_prompt: '日记提示',
  pathway_exercise: '锻炼',
  pathway_library: '你的药物',
  pathway_library_note: '它有什么作用，和什么搭配',
} satisfies Partial<Record<keyof typeof english, string>>;
