import type { Words } from '../words';

export default {
  speaksTo: 'kamu',
  terms: {
    'care plan': 'rencana',
    'check-in': 'cek harian',
    reminder: 'ingat',
    dose: 'dosis',
    refill: 'isi ulang|mengisi ulang',
    factor: 'faktor',
    tracker: 'pelacak',
    symptom: 'gejala',
    'self-assessment': 'tes mandiri',
    'care team': 'tim perawatan',
    caregiver: 'pendamping',
    measurement: 'ukur',
  },
  alike: [],
} satisfies Words;
