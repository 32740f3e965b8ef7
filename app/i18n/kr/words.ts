import type { TranslatorNotes } from '../translatorNotes';

export default {
  formOfAddress: '해요체',
  terms: {
    'care plan': '플랜',
    'check-in': '상태 체크|체크',
    reminder: '알림|알려',
    dose: '복용|회분|용량|접종|회',
    refill: '리필|떨어',
    factor: '요인',
    tracker: '항목|기록',
    symptom: '증상',
    'self-assessment': '자가 점검',
    'care team': '케어팀',
    caregiver: '보호자',
    measurement: '측정',
  },
  sameAsEnglish: ['ASMR', 'DNA', 'IU', 'PMS', 'kcal', 'kg', 'lbs', 'mcg'],
} satisfies TranslatorNotes;
