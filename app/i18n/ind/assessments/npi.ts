import type { Questionnaire } from '@/i18n/assessments';

const text = 'Mana yang lebih mirip denganmu?';

export default {
  questions: [
    { text, options: ['Mudah bagiku memikat orang.', 'Kubiarkan orang lain dengan pendapatnya sendiri.'] },
    {
      text,
      options: [
        'Tidak ada alasan bagiku menyembunyikan betapa hebatnya aku.',
        'Lebih baik aku terlalu sedikit bicara tentang diriku daripada terlalu banyak.',
      ],
    },
    { text, options: ['Kalau ditantang, aku melakukannya.', 'Tantangan tidak berpengaruh padaku.'] },
    { text, options: ['Pujian mengejutkanku.', 'Pujian tidak memberitahuku hal baru.'] },
    {
      text,
      options: [
        'Aku senang tidak semuanya bergantung padaku.',
        'Serahkan padaku, dan semuanya berjalan lancar.',
      ],
    },
    {
      text,
      options: [
        'Dengan senyum dan cerita, aku lolos dari banyak hal.',
        'Kalau aku membuat kekacauan, aku membereskannya.',
      ],
    },
    {
      text,
      options: ['Aku lebih suka duduk di antara penonton.', 'Panggung adalah tempat yang pas untukku.'],
    },
    { text, options: ['Aku terlahir untuk menang.', 'Ikut serta sudah cukup bagiku.'] },
    {
      text,
      options: [
        'Dalam antrean, tidak ada yang akan memperhatikanku.',
        'Aku lebih istimewa daripada kebanyakan orang.',
      ],
    },
    { text, options: ['Aku tidak perlu siapa pun mengikutiku.', 'Orang senang mengikutiku.'] },
    {
      text,
      options: [
        'Aku mengatakan apa yang kuinginkan, dan aku mendapatkannya.',
        'Aku sering menyimpan keinginanku sendiri.',
      ],
    },
    { text, options: ['Aku senang memberi perintah.', 'Aku sama senangnya mendapat tugas dari orang lain.'] },
    { text, options: ['Aku tahu cara menggerakkan orang.', 'Aku terang-terangan meminta yang kubutuhkan.'] },
    {
      text,
      options: [
        'Siapa yang kasar padaku akan menerima balasannya.',
        'Kekasaran lebih banyak bercerita tentang orang lain daripada tentangku.',
      ],
    },
    { text, options: ['Di pantai aku ingin dibiarkan tenang.', 'Di pantai aku ingin dilihat.'] },
    {
      text,
      options: [
        'Setelah dua menit aku tahu seseorang seperti apa.',
        'Setelah dua tahun orang masih mengejutkanku.',
      ],
    },
    {
      text,
      options: ['Aku lebih suka mengambil keputusan bersama.', 'Aku senang memutuskan untuk semua orang.'],
    },
    { text, options: ['Hidup yang tenang cukup bagiku.', 'Dunia akan mendengar tentangku.'] },
    {
      text,
      options: [
        'Di foto aku mencari orang lain dulu.',
        'Di foto aku mencari diriku dulu, dan suka yang kulihat.',
      ],
    },
    {
      text,
      options: ['Aku menceritakannya kalau ada yang bertanya.', 'Aku suka menyebut apa yang sudah kucapai.'],
    },
    { text, options: ['Keraguan itu untuk orang lain.', 'Sebelum bertindak, aku meminta pendapat kedua.'] },
    {
      text,
      options: [
        'Banyak yang kuperoleh berkat orang-orang yang membantuku.',
        'Yang kupunya, kuperoleh berkat diriku sendiri.',
      ],
    },
    {
      text,
      options: ['Di meja makan aku suka mendengarkan.', 'Saat aku mulai bicara, semua di meja terdiam.'],
    },
    {
      text,
      options: [
        'Teman-temanku harus meninggalkan semuanya saat aku menelepon.',
        'Saat teman-temanku menelepon, aku meninggalkan semuanya.',
      ],
    },
    { text, options: ['Potongan kue terbesar milikku.', 'Aku mengambil potongan yang tersisa.'] },
    {
      text,
      options: [
        'Kalau ada yang menyanjungku, aku mengganti topik.',
        'Kalau tidak ada kata manis, aku memancingnya.',
      ],
    },
    {
      text,
      options: [
        'Aku akan menerima mahkota kalau ditawari.',
        'Aku akan memberikan mahkota kepada orang lain.',
      ],
    },
    {
      text,
      options: [
        'Aku memakai yang ada di lemari.',
        'Yang kupakai hari ini akan dipakai orang lain tahun depan.',
      ],
    },
    {
      text,
      options: [
        'Setiap kaca toko memberitahuku bahwa aku rupawan.',
        'Di kaca toko aku melihat apa yang dijual.',
      ],
    },
    {
      text,
      options: ['Sehari setelah pesta mereka harus membicarakanku.', 'Di pesta aku suka sudut yang tenang.'],
    },
    {
      text,
      options: ['Aturan itu untuk orang yang membutuhkannya.', 'Aku menerima aturan yang tidak kusukai.'],
    },
    { text, options: ['Saat masuk, aku mencari kursi kosong.', 'Saat aku masuk, percakapan berhenti.'] },
    { text, options: ['Di perahu aku memegang kemudi.', 'Di perahu aku ikut mendayung.'] },
    { text, options: ['Jalan-jalan akan dinamai dengan namaku.', 'Cukup kalau teman-temanku mengingatku.'] },
    { text, options: ['Di gurun pun aku tidak bisa menjual air.', 'Aku bisa menjual pasir di gurun.'] },
    {
      text,
      options: [
        'Sejak kecil aku yang menentukan kami bermain apa.',
        'Waktu kecil aku kebanyakan ikut bermain saja.',
      ],
    },
    { text, options: ['Buku harianku layak diterbitkan.', 'Buku harianku akan membosankan semua orang.'] },
    { text, options: ['Aku berpakaian supaya orang menoleh.', 'Aku berpakaian supaya hangat.'] },
    {
      text,
      options: [
        'Kebanyakan orang bisa belajar dariku.',
        'Aku bertanya kepada orang bagaimana mereka melakukannya.',
      ],
    },
    { text, options: ['Aku berbaur.', 'Aku menonjol.'] },
  ],
} satisfies Questionnaire;
