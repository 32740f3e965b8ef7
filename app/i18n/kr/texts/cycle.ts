import type english from '@/i18n/en/texts/cycle';

export default {
  // The cycle step
  cycle_phase_period: '생리기',
  cycle_phase_follicular: '난포기',
  cycle_phase_fertile: '가임기',
  cycle_phase_ovulation: '배란일',
  cycle_phase_luteal: '황체기',
  // "14th day of your cycle"
  cycle_day: '주기 {day}일째',
  cycle_days_left: '다음 생리까지 {count}일',
  cycle_in_days: '{count}일 뒤',
  cycle_until: '{day}까지',
  cycle_notes: '기억해 두고 싶은 것이 있나요?',
  cycle_tracker_4: '오늘이 예상 배란일이에요',
  cycle_tracker_5: '배란까지 {count}일 남았어요({day})',
  cycle_tracker_6: '다음 배란까지 {count}일 남았어요({day})',
  day_modal: '{day}일째',
  // Cycle settings
  cycle_setting: '생리 주기 설정',
  cycle_last_period: '마지막 생리 시작일',
  cycle_length: '주기 길이',
  cycle_period_length: '생리 기간',
  cycle_luteal_length: '황체기',
  cycle_length_info: '생리 첫날부터 다음 생리 전날까지 세어 보세요. 보통 21~35일이에요.',
  cycle_period_length_info: '보통 며칠 동안 출혈이 있나요? 3~7일이 흔해요.',
  cycle_luteal_length_info: '배란부터 다음 생리까지의 기간이에요. 모르면 14일로 두세요.',
  cycle_track: '무엇을 살펴보고 싶으세요?',
  cycle_reminders: '생리 주기 알림',
  cycle_reminders_info: '하루 전날, 정한 시각에 알려 드려요.',
  cycle_estimate_note: '이 날짜는 예상일 뿐이에요. 피임에는 이 날짜를 믿고 따르지 마세요.',
  // “… shorter than 21 days for a cycle length of 28”
  cycle_tracker_alert_1: '주기 길이가 {cycle}일이면 황체기는 {count}일보다 짧아야 해요',
  cycle_tracker_alert_3: '현재 주기 시작일: {day}, 길이: {count}일.',
  cycle_tracker_alert_5: '고른 날에 새 주기가 시작됐나요?',
  cycle_moved_back: '마지막 생리 시작일이 {former}이 아니라 {day}인가요?',
  // Earlier periods
  past_periods: '이전 생리',
  cycle_tracker_alert_7: '생리를 저장했어요',
  cycle_tracker_alert_8: '하나 더 추가할까요?',
  cycle_exists: '이미 이때의 주기가 있어요',
  cycle_tracker_alert_9: '이날은 전에 저장한 주기에 들어 있어요. 그래도 저장할까요?',
  cycle_tracker_alert_10: '그 생리의 첫날을 골라 주세요.',
  cycle_too_near: '이날에서 {days}일이 안 되는 때에 다른 생리가 시작됐어요. 다른 날을 골라 주세요.',
  // The calendar
  cycle_insights: '생리 주기 인사이트',
  cycle_preview: '생리 주기 미리 보기',
  cycle_fertile: '가임기',
  cycle_expected: '예상',
  // Shown for the note that marks such an entry
  cycle_first_day: '생리 첫날',
  cycle_first_day_expected: '생리 시작 예정일',
  // The information sheet
  infopop_cycle_title: '내 생리 주기',
  infopop_cycle_subtitle: '지금 어디쯤인지, 다음은 무엇인지 알 수 있어요.',
  infopop_cycle_heading1: '하루만 입력하면 시작',
  infopop_cycle_description1: '마지막 생리 첫날을 입력하세요. 나머지는 예상해 드려요.',
  infopop_cycle_heading2: '느낀 것을 기록하세요',
  infopop_cycle_description2: '생리통, 당기는 음식, 좋은 날까지 모두 도움이 돼요.',
  infopop_cycle_heading3: '미리 준비하세요',
  infopop_cycle_description3: '생리, 배란, PMS 알림을 켜 두세요.',
} satisfies Partial<Record<keyof typeof english, string>>;
