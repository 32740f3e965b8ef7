import type english from '@/i18n/en/texts/measurements';

export default {
  // The built-in measurements
  currentweight: '体重',
  bloodpressure_1: '血压',
  caloriesconsumed: '摄入热量',
  caloriesburned: '消耗热量',
  pain_1: '疼痛',
  energy_1: '精力',
  attention_2: '注意力',
  memory_1: '记忆力',
  measurement: '指标',
  vital_settings: '生命体征',
  enable_disable_1: '选择你想测量的指标。',
  vital_on: '{name}已开启',
  vital_off: '{name}已关闭',
  // In the check-in: “Last 70.6 · Goal 68”
  measured_again: '再测一次',
  measured_auto: '从健康应用填入',
  measured_from: '来自 {source}，{time}',
  measured_goal: '目标 {value}',
  measured_half: '请输入两个数值，例如 120 和 80。',
  measured_last: '上次 {value}',
  measured_none: '你想测量什么？',
  measured_none_hint: '在上方添加，以后就在这里填数值。',
  measured_notes: '你是怎么测量的？',
  measured_nothing: '那一天还没有数值。',
  measured_same: '和上次一样：{value}',
  measured_settings: '目标和提醒',
  // The ends of a scale from 0 to 10, as for energy and stress
  scale_lowest: '非常低',
  scale_highest: '非常高',
  infopop_measurement_title: '数值一目了然',
  infopop_measurement_subtitle: '体重、血压，以及你测量的一切。',
  infopop_measurement_heading1: '输入并保存',
  infopop_measurement_description1:
    '每项指标都有自己的输入框。没测的就空着。',
  infopop_measurement_heading2: '看得见目标',
  infopop_measurement_description2: '旁边就是上次的数值和你的目标。',
  infopop_measurement_heading3: '给医生看',
  infopop_measurement_description3: '报告会把你的数值变成图表。',
  // For the phone’s assistant
  openCheckInMeasurements: '记录我的指标',
  TrackMeasurements: '记录体重、血压等指标',
  // Adding and editing
  add_measure: '添加指标',
  add_measurement_txt: '选择一项指标。单位、目标和提醒由你决定。',
  search_measurement: '搜索或添加指标',
  vitals_notes: '备注，例如什么时候测量',
  measurement_added: '指标已添加',
  measurement_updated: '指标已保存',
  measurement_deleted: '指标已删除。',
} satisfies Record<keyof typeof english, string>;
