import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Bagaimana biasanya',
  options: ['Tidak pernah', 'Jarang', 'Sesekali', 'Sering', 'Selalu'],
  questions: [
    'Apakah rasa lelah menghalangimu?',
    'Apakah tenagamu habis lebih cepat dari seharusnya?',
    'Apakah sepanjang hari berlalu dan kamu hampir tidak menyelesaikan apa pun?',
    'Apakah keseharian menuntut lebih banyak energi dari yang kamu punya?',
    'Apakah tubuhmu terasa terkuras?',
    'Apakah sulit bagimu untuk mulai?',
    'Apakah pikiranmu seperti berkabut?',
    'Apakah kamu lebih suka membiarkan semuanya tidak dikerjakan?',
    'Apakah kepalamu lelah sebelum tubuhmu?',
    'Apakah pikiranmu terputus di tengah sesuatu?',
  ],
} satisfies Questionnaire;
