import type english from '@/i18n/en/texts/store';

export default {
  store_introduction:
    'जानकार लोगों के बनाए प्लान: रिमाइंडर के साथ, और कुछ में रोज़ एक पाठ। एक शुरू करें और अपने हिसाब से बदलें।',
  store_search: 'प्लान खोजें',
  store_none_found: 'इस नाम का कोई प्लान नहीं',
  store_empty: 'पहले प्लान जल्द ही यहाँ होंगे',
  store_from_before: 'आप ऑफ़लाइन हैं। ये प्लान पिछली बार के हैं।',
  store_start: 'यह प्लान शुरू करें',
  store_start_failed: 'प्लान शुरू नहीं हो पाया। अपना इंटरनेट देखें और फिर से कोशिश करें।',
  store_copy: 'कॉपी बनाएँ',
  store_share: 'यह प्लान शेयर करें',
  store_lessons: 'रोज़ एक पाठ',
  store_similar: 'ऐसे और प्लान',
  store_started_title: 'आपका प्लान तैयार है',
  store_started_message: 'अब से आपका मौजूदा प्लान “{name}” है।',
  store_started_beside: '“{name}” आपको अपने केयर प्लान में मिलेगा। मौजूदा प्लान आपका अपना ही रहेगा।',
  former_plan: 'पहले का सब कुछ अब भी “{name}” में है।',
  former_plans: 'आपके बाकी प्लान अब भी मौजूद हैं।',
  former_plan_back: '“{name}” पर लौटें',
  store_to_lessons: 'पहले पाठ पर जाएँ',
  store_to_plan: 'मेरा प्लान खोलें',
  // Lessons
  lesson_of_today: 'आज का आपका पाठ',
  lesson_day_of: '{all} में से दिन {day}',
  lesson_next: 'अगला पाठ',
  lesson_mark_done: 'पूरा हुआ',
  lesson_open_again: 'अभी पूरा नहीं हुआ',
  lessons_need_connection: 'पाठ के लिए इंटरनेट चाहिए',
  lessons_from_before: 'पाठ के लिए इंटरनेट चाहिए। पिछली बार वे ऐसे थे।',
  lessons_none_found: 'इस नाम का कोई पाठ नहीं',
  lessons_not_here: 'इस प्लान में कोई पाठ नहीं है',
} satisfies Partial<Record<keyof typeof english, string>>;
