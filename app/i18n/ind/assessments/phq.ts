import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Dalam dua minggu terakhir',
  options: ['Tidak pernah', 'Sesekali', 'Sering', 'Hampir selalu'],
  questions: [
    'Seberapa sering hal-hal yang biasanya kamu suka tidak lagi menarik bagimu?',
    'Seberapa sering semuanya terasa kelabu dan berat?',
    'Seberapa sering tidur malammu tidak memulihkanmu, karena terlalu gelisah atau terlalu lama?',
    'Seberapa sering kamu tidak punya tenaga untuk hal-hal biasa?',
    'Seberapa sering kamu hampir tidak lapar, atau tidak bisa berhenti makan?',
    'Seberapa sering kamu kecewa pada dirimu sendiri?',
    'Seberapa sering pikiranmu lepas dari apa yang sedang kamu kerjakan?',
    'Seberapa sering irama tubuhmu terganggu: melambat, atau terus terdorong bergerak?',
    'Seberapa sering kamu berpikir untuk menyakiti dirimu, atau ingin tidak hidup lagi?',
  ],
} satisfies Questionnaire;
