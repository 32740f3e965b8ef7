import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Dalam dua minggu terakhir',
  options: ['Tidak pernah', 'Sesekali', 'Sering', 'Hampir selalu'],
  questions: [
    'Seberapa sering sarafmu tegang?',
    'Seberapa sering kekhawatiran terus berputar di kepalamu, padahal kamu sudah muak?',
    'Seberapa sering kamu menemukan hal untuk dikhawatirkan di mana-mana?',
    'Seberapa sering kamu sulit melepas beban pikiran, bahkan di saat tenang?',
    'Seberapa sering kegelisahan batin membuatmu mondar-mandir?',
    'Seberapa sering orang lain cepat membuatmu kesal?',
    'Seberapa sering kamu merasa bencana akan datang, tanpa tahu apa?',
  ],
} satisfies Questionnaire;
