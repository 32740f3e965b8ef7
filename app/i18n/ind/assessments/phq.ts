import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Dalam dua minggu terakhir',
  options: ['Tidak pernah', 'Sesekali', 'Sering', 'Hampir selalu'],
  questions: [
    'Seberapa sering hal-hal yang biasanya kamu suka terasa hambar?',
    'Seberapa sering semuanya terasa kelabu dan berat?',
    'Seberapa sering tidur malammu buruk, karena terlalu gelisah atau terlalu lama?',
    'Seberapa sering kamu kekurangan tenaga untuk hal-hal biasa?',
    'Seberapa sering nafsu makanmu hampir hilang, atau kamu makan terus-menerus?',
    'Seberapa sering kamu kecewa pada dirimu sendiri?',
    'Seberapa sering pikiranmu lepas dari apa yang sedang kamu kerjakan?',
    'Seberapa sering irama tubuhmu terganggu: melambat, atau terus terdorong bergerak?',
    'Seberapa sering kamu berpikir untuk menyakiti dirimu, atau ingin mati saja?',
  ],
} satisfies Questionnaire;
