import type english from '@/i18n/en/texts/cycle';

export default {
  // The cycle step
  cycle_phase_period: 'Fase haid',
  cycle_phase_follicular: 'Fase folikular',
  cycle_phase_fertile: 'Masa subur',
  cycle_phase_ovulation: 'Hari ovulasi',
  cycle_phase_luteal: 'Fase luteal',
  // "14th day of your cycle"
  cycle_day: 'Hari ke-{day} siklusmu',
  cycle_days_left: '{count} hari sampai haid berikutnya',
  cycle_in_days: 'dalam {count} hari',
  cycle_until: 'Sampai {day}',
  cycle_notes: 'Ada yang ingin kamu ingat?',
  cycle_tracker_4: 'Hari ini perkiraan hari ovulasimu',
  cycle_tracker_5: '{count} hari sampai ovulasi pada {day}',
  cycle_tracker_6: '{count} hari sampai ovulasi berikutnya pada {day}',
  day_modal: 'Hari {day}',
  // Cycle settings
  cycle_setting: 'Pengaturan siklus',
  cycle_last_period: 'Hari pertama haid terakhirmu',
  cycle_length: 'Panjang siklus',
  cycle_period_length: 'Lama haidmu',
  cycle_luteal_length: 'Fase luteal',
  cycle_length_info:
    'Hitung dari hari pertama haid sampai sehari sebelum haid berikutnya. Kebanyakan siklus berlangsung 21 sampai 35 hari.',
  cycle_period_length_info: 'Biasanya kamu haid berapa hari? Tiga sampai tujuh hari itu umum.',
  cycle_luteal_length_info: 'Waktu dari ovulasi sampai haid berikutnya. Kalau tidak tahu, biarkan 14 hari.',
  cycle_track: 'Apa yang ingin kamu pantau?',
  cycle_reminders: 'Pengingat siklusmu',
  cycle_reminders_info: 'Kami memberi tahu sehari sebelumnya, pada jam yang kamu pilih.',
  cycle_estimate_note: 'Hari-hari ini hanya perkiraan. Jangan mengandalkannya untuk mencegah kehamilan.',
  // “… shorter than 21 days for a cycle length of 28”
  cycle_tracker_alert_1: 'Fase lutealmu harus kurang dari {count} hari untuk panjang siklus {cycle}',
  cycle_tracker_alert_3: 'Siklusmu saat ini mulai pada {day}, panjangnya {count} hari.',
  cycle_tracker_alert_5: 'Apakah siklus baru mulai pada hari yang kamu pilih?',
  cycle_moved_back: 'Apakah haid terakhirmu mulai pada {day}, bukan {former}?',
  // Earlier periods
  past_periods: 'Haid sebelumnya',
  cycle_tracker_alert_7: 'Haid disimpan',
  cycle_tracker_alert_8: 'Mau menambahkan satu lagi?',
  cycle_exists: 'Sudah ada siklus di sini',
  cycle_tracker_alert_9: 'Tanggal ini bagian dari siklus yang sudah kamu simpan. Tetap simpan?',
  cycle_tracker_alert_10: 'Pilih hari pertama haid itu.',
  cycle_too_near:
    'Ada haid lain yang mulai kurang dari {days} hari dari tanggal ini. Silakan pilih tanggal lain.',
  // The calendar
  cycle_insights: 'Wawasan siklus',
  cycle_preview: 'Kalender siklus',
  cycle_fertile: 'Subur',
  cycle_expected: 'Perkiraan',
  // Shown for the note that marks such an entry
  cycle_first_day: 'Hari pertama haid',
  cycle_first_day_expected: 'Perkiraan hari pertama haid',
  // The information sheet
  infopop_cycle_title: 'Siklus haidmu',
  infopop_cycle_subtitle: 'Ketahui posisimu, dan apa yang datang berikutnya.',
  infopop_cycle_heading1: 'Mulai dengan satu hari',
  infopop_cycle_description1: 'Isi hari pertama haid terakhirmu. Sisanya kami perkirakan.',
  infopop_cycle_heading2: 'Catat yang kamu perhatikan',
  infopop_cycle_description2: 'Kram, ngidam, atau hari yang baik: semuanya melengkapi gambaran.',
  infopop_cycle_heading3: 'Bersiaplah',
  infopop_cycle_description3: 'Aktifkan pengingat untuk haid, ovulasi, atau PMS.',
} satisfies Partial<Record<keyof typeof english, string>>;
