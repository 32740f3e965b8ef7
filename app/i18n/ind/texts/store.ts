import type english from '@/i18n/en/texts/store';

export default {
  store_introduction:
    'Rencana dari orang-orang yang paham: dengan pengingat, dan sebagian dengan pelajaran setiap hari. Mulai satu dan sesuaikan untukmu.',
  store_search: 'Cari rencana',
  store_none_found: 'Tidak ada rencana dengan nama ini',
  store_empty: 'Rencana pertama akan segera hadir di sini',
  store_from_before: 'Kamu sedang offline. Ini rencana dari kunjungan terakhirmu.',
  store_start: 'Mulai rencana ini',
  store_start_failed: 'Rencana tidak bisa dimulai. Periksa koneksimu, lalu coba lagi.',
  store_copy: 'Buat salinan',
  store_share: 'Bagikan rencana ini',
  store_lessons: 'Satu pelajaran sehari',
  store_similar: 'Yang serupa',
  store_started_title: 'Rencanamu siap',
  store_started_message: 'Mulai sekarang “{name}” adalah rencana yang kamu pakai.',
  store_started_beside: '“{name}” ada di antara rencanamu. Rencanamu sendiri tetap yang dipakai.',
  former_plan: 'Semua yang kamu punya sebelumnya masih ada, di “{name}”.',
  former_plans: 'Rencanamu yang lain masih ada.',
  former_plan_back: 'Kembali ke {name}',
  store_to_lessons: 'Ke pelajaran pertama',
  store_to_plan: 'Buka rencanaku',
  // Lessons
  lesson_of_today: 'Pelajaranmu hari ini',
  lesson_day_of: 'Hari {day} dari {all}',
  lesson_next: 'Pelajaran berikutnya',
  lesson_mark_done: 'Tandai selesai',
  lesson_open_again: 'Belum selesai',
  lessons_need_connection: 'Pelajaran memerlukan koneksi',
  lessons_from_before: 'Pelajaran memerlukan koneksi. Ini keadaannya saat terakhir kamu buka.',
  lessons_none_found: 'Tidak ada pelajaran dengan nama ini',
  lessons_not_here: 'Rencana ini tidak punya pelajaran',
} satisfies Partial<Record<keyof typeof english, string>>;
