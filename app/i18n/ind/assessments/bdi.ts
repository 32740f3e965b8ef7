import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Seberapa sesuai ini denganmu dalam dua minggu terakhir?',
  options: ['Tidak sesuai', 'Sedikit sesuai', 'Sesuai', 'Sangat sesuai'],
  questions: [
    'Kesedihan membebaniku.',
    'Hanya sedikit hal baik yang kuharapkan dari masa depan.',
    'Saat menoleh ke belakang, terutama yang gagal yang kulihat.',
    'Hal-hal indah kurang menyentuhku dibandingkan dulu.',
    'Rasa bersalah terus menggangguku.',
    'Kupikir memang pantas kalau sesuatu yang buruk menimpaku.',
    'Aku sulit menyukai diriku.',
    'Aku mencela apa pun yang kulakukan.',
    {
      text: 'Aku berpikir untuk mengakhiri hidupku.',
      options: ['Tidak pernah', 'Sekali', 'Beberapa kali', 'Sering'],
    },
    'Air mataku mudah keluar, atau tidak keluar lagi sama sekali.',
    'Aku sulit diam lama di satu tempat.',
    'Orang dan hal di sekitarku terasa kurang berarti bagiku.',
    'Pilihan kecil pun terasa sulit.',
    'Aku merasa hanya sedikit yang bisa kuberikan kepada orang lain.',
    'Aku kehilangan dorongan untuk melakukan sesuatu.',
    'Tidur malamku jauh lebih lama atau jauh lebih singkat dari biasanya.',
    'Hal sepele cukup untuk membuatku kesal.',
    'Makanku jauh lebih banyak atau jauh lebih sedikit dari biasanya.',
    'Aku harus membaca dua kali, karena pikiranku melayang.',
    'Aku sudah kehabisan tenaga sebelum melakukan banyak hal.',
    'Keinginanku akan seks dan kemesraan berkurang.',
  ],
} satisfies Questionnaire;
