import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Pernahkah ada masa beberapa hari seperti ini?',
  options: ['Tidak', 'Ya'],
  questions: [
    'Semangatmu begitu tinggi sampai orang lain khawatir.',
    'Kamu mencari pertengkaran tanpa alasan.',
    'Kamu percaya bisa melakukan apa saja, sebesar apa pun.',
    'Beberapa jam tidur sudah cukup, dan kamu segar.',
    'Kata-kata mengalir deras darimu, dan orang lain tidak mendapat giliran.',
    'Ide datang lebih cepat dari yang bisa kamu ikuti.',
    'Setiap hal kecil menarikmu dari apa yang sudah kamu mulai.',
    'Kamu punya tenaga untuk dua orang.',
    'Sebelum siang kamu menyelesaikan yang biasanya perlu seminggu.',
    'Kamu bicara dengan setiap orang asing dan mengisi setiap malam.',
    'Keinginanmu akan seks sulit dipuaskan.',
    'Kamu melakukan hal yang kemudian kamu anggap nekat.',
    'Kamu membeli barang yang tidak mampu kamu bayar.',
    { text: 'Apakah hal-hal yang kamu jawab “ya” terjadi dalam satu masa yang sama?', lead: '' },
    {
      text: 'Seberapa banyak masalah yang dibawa masa itu?',
      lead: '',
      options: ['Tidak ada', 'Sedikit', 'Cukup banyak', 'Sangat banyak'],
    },
  ],
} satisfies Questionnaire;
