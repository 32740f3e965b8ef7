import type english from '../en/permissions';

export default {
  calendar: 'Simpan janji temumu di kalender ponselmu juga.',
  NSCameraUsageDescription: 'Ambil foto untuk jurnalmu.',
  NSPhotoLibraryUsageDescription: 'Pilih foto untuk jurnalmu.',
  NSPhotoLibraryAddUsageDescription: 'Simpan gambar dari jurnalmu di antara fotomu.',
  NSContactsUsageDescription: 'Tambahkan orang yang kamu kenal ke tim perawatanmu.',
  NSFaceIDUsageDescription: 'Buka kunci jurnalmu.',
  NSHealthShareUsageDescription: 'Isi jurnalmu dengan yang sudah diketahui ponselmu, misalnya tidurmu.',
  NSHealthUpdateUsageDescription: 'Jurnalmu membaca data kesehatanmu dan tidak mengubah apa pun di dalamnya.',
} satisfies Partial<typeof english>;
