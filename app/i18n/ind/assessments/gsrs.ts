import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Seberapa mengganggu ini dalam seminggu terakhir?',
  options: [
    'Tidak mengganggu',
    'Hampir tidak mengganggu',
    'Sedikit mengganggu',
    'Cukup mengganggu',
    'Jelas mengganggu',
    'Sangat mengganggu',
    'Hampir tidak tertahankan',
  ],
  questions: [
    'Sakit perut',
    'Rasa terbakar di belakang tulang dada',
    'Rasa asam yang naik',
    'Rasa kosong yang menggerogoti di lambung',
    'Mual',
    'Perut keroncongan',
    'Perut seperti balon',
    'Sendawa',
    'Kentut',
    'Hari-hari tanpa BAB',
    'Terlalu sering BAB',
    'Tinja yang cair atau hancur',
    'Tinja seperti batu',
    'Harus berlari supaya sampai di toilet tepat waktu',
    'Rasa bahwa belum semuanya keluar',
  ],
} satisfies Questionnaire;
