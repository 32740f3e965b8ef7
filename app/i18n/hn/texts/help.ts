import type english from '@/i18n/en/texts/help';

export default {
  help_search: 'हम आपकी क्या मदद करें?',
  help_questions: '{count} सवाल',
  help_stuck: 'अब भी दिक्कत है?',
  help_stuck_note: 'बताएँ कि क्या हुआ',
  help_write: 'हमें लिखें',
  help_none_hint: 'एक ही शब्द आज़माएँ, जैसे “रिमाइंडर”, या हमें लिखें।',
  partner_offer: 'पार्टनर का ऑफ़र',
  pathway_sound: 'आवाज़ें',
  pathway_assessment: 'सेल्फ़-टेस्ट',
  pathway_prompt: 'डायरी का सवाल',
  pathway_exercise: 'एक्सरसाइज़',
  pathway_library: 'आपकी दवाएँ',
  pathway_library_note: 'क्या काम करती हैं, और साथ में क्या ठीक रहता है',
} satisfies Partial<Record<keyof typeof english, string>>;
