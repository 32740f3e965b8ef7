import type english from '../en/permissions';

export default {
  calendar: '把你的预约也保存到手机日历里。',
  NSCameraUsageDescription: '为你的日记拍照。',
  NSPhotoLibraryUsageDescription: '为你的日记选择图片。',
  NSPhotoLibraryAddUsageDescription: '把日记里的图片保存到你的照片中。',
  NSContactsUsageDescription: '把你认识的人加入照护团队。',
  NSFaceIDUsageDescription: '解锁你的日记。',
  NSHealthShareUsageDescription: '用手机已有的数据填写日记，例如你的睡眠。',
  NSHealthUpdateUsageDescription: '你的日记只读取健康数据，不会更改其中任何内容。',
} satisfies Partial<typeof english>;
