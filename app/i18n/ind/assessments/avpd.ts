import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Selalu', 'Sering', 'Kadang-kadang', 'Jarang', 'Tidak pernah'],
  questions: [
    'Apakah kamu menghindari tugas yang mengharuskanmu berurusan dengan banyak orang?',
    'Apakah kamu menjaga jarak sampai yakin seseorang menyukaimu?',
    'Apakah kamu menyembunyikan sesuatu dari orang terdekat supaya mereka tidak menertawakanmu?',
    'Apakah teguran kecil membekas berhari-hari dalam dirimu?',
    'Apakah kamu menjadi diam di antara orang yang tidak kamu kenal?',
    'Apakah kamu merasa orang lain lebih menyenangkan daripada kamu?',
    'Apakah kamu melewatkan kesempatan supaya tidak mempermalukan diri?',
  ],
} satisfies Questionnaire;
