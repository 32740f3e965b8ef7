import { flavourConstants } from '@/config/flavourConstants';
import type english from '@/i18n/en/texts/shell';

const { APP_NAME } = flavourConstants;

export default {
  // The tabs
  careplantab: 'Rencana',
  checkintab: 'Cek harian',
  reports: 'Laporan',
  // The lock
  tovalunelocked: `${APP_NAME} terkunci`,
  unlockwith: `Buka ${APP_NAME} dengan {method}`,
  unlock_use: 'Pakai {method}',
  logout: 'Keluar',
  authentication_required: 'Pastikan ini kamu',
  scan_your_face: 'Arahkan wajahmu ke kamera',
  scan_your_finger: 'Tempelkan jarimu',
  fitbit_connected: 'Fitbit tersambung',
  unlock: 'Buka kunci',
  unlock_unavailable:
    'Perangkatmu tidak bisa memastikan bahwa ini kamu. Atur kunci layarnya lalu coba lagi, atau keluar dari akun: yang kamu tulis tetap disimpan untukmu.',
  // When the app can’t show what it should
  other_window: 'Jurnalmu terbuka di jendela lain',
  other_window_message:
    'Semua yang kamu tulis aman di sana. Hanya satu jendela yang bisa menulis pada satu waktu.',
  use_it_here: 'Pakai di sini',
  start_failed: 'Jurnalmu tidak terbuka',
  start_failed_message: 'Tidak ada yang hilang. Silakan coba lagi.',
  screen_failed: 'Ada yang macet di sini',
  screen_failed_message: 'Yang sudah kamu simpan aman. Coba lagi atau kembali.',
  not_accepted: 'Akunmu tidak menerima ini: {names}. Periksa apakah isinya masih seperti maksudmu.',
  not_accepted_change: 'perubahan darimu',
  not_saved: 'Tidak tersimpan',
  lost_with_plan: '{name}: rencana perawatannya dihapus di ponsel lain.',
  lost_with_plan_all: 'Rencana perawatannya dihapus di ponsel lain:',
  and_more: 'dan {count} lagi',
  stored_newer:
    'Sebagian jurnalmu di ponsel ini berasal dari versi aplikasi yang lebih baru. Isinya tetap disimpan sampai kamu memperbarui aplikasi.',
  stored_damaged:
    'Sebagian jurnalmu di ponsel ini tidak bisa dibaca, jadi disisihkan dulu. Yang sudah terkirim akan dimuat lagi. Periksa apakah catatan terakhirmu ada.',
  phone_full:
    'Tidak ada ruang lagi untuk menyimpannya di ponsel ini. Kosongkan sedikit ruang agar tidak ada yang hilang.',
  // Syncing
  syncing: 'Menyiapkan datamu …',
  problem_syncing: 'Terlalu lama? Lewati',
  keep_open_title: `Buka aplikasi ${APP_NAME}`,
  keep_open_body: `Biarkan ${APP_NAME} tetap terbuka agar datamu selalu terbaru, aman, dan dicadangkan. Ketuk di sini.`,
  temporary_login_issue: 'Gangguan masuk sementara',
  temporary_login_issue_message:
    'Kamu belum bisa masuk karena ada gangguan. Kami tahu ini menjengkelkan, dan kami sedang menanganinya. Ketuk “Coba lagi” untuk mencoba lagi, atau “Oke” untuk kembali ke halaman masuk.',
  // Sharing, and plans that come from a care provider
  message_share_app: 'Aku memakai aplikasi ini untuk menjaga kesehatan. Gratis, coba lihat: {link}',
  change_provider: 'Ganti penyedia layananmu dari {from} ke {to}?',
  provider_allow: 'Izinkan {provider} melihat jurnalmu?',
  provider_sees: 'Rencana perawatan ini dari {provider}, yang kemudian bisa mengikuti catatanmu.',
  provider_follows: 'Bisa mengikuti catatanmu, sesuai izinmu. Ketuk untuk mengakhirinya.',
  provider_still_follows:
    '{name} juga memberimu rencana perawatan dan masih bisa mengikuti catatanmu. Kamu bisa mengakhirinya di bagian bawah tim perawatan.',
  provider_sees_instead:
    'Rencana perawatan ini dari {to}, yang kemudian bisa mengikuti catatanmu. {from} tidak bisa lagi.',
  provide_access:
    'Penyedia ini mungkin belum memberimu akses ke rencana perawatan ini. Hubungi mereka untuk dibantu.',
} satisfies Partial<Record<keyof typeof english, string>>;
