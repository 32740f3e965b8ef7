import type { TranslatorNotes } from '../translatorNotes';

export default {
  formOfAddress: '你',
  terms: {
    'care plan': '计划',
    'check-in': '打卡|打个卡',
    reminder: '提醒',
    dose: '剂|用药|药',
    refill: '续药|药',
    factor: '影响|因素',
    tracker: '记录|项目',
    symptom: '症状',
    'self-assessment': '自测',
    'care team': '照护团队|团队',
    caregiver: '照护',
    measurement: '指标|测量',
  },
  sameAsEnglish: ['ASMR', 'B', 'I', 'U'],
} satisfies TranslatorNotes;
