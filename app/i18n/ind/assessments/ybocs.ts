import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Dalam seminggu terakhir',
  options: ['Tidak ada', 'Sedikit', 'Cukup banyak', 'Sangat banyak'],
  questions: [
    'Berapa banyak waktu yang habis untuk pikiran yang tidak kamu inginkan?',
    'Berapa banyak tenaga yang diambil pikiran itu, di tempat kerja atau bersama orang lain?',
    'Berapa banyak kekhawatiran yang ditimbulkan pikiran itu?',
    'Berapa banyak perhatian yang kamu berikan padanya?',
    'Berapa banyak kuasanya atas dirimu?',
    'Berapa banyak waktu yang habis untuk hal yang harus kamu lakukan berulang kali?',
    'Berapa banyak tenaga yang diambil ritual itu, di tempat kerja atau bersama orang lain?',
    'Berapa banyak rasa takut yang muncul kalau ada yang menghalangimu melakukannya?',
    'Berapa banyak ruang yang kamu berikan pada dorongan itu?',
    'Berapa banyak kuasa dorongan itu atas dirimu?',
  ],
} satisfies Questionnaire;
