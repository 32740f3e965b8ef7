import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Saat kurang tidur: seberapa sulit ini bagimu?',
  options: ['Sangat sulit', 'Sulit', 'Agak sulit', 'Tidak sulit'],
  questions: [
    'Memusatkan pikiran pada sesuatu',
    'Mengingat apa yang baru saja ingin kamu lakukan',
    'Menyetir jarak dekat',
    'Menyetir berjam-jam',
    'Menerima tamu, atau bertamu',
    'Bersabar dengan orang-orang terdekat',
    'Tetap terjaga sampai akhir film',
    'Melakukan sesuatu di malam hari',
    'Menyelesaikan hal-hal sebelum siang',
    'Menginginkan kemesraan dan seks',
  ],
} satisfies Questionnaire;
