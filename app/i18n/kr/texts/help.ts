import type english from '@/i18n/en/texts/help';

export default {
  help_search: '무엇을 도와드릴까요?',
  help_questions: '질문 {count}개',
  help_stuck: '아직 해결되지 않았나요?',
  help_stuck_note: '어떤 일이 있었는지 알려 주세요',
  help_write: '문의하기',
  help_none_hint: '“알림”처럼 한 단어로 검색하거나 문의해 주세요.',
  partner_offer: '제휴 안내',
  pathway_sound: '소리 풍경',
  pathway_assessment: '자가 점검',
  pathway_prompt: '일기 질문',
  pathway_exercise: '운동',
  pathway_library: '내 약',
  pathway_library_note: '어떤 작용을 하고 무엇과 잘 맞는지',
} satisfies Partial<Record<keyof typeof english, string>>;
