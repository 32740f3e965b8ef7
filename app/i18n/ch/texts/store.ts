import type english from '@/i18n/en/texts/store';

export default {
  store_introduction:
    '由懂行的人制定的计划：带有提醒，有些还每天一课。选一个开始，改成适合你的样子。',
  store_search: '搜索计划',
  store_none_found: '没有叫这个名字的计划',
  store_empty: '第一批计划很快就来',
  store_from_before: '你现在离线。这些是你上次来时的计划。',
  store_start: '开始这个计划',
  store_start_failed: '没能开始这个计划。请检查网络后重试。',
  store_copy: '复制一份',
  store_share: '分享这个计划',
  store_lessons: '每天一课',
  store_similar: '更多类似计划',
  store_started_title: '计划准备好了',
  store_started_message: '从现在起，“{name}”是你的当前计划。',
  former_plan: '你之前的所有内容还在“{name}”里。',
  former_plan_back: '回到“{name}”',
  store_to_lessons: '去学第一课',
  store_to_plan: '打开我的计划',
  // Lessons
  lesson_of_today: '今天的课程',
  lesson_day_of: '第 {day} 天，共 {all} 天',
  lesson_next: '下一课',
  lesson_mark_done: '标为完成',
  lesson_open_again: '还没完成',
  lessons_need_connection: '课程需要联网',
  lessons_from_before: '课程需要联网。这是你上次离开时的样子。',
  lessons_none_found: '没有叫这个名字的课程',
  lessons_not_here: '这个计划没有课程',
} satisfies Record<keyof typeof english, string>;
