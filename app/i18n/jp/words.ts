import type { TranslatorNotes } from '../translatorNotes';

export default {
  formOfAddress: 'です・ます',
  terms: {
    'care plan': 'プラン',
    'check-in': '体調チェック|チェック',
    reminder: 'リマインダー|お知らせ',
    dose: '服用|用量|回分|接種',
    refill: '補充',
    factor: '要因',
    tracker: '項目|記録',
    symptom: '症状',
    'self-assessment': 'セルフチェック',
    'care team': 'ケアチーム',
    caregiver: '見守',
    measurement: '測定',
  },
  sameAsEnglish: ['DNA', 'IU', 'OK'],
} satisfies TranslatorNotes;
