/*
 * Builds the Indonesian terms of use and privacy policy as plain data, sections of paragraphs with
 * optional headings. The wording depends on configuration: the app name and publisher details fill
 * in sentences, and the configured outside services decide which data-sharing disclosures appear.
 * Each call first prepares the publisher phrases and a table of conditional disclosures, then
 * places them in the two documents, where the table shrinks to one bulleted paragraph. Labels of
 * screens and buttons come from the shared translations, so the instructions quote the same words
 * as those entries.
 */
import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import t from '../translations';
import type { LegalTexts } from '../legal';

/**
 * Read once, when the module loads, unlike the service settings, which are read on every call. The
 * name lands in the middle of sentences, so it has to work there without quotes or an article.
 */
const { APP_NAME } = flavourConstants;

/**
 * A function rather than a constant, so the settings and the entries of t are looked up at call
 * time and every call returns a fresh object. The declared return type makes the compiler check
 * the shape of both documents, but it can't tell whether a sentence still matches what the app
 * does.
 */
export default (): LegalTexts => {
  // Only the settings used by short name are unpacked; the rest are read through outsideServices
  // in the table below. publisher and pages must be objects even when nothing in them is filled
  // in, because reading a property of undefined would throw and neither document would be built.
  const { publisher, monitoring, debugWebhook, pages } = outsideServices;
  // The || also replaces an empty name, which ?? would let through and leave a gap after "oleh".
  // Both uses sit mid-sentence with a full stop after them, so the fallback starts in lower case
  // and carries no punctuation of its own.
  const us = publisher.name || `penerbit ${APP_NAME}`;
  // Made of full sentences, because it closes a paragraph in three places: refunds, the rules for
  // users, and the privacy requests. With a contact it ends in that contact with no full stop, so
  // nothing gets attached to it; without one it points to the app's page in the store.
  const writeToUs = publisher.contact
    ? `Tulis kepada kami: ${publisher.contact}`
    : `Tulis kepada penerbit ${APP_NAME}. Caranya ada di halaman aplikasi ini di toko aplikasimu.`;
  // Either address is enough, and combining them here gives one weather bullet instead of two when
  // both are set. The result is an address or a falsy value, not a boolean, which suits the table
  // because it only tests truthiness.
  const hasWeather = outsideServices.weather.address || outsideServices.fallbackWeather.address;
  // Each row pairs a condition with the sentence it unlocks, and row order is bullet order. The
  // condition is typed unknown since addresses, flags and other settings are mixed and only their
  // truthiness counts. Rows marked true don't depend on configuration, so the list is never empty.
  // Example: with only monitoring.address set, four rows remain, in the order sign-in, usage, map,
  // team messages. Any one of five form pages unlocks the form row, while exitSupport has its own
  // row because that form also receives the email address. A new outside service needs a row here
  // to be disclosed.
  const outside: [isAsked: unknown, what: string][] = [
    [hasWeather, 'Cuaca: layanan cuaca menerima tempat yang kamu cari cuacanya.'],
    [
      outsideServices.geocoding.address,
      'Tempat: layanan peta menerima nama kota yang kamu pilih, untuk menemukannya.',
    ],
    [
      outsideServices.textDetection.address,
      'Kata di foto: saat kamu memindai kemasan atau label makanan, sebuah layanan membaca foto itu. Fotomu yang lain tidak pernah dikirim ke sana.',
    ],
    [
      outsideServices.fitbit.address,
      'Fitbit: kalau kamu menyambungkannya, kami membaca dari sana apa yang kamu pilih. Tidak ada isi jurnalmu yang dikirim ke sana.',
    ],
    [
      true,
      'Masuk dengan Google, Apple, atau Facebook: kalau kamu melakukannya, mereka tahu bahwa kamu memakai aplikasi ini, dan memberi tahu kami nama dan alamat emailmu.',
    ],
    [
      monitoring.address,
      'Cara aplikasi dipakai: sebuah layanan menerima halaman mana yang kamu buka, berapa catatan dari setiap jenis yang kamu buat, tes mandiri mana yang kamu mulai, apakah kamu menyimpan gejala atau penyakit, berapa lama sesuatu berlangsung, apa yang gagal, dan karena alasan apa kamu menghapus akun, beserta nomor akun, usia, jenis kelamin, negara, dan kotamu. Layanan itu tidak pernah menerima isi catatanmu.',
    ],
    [
      debugWebhook,
      'Kesalahan: saat ada yang gagal, tim kami menerima laporan singkat dengan nomor akunmu, negaramu, dan jenis ponselmu. Kalau kamu menghapus akun dan memberi tahu alasannya, mereka membaca itu juga.',
    ],
    [true, 'Peta: saat kamu mengetuk alamat untuk mencari jalan, peta di ponselmu menerima alamat itu.'],
    [
      outsideServices.storeVersions,
      'Pembaruan: sebuah layanan memberi tahu kami versi mana yang tersedia di toko aplikasi ponselmu. Layanan itu tidak mengetahui apa pun tentangmu.',
    ],
    [true, 'Pesan dari tim perawatanmu datang lewat layanan notifikasi pembuat ponselmu.'],
    [
      outsideServices.exercisePictures,
      'Gambar latihan berasal dari server lain. Server itu melihat alamat internet ponselmu.',
    ],
    [
      pages.support || pages.bugs || pages.request || pages.resources || pages.survey,
      'Formulir: saat kamu menulis kepada kami, formulirnya menerima nomor akunmu, model ponselmu, dan versi aplikasi.',
    ],
    [pages.exitSupport, 'Bantuan sebelum kamu menghapus akun: formulir itu juga menerima alamat emailmu.'],
  ];
  // Array order is reading order, and the first terms section has no heading. In the technology
  // section, filter drops rows with a falsy condition, map prefixes the bullet, and join puts them
  // into one paragraph with line breaks, so four rows give one string with three breaks; row texts
  // therefore carry no bullet themselves. The stored-data list uses the same bullet and break by
  // hand. Figures such as one year for “remember” and two months for an export are literal text,
  // so a change to that behaviour has to be repeated here.
  return {
    terms: [
      {
        paragraphs: [
          `${APP_NAME} adalah jurnal untuk kesehatanmu, yang ditawarkan oleh ${us}. Ini aturan pemakaiannya. Dengan mendaftar, kamu menyetujuinya.`,
        ],
      },
      {
        heading: 'Refunds_Policy',
        paragraphs: [
          'Aplikasi ini gratis. Tidak ada yang dijual di dalamnya, jadi tidak ada uang yang perlu dikembalikan.',
          'Rencana perawatan siap pakai juga gratis.',
          'Yang kamu pesan dari apotek atau terapis adalah urusan antara kamu dan mereka. Aturan pengembalian uang mereka yang berlaku.',
          `Tautan bertanda “${t.partner_offer}” menuju perusahaan yang membayar kami saat seseorang menjadi pelanggan mereka. Kamu tidak membayar lebih karena itu.`,
          `Kalau kamu merasa ditagih untuk aplikasi ini: ${writeToUs}`,
        ],
      },
      {
        heading: 'Strictly_Necessary_Cookies',
        paragraphs: [
          'Dua cookie membuatmu tetap masuk. “ci_session” berakhir bersama browsermu, “remember” bertahan setahun. Keduanya hilang saat kamu keluar dari akun.',
        ],
      },
      {
        heading: 'ARRAffinity',
        paragraphs: [
          t.Performance_Cookies,
          'Tidak ada. Kami tidak memasang cookie yang mengukur apa yang kamu lakukan.',
          'Halaman pihak lain yang kamu buka dari aplikasi mungkin memasang cookie mereka sendiri.',
        ],
      },
      {
        heading: 'Disclaimer_of_Warranties',
        paragraphs: [
          'Aplikasi ini bukan dokter. Aplikasi ini membantumu mengingat dan memperhatikan, tetapi tidak bisa memberi tahu apa penyakitmu atau obat apa yang sebaiknya kamu gunakan. Tanyakan pada doktermu sebelum mengubah pengobatan. Pengingat bisa gagal: ponsel mungkin mati, dibisukan, atau rusak. Kalau dosis yang terlewat bisa membahayakanmu, siapkan cara kedua untuk mengingatnya. Dalam keadaan darurat, hubungi nomor darurat setempat.',
        ],
      },
      {
        heading: 'Limitation_of_Liability',
        paragraphs: [
          'Kami membuat aplikasi ini dengan teliti, tetapi tidak bisa menjanjikan bahwa aplikasi ini selalu berfungsi dan tidak pernah keliru. Untuk kerugian, kami bertanggung jawab sesuai hukum di tempat tinggalmu. Tidak ada di halaman ini yang mengambil hak yang diberikan hukum kepadamu.',
        ],
      },
      {
        heading: 'Indemnification',
        paragraphs: [
          'Yang kamu tulis adalah milikmu. Kami boleh menyimpannya dan menampilkannya kepadamu dan kepada orang yang kamu pilih, dan tidak untuk hal lain.',
          'Rahasiakan kata sandimu. Siapa pun yang mengetahuinya bisa membaca jurnalmu.',
          'Masukkan data orang lain hanya kalau mereka setuju, atau kalau kamu bertanggung jawab atas mereka.',
          'Saat kamu membuat rencana perawatan menjadi publik, orang lain bisa menyalinnya. Jangan cantumkan apa pun yang bisa mengungkap siapa kamu atau orang lain.',
          'Jangan pakai aplikasi ini untuk merugikan orang, dan jangan mencoba mengakses milik orang lain.',
          'Kalau kamu sengaja melanggar aturan ini dan seseorang meminta pertanggungjawaban kami, kamu menanggung biayanya, sejauh diizinkan hukum.',
          `Kamu bisa berhenti kapan saja: buka ${t.more}, ketuk namamu, lalu ${t.deactivateaccount}.`,
          `Versi baru aplikasi mungkin membawa aturan baru. Halaman ini selalu menampilkan aturan dari versi yang kamu punya. Ada pertanyaan? ${writeToUs}`,
        ],
      },
    ],
    privacy: [
      {
        heading: 'privacypolicy',
        paragraphs: [
          `Jurnalmu milikmu. Kami menyimpannya supaya kamu memilikinya di semua perangkatmu dan bisa membagikannya kepada orang yang kamu pilih. Kami tidak menjualnya. Penanggung jawabnya adalah ${us}.`,
        ],
      },
      {
        heading: 'privacy_personal_information',
        paragraphs: [
          'Semua yang bercerita sesuatu tentangmu. Kami menyimpan:',
          '• akunmu: nama, alamat email, usia, jenis kelamin, negara, dan gambar, sejauh kamu memberikannya\n• yang kamu catat: obat, gejala, pengukuran, makanan, tidur, suasana hati, siklus haid, catatan, foto, dan semua yang lain\n• rencana perawatan, pengingat, janji temu, dan data kesehatanmu yang lain\n• siapa yang ada di tim perawatanmu, dan apa yang boleh mereka lihat',
          'Semuanya disimpan di ponselmu, supaya aplikasi bisa dipakai offline, dan di akunmu di layanan kami. Hasil ekspor tetap ada di ponsel tempat kamu membuatnya.',
          'Kontak, kalender, kamera, dan data kesehatan di ponselmu tetap tertutup sampai kamu mengizinkannya. Dari kontakmu kami hanya mengambil yang kamu pilih.',
        ],
      },
      {
        heading: 'privacy_children',
        paragraphs: [
          'Siapa pun yang terlalu muda untuk memutuskan ini sendiri, menurut hukum di tempat tinggalnya, memerlukan persetujuan orang tua. Orang tua bisa membuat rencana perawatan untuk anaknya di akun mereka sendiri.',
        ],
      },
      {
        heading: 'privacy_technology',
        paragraphs: [
          'Beberapa hal memerlukan layanan di luar layanan kami. Masing-masing hanya menerima yang disebut di sini:',
          outside
            .filter(([isAsked]) => isAsked)
            .map(([, what]) => `• ${what}`)
            .join('\n'),
          'Ponselmu sendiri yang membunyikan pengingatmu. Tidak ada layanan di luar layanan kami yang mengetahuinya.',
        ],
      },
      {
        heading: 'privacy_additional',
        paragraphs: [
          `Siapa yang melihat jurnalmu: kamu, dan orang-orang di tim perawatanmu, sejauh kamu mengizinkannya. Kamu bisa mengubahnya kapan saja di ${t.more}, ${t.careteam}. Penyedia layanan yang rencananya kamu mulai hanya melihatnya kalau kamu setuju. Siapa pun yang tahu nama penggunamu bisa melihat halaman dengan namamu, gambarmu, dan rencana perawatan yang kamu jadikan publik.`,
          `Bawa catatanmu: buka ${t.reports}, pilih rentang waktu paling lama dua bulan, ketuk ··· di bagian atas, lalu “${t.export_logs}”. Kamu mendapat tabel dengan catatanmu dari hari-hari itu.`,
          `Minta dihapus: buka ${t.more}, ketuk namamu, lalu “${t.deactivateaccount}”. Itu menghapus akunmu dengan semua isinya, dari layanan kami dan dari ponselmu.`,
          `Kamu boleh bertanya apa yang kami ketahui tentangmu, dan memintanya diperbaiki atau dihapus. ${writeToUs}`,
        ],
      },
    ],
  };
};
