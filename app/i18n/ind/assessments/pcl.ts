import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Setelah pengalaman yang sangat buruk: seberapa mengganggu ini dalam sebulan terakhir?',
  options: [
    'Tidak mengganggu',
    'Sedikit mengganggu',
    'Cukup mengganggu',
    'Sangat mengganggu',
    'Hampir tidak tertahankan',
  ],
  questions: [
    'Gambaran kejadian itu yang datang tanpa diundang',
    'Mimpi buruk',
    'Saat-saat ketika kamu seperti mengalaminya lagi',
    'Rasa pedih saat sesuatu mengingatkanmu pada kejadian itu',
    'Tubuhmu waspada begitu sesuatu menyinggung kejadian itu',
    'Menyingkirkan perasaanmu tentang kejadian itu',
    'Menghindari tempat, orang, atau percakapan yang berkaitan dengan kejadian itu',
    'Bagian yang hilang dari ingatanmu tentang kejadian itu',
    'Pikiran bahwa dunia buruk, atau kamu yang buruk',
    'Pertanyaan siapa yang salah',
    'Perasaan gelap yang tidak mau hilang',
    'Hilangnya minat pada hal yang dulu kamu suka',
    'Dinding antara kamu dan orang lain',
    'Sulit merasakan gembira atau cinta',
    'Ledakan amarah',
    'Tindakan nekat yang dulu tidak akan kamu lakukan',
    'Mengawasi setiap pintu dan setiap orang asing',
    'Terlonjak pada setiap suara',
    'Pikiran yang sulit dipusatkan pada satu hal',
    'Malam-malam ketika kamu berbaring terjaga',
  ],
} satisfies Questionnaire;
