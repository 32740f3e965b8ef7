import { buildConstants } from '@/config/buildConstants';
import { withoutForeignPictures } from './webAddress';

const ours = buildConstants.BASE_API_URL.replace(/\/+$/, '');

test.each([
  ['https://tracker.example/pixel.png', ''],
  [`${ours}.tracker.example/pixel.png`, ''],
  [`https://tracker.example/?${ours}/`, ''],
  [`${ours}/assets/img/rice.png`, `${ours}/assets/img/rice.png`],
  [' https://tracker.example/pixel.png', ''],
  ['\t//tracker.example/pixel.png', ''],
  ['ht\ntps://tracker.example/pixel.png', ''],
  ['\\\\tracker.example\\pixel.png', ''],
  [`${ours.replace('://', '://us@tracker.example\\')}/`, ''],
  ['https://[', ''],
  ['rice.png', 'rice.png'],
  ['assets/img/rice.png', 'assets/img/rice.png'],
  ['', ''],
  ['data:image/png;base64,AA', 'data:image/png;base64,AA'],
])('removes pictures on other servers, but not our own: %s', (picture, shown) => {
  const log = {
    picture_url: picture,
    nutrition_data: [{ nutrition_pic: picture, notes: 'https://a.example' }],
  };
  expect(withoutForeignPictures([log])).toEqual([
    { picture_url: shown, nutrition_data: [{ nutrition_pic: shown, notes: 'https://a.example' }] },
  ]);
});
