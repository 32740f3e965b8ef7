import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Dalam tiga bulan terakhir, karena sakit kepala',
  options: ['Tidak ada', '1 hari', '2 hari', '3 hari', 'Lebih dari 3 hari'],
  questions: [
    'Berapa hari sakit kepala membuatmu tidak masuk kerja atau sekolah?',
    'Berapa hari lainnya kamu bekerja atau belajar, tetapi sedikit yang selesai?',
    'Berapa hari mencuci, memasak, dan bersih-bersih harus ditunda?',
    'Berapa hari lainnya sedikit yang selesai di rumah?',
    'Berapa hari kamu membatalkan sesuatu yang sudah kamu nantikan?',
  ],
} satisfies Questionnaire;
