import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Setelah pengalaman yang sangat buruk: seberapa mengganggu ini dalam sebulan terakhir?',
  options: ['Tidak sama sekali', 'Sedikit', 'Cukup terasa', 'Sangat', 'Hampir tidak tertahankan'],
  questions: [
    'Gambaran tentangnya yang datang tanpa diundang',
    'Mimpi buruk',
    'Saat-saat ketika kamu seperti kembali di dalamnya',
    'Rasa sakit hati saat sesuatu mengingatkan padanya',
    'Tubuhmu waspada begitu sesuatu menyinggungnya',
    'Menyingkirkan perasaanmu tentang hal itu',
    'Menghindari tempat, orang, atau percakapan yang berkaitan dengannya',
    'Bagian yang hilang dari ingatanmu tentangnya',
    'Pikiran bahwa dunia buruk, atau kamu yang buruk',
    'Pertanyaan siapa yang salah',
    'Perasaan gelap yang tidak mau hilang',
    'Tidak ada keinginan untuk hal yang dulu kamu suka',
    'Dinding antara kamu dan orang lain',
    'Tidak ada ruang untuk gembira atau cinta',
    'Kehilangan kesabaran',
    'Tindakan nekat yang dulu tidak akan kamu lakukan',
    'Mengawasi setiap pintu dan setiap orang asing',
    'Terlonjak pada setiap suara',
    'Pikiran yang tidak mau tetap pada satu hal',
    'Malam-malam ketika kamu berbaring terjaga',
  ],
} satisfies Questionnaire;
