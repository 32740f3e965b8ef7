import type english from '@/i18n/en/texts/cycle';

export default {
  // The cycle step
  cycle_phase_period: '月经期',
  cycle_phase_follicular: '卵泡期',
  cycle_phase_fertile: '易孕期',
  cycle_phase_ovulation: '排卵日',
  cycle_phase_luteal: '黄体期',
  // "14th day of your cycle"
  cycle_day: '周期第 {day} 天',
  cycle_days_left: '距离下次月经还有 {count} 天',
  cycle_in_days: '{count} 天后',
  cycle_until: '到 {day}',
  cycle_notes: '有什么想记下来的？',
  cycle_tracker_4: '今天是预计的排卵日',
  cycle_tracker_5: '距离排卵还有 {count} 天（{day}）',
  cycle_tracker_6: '距离下次排卵还有 {count} 天（{day}）',
  day_modal: '第 {day} 天',
  // Cycle settings
  cycle_setting: '周期设置',
  cycle_last_period: '上次月经的第一天',
  cycle_length: '周期长度',
  cycle_period_length: '月经天数',
  cycle_luteal_length: '黄体期',
  cycle_length_info: '从一次月经的第一天，数到下次月经的前一天。多数周期为 21 到 35 天。',
  cycle_period_length_info: '通常会出血几天？三到七天都很常见。',
  cycle_luteal_length_info: '从排卵到下次月经的时间。如果不清楚，就保留 14 天。',
  cycle_track: '你想关注什么？',
  cycle_reminders: '周期提醒',
  cycle_reminders_info: '我们会在前一天，在你选的时间告诉你。',
  cycle_estimate_note: '这些日期只是估算，请不要靠它来避孕。',
  // “… shorter than 21 days for a cycle length of 28”
  cycle_tracker_alert_1: '周期长度为 {cycle} 天时，黄体期必须短于 {count} 天',
  cycle_tracker_alert_3: '当前周期从 {day} 开始，长度为 {count} 天。',
  cycle_tracker_alert_5: '你选的那天开始了新的周期吗？',
  cycle_moved_back: '上次月经的第一天是 {day}，不是 {former}，对吗？',
  // Earlier periods
  past_periods: '以前的月经',
  cycle_tracker_alert_7: '月经已保存',
  cycle_tracker_alert_8: '还要再添加一次吗？',
  cycle_exists: '这里已经有一个周期',
  cycle_tracker_alert_9: '这一天属于你以前保存的周期。仍然保存吗？',
  cycle_tracker_alert_10: '请选择那次月经的第一天。',
  cycle_too_near: '另一次月经的开始日期与这一天相隔不到 {days} 天。请选择其他日期。',
  // The calendar
  cycle_insights: '周期分析',
  cycle_preview: '周期预览',
  cycle_fertile: '易孕',
  cycle_expected: '预计',
  // Shown for the note that marks such an entry
  cycle_first_day: '月经第一天',
  cycle_first_day_expected: '预计月经第一天',
  // The information sheet
  infopop_cycle_title: '你的月经周期',
  infopop_cycle_subtitle: '知道现在在哪个阶段，接下来会怎样。',
  infopop_cycle_heading1: '从一天开始',
  infopop_cycle_description1: '输入上次月经的第一天，其余由我们估算。',
  infopop_cycle_heading2: '记下你注意到的',
  infopop_cycle_description2: '痛经、嘴馋或状态不错的一天，都会让情况更清楚。',
  infopop_cycle_heading3: '提前准备',
  infopop_cycle_description3: '为月经、排卵或经前不适开启提醒。',
} satisfies Partial<Record<keyof typeof english, string>>;
