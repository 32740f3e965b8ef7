import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Dalam seminggu terakhir',
  ends: ['Tidak sama sekali', 'Tidak tertahankan'],
  questions: [
    'Seberapa lelah dan lesu kamu?',
    'Seberapa sakit leher, punggung, atau pinggulmu?',
    'Seberapa bengkak atau sakit sendi-sendimu yang lain?',
    'Seberapa sakit bagian tubuh yang tertekan sesuatu?',
    'Seberapa kaku tubuhmu setelah bangun?',
    { text: 'Berapa lama tubuhmu tetap kaku?', ends: ['Tidak sama sekali', 'Dua jam atau lebih'] },
  ],
} satisfies Questionnaire;
