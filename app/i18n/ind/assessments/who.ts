import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Dalam dua minggu terakhir',
  options: ['Selalu', 'Hampir selalu', 'Sering', 'Kadang-kadang', 'Jarang', 'Tidak pernah'],
  questions: [
    'Seberapa sering suasana hatimu baik?',
    'Seberapa sering kamu berdamai dengan dirimu?',
    'Seberapa sering kamu ingin bangun dan melakukan sesuatu?',
    'Seberapa sering tidur malammu baik untukmu?',
    'Seberapa sering harimu berisi sesuatu yang penting bagimu?',
  ],
} satisfies Questionnaire;
