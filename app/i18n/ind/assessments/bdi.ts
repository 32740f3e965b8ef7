import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Seberapa sesuai ini denganmu dalam dua minggu terakhir?',
  options: ['Tidak sama sekali', 'Sedikit', 'Jelas terasa', 'Sangat'],
  questions: [
    'Kesedihan membebaniku.',
    'Hanya sedikit hal baik yang kulihat di depan.',
    'Saat menoleh ke belakang, terutama yang gagal yang kulihat.',
    'Hal-hal indah kurang menyentuhku dibandingkan dulu.',
    'Hati nuraniku tidak memberiku ketenangan.',
    'Kupikir memang pantas kalau sesuatu yang buruk menimpaku.',
    'Aku tidak menyukai diriku.',
    'Aku mencela apa pun yang kulakukan.',
    {
      text: 'Aku berpikir untuk mengakhiri hidupku.',
      options: ['Tidak pernah', 'Sekali', 'Beberapa kali', 'Sering'],
    },
    'Air mataku mudah keluar, atau tidak keluar lagi sama sekali.',
    'Aku tidak bisa lama diam di satu tempat.',
    'Orang dan hal di sekitarku tidak banyak berarti bagiku.',
    'Pilihan kecil pun terasa sulit.',
    'Aku merasa hanya sedikit yang bisa kuberikan kepada orang lain.',
    'Aku tidak punya dorongan.',
    'Tidur malamku jauh lebih lama atau jauh lebih singkat dari biasanya.',
    'Hal sepele cukup untuk membuatku kesal.',
    'Makanku jauh lebih banyak atau jauh lebih sedikit dari biasanya.',
    'Aku harus membaca dua kali, karena pikiranku melayang.',
    'Aku sudah kehabisan tenaga sebelum melakukan banyak hal.',
    'Keinginanku akan seks dan kemesraan berkurang.',
  ],
} satisfies Questionnaire;
