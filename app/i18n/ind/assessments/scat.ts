import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Saat kamu bertanding dalam olahraga',
  options: ['Hampir tidak pernah', 'Kadang-kadang', 'Hampir selalu'],
  questions: [
    'Apakah kamu senang akan bertemu yang lain?',
    'Apakah sebelumnya ada perasaan tidak nyaman?',
    'Apakah kamu ragu apakah akan cukup baik?',
    'Apakah kamu mematuhi aturan saat tidak ada yang melihat?',
    'Apakah sebelumnya kamu membayangkan apa yang bisa salah?',
    'Apakah batinmu tenang sebelumnya?',
    'Apakah kamu tahu apa yang ingin kamu capai?',
    'Apakah perutmu bermasalah sebelumnya?',
    'Apakah jantungmu berdebar keras sebelum mulai?',
    'Apakah kamu suka saat pertandingan menjadi melelahkan?',
    'Apakah kamu santai dan lepas sebelumnya?',
    'Apakah tanganmu gemetar sebelumnya?',
    'Apakah kamu lebih suka dalam tim daripada sendiri?',
    'Apakah menunggu sebelum mulai menguras tenagamu?',
    'Apakah ototmu tegang sebelum kamu bergerak?',
  ],
} satisfies Questionnaire;
