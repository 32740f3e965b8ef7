import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Pada hari biasa',
  questions: [
    {
      text: 'Bagaimana kamu makan?',
      options: ['Aku harus disuapi', 'Makananku dipotongkan atau aku dibantu sedikit', 'Aku makan sendiri'],
    },
    { text: 'Bagaimana kamu mandi?', options: ['Dengan bantuan orang lain', 'Sendiri'] },
    {
      text: 'Bagaimana kamu menyisir rambut dan menggosok gigi?',
      options: ['Dengan bantuan orang lain', 'Sendiri'],
    },
    {
      text: 'Bagaimana kamu berpakaian?',
      options: [
        'Orang lain yang melakukannya',
        'Kira-kira separuhnya kulakukan sendiri',
        'Sendiri, termasuk tali sepatu dan kancing',
      ],
    },
    {
      text: 'Apakah kamu bisa menahan BAB?',
      options: ['Tidak', 'Biasanya, sesekali tidak tertahan', 'Ya'],
    },
    {
      text: 'Apakah kamu bisa menahan buang air kecil?',
      options: ['Tidak, atau aku memakai kateter', 'Biasanya, sesekali tidak tertahan', 'Ya'],
    },
    {
      text: 'Bagaimana kamu di toilet?',
      options: ['Sebagian besar harus dilakukan orang lain', 'Dengan sedikit bantuan', 'Sendiri'],
    },
    {
      text: 'Bagaimana kamu pindah dari tempat tidur ke kursi?',
      options: [
        'Tidak bisa sama sekali',
        'Aku harus diangkat',
        'Dengan sedikit pegangan atau arahan',
        'Sendiri',
      ],
    },
    {
      text: 'Bagaimana kamu pindah dari satu ruangan ke ruangan lain?',
      options: [
        'Tidak bisa sama sekali',
        'Dengan kursi roda, sendiri',
        'Berjalan, dengan seseorang di sampingku',
        'Berjalan, sendiri',
      ],
    },
    {
      text: 'Bagaimana kamu naik tangga satu lantai?',
      options: ['Tidak bisa sama sekali', 'Dengan bantuan orang lain', 'Sendiri'],
    },
  ],
} satisfies Questionnaire;
