import type english from '../en/permissions';

export default {
  calendar: '진료 예약을 휴대폰 캘린더에도 넣기 위해서예요.',
  NSCameraUsageDescription: '일기에 넣을 사진을 찍기 위해서예요.',
  NSPhotoLibraryUsageDescription: '일기에 넣을 사진을 고르기 위해서예요.',
  NSPhotoLibraryAddUsageDescription: '일기의 그림을 사진에 저장하기 위해서예요.',
  NSContactsUsageDescription: '아는 사람을 케어팀에 추가하기 위해서예요.',
  NSFaceIDUsageDescription: '내 기록의 잠금을 풀기 위해서예요.',
  NSHealthShareUsageDescription: '수면처럼 휴대폰이 이미 아는 것을 내 기록에 채우기 위해서예요.',
  NSHealthUpdateUsageDescription: '건강 데이터를 읽기만 하고 아무것도 바꾸지 않아요.',
} satisfies Partial<typeof english>;
