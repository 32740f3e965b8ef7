import type english from '@/i18n/en/texts/cycle';

export default {
  // The cycle step
  cycle_phase_period: 'पीरियड के दिन',
  cycle_phase_follicular: 'फ़ॉलिक्युलर फ़ेज़',
  cycle_phase_fertile: 'गर्भ ठहर सकने के दिन',
  cycle_phase_ovulation: 'ओव्यूलेशन का दिन',
  cycle_phase_luteal: 'ल्यूटियल फ़ेज़',
  // "14th day of your cycle"
  cycle_day: 'साइकल का दिन {day}',
  cycle_days_left: 'अगला पीरियड {count} दिन में',
  cycle_in_days: 'कल | {count} दिन में',
  cycle_until: '{day} तक',
  cycle_notes: 'कुछ याद रखना है?',
  cycle_tracker_4: 'आज आपके ओव्यूलेशन का अनुमानित दिन है',
  cycle_tracker_5: 'ओव्यूलेशन {count} दिन में, {day}',
  cycle_tracker_6: 'अगला ओव्यूलेशन {count} दिन में, {day}',
  day_modal: 'दिन {day}',
  // Cycle settings
  cycle_setting: 'साइकल की सेटिंग',
  cycle_last_period: 'पिछले पीरियड का पहला दिन',
  cycle_length: 'साइकल की लंबाई',
  cycle_period_length: 'पीरियड कितने दिन चलता है',
  cycle_luteal_length: 'ल्यूटियल फ़ेज़',
  cycle_length_info:
    'एक पीरियड के पहले दिन से अगले पीरियड से एक दिन पहले तक गिनें। ज़्यादातर साइकल 21 से 35 दिन की होती हैं।',
  cycle_period_length_info: 'आमतौर पर कितने दिन ब्लीडिंग होती है? तीन से सात दिन आम हैं।',
  cycle_luteal_length_info: 'ओव्यूलेशन से अगले पीरियड तक का समय। पता न हो, तो इसे 14 दिन ही रहने दें।',
  cycle_track: 'किस पर नज़र रखनी है?',
  cycle_reminders: 'साइकल के रिमाइंडर',
  cycle_reminders_info: 'हम एक दिन पहले, आपके चुने समय पर बता देंगे।',
  cycle_estimate_note: 'ये दिन अनुमान हैं। गर्भनिरोध के लिए कृपया इन पर भरोसा न करें।',
  // “… shorter than 21 days for a cycle length of 28”
  cycle_tracker_alert_1: '{cycle} दिन की साइकल में ल्यूटियल फ़ेज़ {count} दिन से कम होना चाहिए',
  cycle_tracker_alert_3: 'आपकी मौजूदा साइकल {day} को शुरू हुई, दिनों में लंबाई: {count}।',
  cycle_tracker_alert_5: 'क्या चुने हुए दिन नई साइकल शुरू हुई?',
  cycle_moved_back: 'क्या पिछला पीरियड {former} को नहीं, {day} को शुरू हुआ था?',
  // Earlier periods
  past_periods: 'पिछले पीरियड',
  cycle_tracker_alert_7: 'पीरियड सेव हुआ',
  cycle_tracker_alert_8: 'एक और जोड़ें?',
  cycle_exists: 'यहाँ पहले से एक साइकल है',
  cycle_tracker_alert_9: 'यह दिन पहले से सेव की हुई साइकल में आता है। फिर भी सेव करें?',
  cycle_tracker_alert_10: 'उस पीरियड का पहला दिन चुनें।',
  cycle_too_near: 'इस दिन से {days} दिन से कम के अंतर पर एक और पीरियड शुरू हुआ था। कृपया कोई दूसरा दिन चुनें।',
  // The calendar
  cycle_insights: 'साइकल एक नज़र में',
  cycle_preview: 'साइकल कैलेंडर',
  cycle_fertile: 'गर्भ संभव',
  cycle_expected: 'अनुमानित',
  // Shown for the note that marks such an entry
  cycle_first_day: 'पीरियड का पहला दिन',
  cycle_first_day_expected: 'पीरियड का अनुमानित पहला दिन',
  // The information sheet
  infopop_cycle_title: 'आपकी पीरियड साइकल',
  infopop_cycle_subtitle: 'जानें कि अभी क्या चल रहा है और आगे क्या आएगा।',
  infopop_cycle_heading1: 'एक दिन से शुरू करें',
  infopop_cycle_description1: 'पिछले पीरियड का पहला दिन लिखें। बाकी का अनुमान हम लगाएँगे।',
  infopop_cycle_heading2: 'जो महसूस हो, दर्ज करें',
  infopop_cycle_description2: 'मरोड़, कुछ खाने की तलब या अच्छा दिन: सबसे तस्वीर साफ़ होती है।',
  infopop_cycle_heading3: 'पहले से तैयार रहें',
  infopop_cycle_description3: 'पीरियड, ओव्यूलेशन या PMS के रिमाइंडर चालू करें।',
} satisfies Partial<Record<keyof typeof english, string>>;
