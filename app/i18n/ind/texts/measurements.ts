import type english from '@/i18n/en/texts/measurements';

export default {
  // The built-in measurements
  currentweight: 'Berat badan',
  bloodpressure_1: 'Tekanan darah',
  caloriesconsumed: 'Kalori masuk',
  caloriesburned: 'Kalori terbakar',
  pain_1: 'Nyeri',
  energy_1: 'Energi',
  attention_2: 'Konsentrasi',
  memory_1: 'Daya ingat',
  measurement: 'Pengukuran',
  vital_settings: 'Tanda vital',
  enable_disable_1: 'Pilih apa yang ingin kamu ukur.',
  vital_on: '{name} diaktifkan',
  vital_off: '{name} dimatikan',
  // In the check-in: “Last 70.6 · Goal 68”
  measured_again: 'Ukur lagi',
  measured_auto: 'Isi dari aplikasi kesehatanku',
  measured_from: 'Dari {source}, {time}',
  measured_goal: 'Target {value}',
  measured_half: 'Isi kedua angkanya, misalnya 120 dan 80.',
  measured_last: 'Terakhir {value}',
  measured_none: 'Apa yang ingin kamu ukur?',
  measured_none_hint: 'Tambahkan di atas, lalu isi nilainya di sini setiap kali.',
  measured_notes: 'Bagaimana cara kamu mengukur?',
  measured_nothing: 'Belum ada nilai untuk hari itu.',
  measured_same: 'Sama seperti terakhir: {value}',
  measured_settings: 'Target dan pengingat',
  // The ends of a scale from 0 to 10, as for energy and stress
  scale_lowest: 'Sangat rendah',
  scale_highest: 'Sangat tinggi',
  infopop_measurement_title: 'Angka-angkamu sekilas',
  infopop_measurement_subtitle: 'Berat badan, tekanan darah, dan semua yang kamu ukur.',
  infopop_measurement_heading1: 'Ketik dan simpan',
  infopop_measurement_description1:
    'Setiap pengukuran punya kolomnya. Kosongkan yang tidak kamu ukur.',
  infopop_measurement_heading2: 'Targetmu tetap terlihat',
  infopop_measurement_description2: 'Nilai terakhir dan targetmu ada di sampingnya.',
  infopop_measurement_heading3: 'Tunjukkan pada doktermu',
  infopop_measurement_description3: 'Laporan mengubah angkamu menjadi grafik.',
  // For the phone’s assistant
  openCheckInMeasurements: 'Catat pengukuranku',
  TrackMeasurements: 'Catat berat badan, tekanan darah, dan lainnya',
  // Adding and editing
  add_measure: 'Tambah pengukuran',
  add_measurement_txt: 'Pilih pengukuran. Satuan, target, dan pengingat terserah kamu.',
  search_measurement: 'Cari atau tambah pengukuran',
  vitals_notes: 'Catatan, misalnya kapan harus mengukur',
  measurement_added: 'Pengukuran ditambahkan',
  measurement_updated: 'Pengukuran disimpan',
  measurement_deleted: 'Pengukuran dihapus.',
} satisfies Record<keyof typeof english, string>;
