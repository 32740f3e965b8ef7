import type english from '@/i18n/en/texts/store';

export default {
  store_introduction:
    '詳しい人たちが作ったプランです。リマインダーつきで、1日1つのレッスンがあるものも。始めたら、自分に合わせて変えられます。',
  store_search: 'プランを検索',
  store_none_found: 'この名前のプランはありません',
  store_empty: 'もうすぐ最初のプランが並びます',
  store_from_before: 'オフラインです。前回見たときのプランを表示しています。',
  store_start: 'このプランを始める',
  store_start_failed: 'プランを始められませんでした。接続を確かめて、もう一度お試しください。',
  store_copy: 'コピーを作る',
  store_share: 'このプランを共有',
  store_lessons: '1日1つのレッスン',
  store_similar: '似ているプラン',
  store_started_title: 'プランの準備ができました',
  store_started_message: 'これからは「{name}」が使用中のプランです。',
  store_started_beside: '「{name}」はプランの一覧にあります。使用中のプランは、ご自分のもののままです。',
  former_plan: 'これまでのものは、すべて「{name}」に残っています。',
  former_plans: 'ほかのプランも、すべて残っています。',
  former_plan_back: '「{name}」に戻る',
  store_to_lessons: '最初のレッスンへ',
  store_to_plan: 'プランを開く',
  // Lessons
  lesson_of_today: '今日のレッスン',
  lesson_day_of: '{all}日中{day}日目',
  lesson_next: '次のレッスン',
  lesson_mark_done: '済みにする',
  lesson_open_again: 'まだ終わっていない',
  lessons_need_connection: 'レッスンには接続が必要です',
  lessons_from_before: 'レッスンには接続が必要です。前回見たときの状態を表示しています。',
  lessons_none_found: 'この名前のレッスンはありません',
  lessons_not_here: 'このプランにレッスンはありません',
} satisfies Partial<Record<keyof typeof english, string>>;
