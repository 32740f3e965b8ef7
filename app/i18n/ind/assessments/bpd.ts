import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Ya', 'Tidak'],
  questions: [
    'Apakah kamu berulang kali berpisah dengan marah dari orang yang kamu cintai?',
    'Pernahkah ada hari ketika kamu menyakiti diri sendiri, atau ingin mati?',
    'Apakah kamu menuruti dorongan sesaat dan menanggung akibatnya keesokan harinya?',
    'Apakah suasana hatimu berubah beberapa kali sehari?',
    'Apakah kamu punya ledakan amarah yang menakutkanmu atau orang lain?',
    'Apakah kamu sering curiga bahwa orang lain berniat buruk kepadamu?',
    'Apakah dunia kadang terasa seperti dekorasi panggung?',
    'Apakah sering ada kekosongan dalam dirimu yang tidak bisa diisi apa pun?',
    'Apakah sulit bagimu mengatakan kamu orang seperti apa?',
    'Apakah kamu akan melakukan hampir apa saja supaya tidak ada yang meninggalkanmu?',
  ],
} satisfies Questionnaire;
