import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Apakah kamu akan tertidur di sini?',
  options: ['Tidak pernah', 'Mungkin saja', 'Kemungkinan besar', 'Hampir pasti'],
  questions: [
    'Di kursi santai dengan buku',
    'Di depan film di rumah',
    'Di konser atau ceramah',
    'Di bus atau kereta, jauh dari rumah',
    'Di sofa siang hari',
    'Saat mengobrol dengan seseorang',
    'Kembali di meja kerja setelah makan siang yang enak',
    'Di balik kemudi, menunggu lampu merah',
  ],
} satisfies Questionnaire;
