import type english from '../en/permissions';

export default {
  calendar: '診察の予定を、スマートフォンのカレンダーにも入れるためです。',
  NSCameraUsageDescription: '記録に使う写真を撮るためです。',
  NSPhotoLibraryUsageDescription: '記録に使う写真を選ぶためです。',
  NSPhotoLibraryAddUsageDescription: '記録の画像を写真に保存するためです。',
  NSContactsUsageDescription: '知っている人をケアチームに追加するためです。',
  NSFaceIDUsageDescription: '記録のロックを解除するためです。',
  NSHealthShareUsageDescription: '睡眠など、スマートフォンにすでにあるデータを記録に取り込むためです。',
  NSHealthUpdateUsageDescription: '健康データを読み取るだけで、変更することはありません。',
} satisfies Partial<typeof english>;
