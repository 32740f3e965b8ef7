import type { TranslatorNotes } from '../translatorNotes';

export default {
  formOfAddress: 'você',
  terms: {
    'care plan': 'plano',
    'check-in': 'balanço',
    reminder: 'lembr',
    dose: 'dose',
    refill: 'repo',
    factor: 'fator',
    tracker: 'módulo',
    symptom: 'sintoma',
    'self-assessment': 'autoavalia',
    'care team': 'rede',
    caregiver: 'apoi',
    measurement: 'medida|medi',
  },
  sameAsEnglish: [
    'Cardio',
    'Chocolate',
    'Digital',
    'DNA',
    'Dose',
    'Eczema',
    'Gel',
    'Hindi',
    'mcg',
    'Piano',
    'Rap',
    'Spray',
    'Total: {amount}',
  ],
} satisfies TranslatorNotes;
