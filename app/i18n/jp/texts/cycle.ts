import type english from '@/i18n/en/texts/cycle';

export default {
  // The cycle step
  cycle_phase_period: '月経期',
  cycle_phase_follicular: '卵胞期',
  cycle_phase_fertile: '妊娠しやすい時期',
  cycle_phase_ovulation: '排卵日',
  cycle_phase_luteal: '黄体期',
  // "14th day of your cycle"
  cycle_day: '周期{day}日目',
  cycle_days_left: '次の月経まであと{count}日',
  cycle_in_days: '{count}日後',
  cycle_until: '{day}まで',
  cycle_notes: '書きとめておきたいことは？',
  cycle_tracker_4: '今日が排卵日の見込みです',
  cycle_tracker_5: '排卵（{day}）まであと{count}日',
  cycle_tracker_6: '次の排卵（{day}）まであと{count}日',
  day_modal: '{day}日目',
  // Cycle settings
  cycle_setting: '月経周期の設定',
  cycle_last_period: '前回の月経の初日',
  cycle_length: '周期の長さ',
  cycle_period_length: '月経の日数',
  cycle_luteal_length: '黄体期',
  cycle_length_info: '月経の初日から、次の月経の前日までを数えます。多くの周期は21日から35日です。',
  cycle_period_length_info: 'ふだん出血は何日続きますか？3日から7日が一般的です。',
  cycle_luteal_length_info: '排卵から次の月経までの期間です。わからないときは、14日のままにしてください。',
  cycle_track: '何を見ていきたいですか？',
  cycle_reminders: '月経周期のリマインダー',
  cycle_reminders_info: '選んだ時刻に、前の日にお知らせします。',
  cycle_estimate_note: 'これらの日は目安です。避妊の判断には使わないでください。',
  // “… shorter than 21 days for a cycle length of 28”
  cycle_tracker_alert_1: '周期の長さが{cycle}日の場合、黄体期は{count}日より短くしてください',
  cycle_tracker_alert_3: 'いまの周期は{day}に始まりました。長さ：{count}日。',
  cycle_tracker_alert_5: '選んだ日に新しい周期が始まりましたか？',
  cycle_moved_back: '前回の月経の初日は{former}ではなく{day}ですか？',
  // Earlier periods
  past_periods: 'これまでの月経',
  cycle_tracker_alert_7: '月経を保存しました',
  cycle_tracker_alert_8: 'ほかにも追加しますか？',
  cycle_exists: 'ここにはすでに周期があります',
  cycle_tracker_alert_9: 'この日は、前に保存した周期に含まれています。それでも保存しますか？',
  cycle_tracker_alert_10: 'その月経の初日を選んでください。',
  cycle_too_near: 'この日から{days}日未満のところに、別の月経の初日があります。違う日を選んでください。',
  // The calendar
  cycle_insights: '月経周期のまとめ',
  cycle_preview: '月経周期カレンダー',
  cycle_fertile: '妊娠しやすい',
  cycle_expected: '予測',
  // Shown for the note that marks such an entry
  cycle_first_day: '月経の初日',
  cycle_first_day_expected: '月経開始予定日',
  // The information sheet
  infopop_cycle_title: '月経周期',
  infopop_cycle_subtitle: 'いまの時期と、これからがわかります。',
  infopop_cycle_heading1: 'まずは1日だけ',
  infopop_cycle_description1: '前回の月経の初日を入れると、あとは予測します。',
  infopop_cycle_heading2: '気づいたことを記録',
  infopop_cycle_description2: '痛み、食欲、調子のよい日。どれも体を知る手がかりです。',
  infopop_cycle_heading3: '前もって準備',
  infopop_cycle_description3: '月経、排卵、PMSのリマインダーをオンにできます。',
} satisfies Partial<Record<keyof typeof english, string>>;
