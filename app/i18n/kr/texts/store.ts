import type english from '@/i18n/en/texts/store';

export default {
  store_introduction:
    '잘 아는 사람들이 만든 플랜이에요. 알림이 들어 있고, 하루 한 가지 수업이 있는 것도 있어요. 시작해서 내 것으로 만드세요.',
  store_search: '플랜 검색',
  store_none_found: '이 이름의 플랜이 없어요',
  store_empty: '첫 플랜이 곧 나와요',
  store_from_before: '오프라인이에요. 지난번에 본 플랜을 보여 드려요.',
  store_start: '이 플랜 시작',
  store_start_failed: '플랜을 시작하지 못했어요. 연결을 확인하고 다시 시도해 주세요.',
  store_copy: '복사본 만들기',
  store_share: '이 플랜 공유',
  store_lessons: '하루 한 가지 수업',
  store_similar: '비슷한 플랜',
  store_started_title: '플랜이 준비됐어요',
  store_started_message: '이제부터 “{name}” 플랜을 사용해요.',
  store_started_beside: '“{name}” 플랜은 플랜 목록에 있어요. 내 플랜은 계속 그대로 사용해요.',
  former_plan: '전에 쓰던 것은 모두 “{name}” 플랜에 그대로 있어요.',
  former_plans: '다른 플랜도 모두 그대로 있어요.',
  former_plan_back: '{name} 플랜으로 돌아가기',
  store_to_lessons: '첫 수업으로',
  store_to_plan: '내 플랜 열기',
  // Lessons
  lesson_of_today: '오늘의 수업',
  lesson_day_of: '{all}일 중 {day}일째',
  lesson_next: '다음 수업',
  lesson_mark_done: '완료로 표시',
  lesson_open_again: '아직 안 끝냄',
  lessons_need_connection: '수업을 보려면 연결이 필요해요',
  lessons_from_before: '수업을 보려면 연결이 필요해요. 지난번에 본 상태예요.',
  lessons_none_found: '이 이름의 수업이 없어요',
  lessons_not_here: '이 플랜에는 수업이 없어요',
} satisfies Partial<Record<keyof typeof english, string>>;
