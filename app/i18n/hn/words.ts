import type { TranslatorNotes } from '../translatorNotes';

export default {
  formOfAddress: 'आप',
  terms: {
    'care plan': 'प्लान',
    'check-in': 'चेक-इन',
    reminder: 'रिमाइंडर|याद',
    dose: 'खुराक',
    refill: 'रीफ़िल',
    factor: 'फ़ैक्टर',
    tracker: 'ट्रैकर',
    symptom: 'लक्षण|तकलीफ़',
    'self-assessment': 'सेल्फ़-टेस्ट|टेस्ट',
    'care team': 'केयर टीम',
    caregiver: 'केयरगिवर',
    measurement: 'माप',
  },
  sameAsEnglish: ['ASMR', 'IU', 'mcg', 'PMS'],
} satisfies TranslatorNotes;
