import type { QuoteBackgroundName } from '@/domain/catalogues/contentTables';

/** Shapes for a 24 × 24 view box. */
const shapes = {
  disc: 'M12 .5a11.5 11.5 0 110 23 11.5 11.5 0 010-23z',
  crescent: 'M15 1.5a11 11 0 108.3 15.5A9.5 9.5 0 0115 1.5z',
  fir: 'M12 0l3.8 7.5h-1.6l4 7.5h-2l4.3 9H3.5l4.3-9h-2l4-7.5H8.2z',
  tree: 'M12 1c4.5 0 8 3.6 8 8.3 0 4.2-3 7.4-7.2 7.7V24h-1.6v-7C7 16.7 4 13.5 4 9.3 4 4.6 7.5 1 12 1z',
  birch:
    'M12 0c2.8 2.5 4.3 6 4.3 9.5 0 4-1.5 6.7-3.8 7.3V24h-1v-7.2C9.2 16.2 7.7 13.5 7.7 9.5 7.7 6 9.2 2.5 12 0z',
  bird: 'M1 10.5c4-2.5 8.3-1.5 11 2.5 2.7-4 7-5 11-2.5-4.3-.8-8.2.8-11 5-2.8-4.2-6.7-5.8-11-5z',
  boat: 'M2 17.5h20c-1 3-3 4.5-5 4.5H7c-2 0-4-1.5-5-4.5zM11.5 1v15H3.5zM13 5l7 11h-7z',
  reed: 'M5.7 24C5 16 5.5 10 7.5 4c-1 7-1.3 12-.8 20zM11.5 24c-.3-9 0-16 1.2-23 .3 8 .2 15-.2 23zM17 24c.2-7 1-12 3.5-17-1.6 6-2.2 11-2.5 17z',
  cloud: 'M5.5 18.5a4.7 4.7 0 01-.4-9.4 7 7 0 0113-1.3 5.4 5.4 0 01.6 10.7z',
  house: 'M1 24V11L12 2.5 23 11v13zM10 14v4h4v-4z',
  lighthouse: 'M9.3 24l1-16h3.4l1 16zM9.5 4.5h5V7h-5zM9 3.5L12 1l3 2.5z',
};

/** An object that keeps its proportions in pictures of any width. */
export interface Mark {
  shape: string;
  color: string;
  /** The horizontal position of its centre, in percent of the picture's width. */
  x: number;
  /** In percent of the picture's width. */
  width: number;
  /** The vertical position of its base, in percent from the top. Defaults to the landscape's edge. */
  foot?: number;
}

export interface Ground {
  /** The heights of the upper edge from left to right, in percent from the top. */
  edge: readonly number[];
  /** The colours at the edge and at the bottom of the picture. */
  colors: readonly [string, string];
  /** Objects that stand behind the edge. */
  marks?: readonly Mark[];
}

type Place = [x: number, width: number, foot?: number];
/** Draws a shape at several places. */
const repeatShape = (shape: keyof typeof shapes, color: string, ...places: Place[]): Mark[] =>
  places.map(([x, width, foot]) => ({ shape: shapes[shape], color, x, width, foot }));

/**
 * The layers of each scene, from the sky to the front. All colours must be dark enough for white text, and at
 * the top and bottom also for white text on glass buttons.
 */
// prettier-ignore
export const quoteScenes: Record<QuoteBackgroundName, readonly Ground[]> = {
  hills: [
    { edge: [0, 0], colors: ['#23405f', '#46697f'] },
    { edge: [57, 58, 54, 53, 57, 57, 53, 55], colors: ['#3a5e76', '#4a6d81'],
      marks: [...repeatShape('disc', '#2b4764', [78, 26, 27]), ...repeatShape('disc', '#52708a', [78, 14, 24])] },
    { edge: [66, 60, 62, 65, 72, 69, 66, 63], colors: ['#345970', '#436479'] },
    { edge: [72, 74, 80, 78, 77, 70, 71, 76], colors: ['#274a62', '#34556b'] },
    { edge: [87, 82, 83, 85, 90, 88, 87, 85], colors: ['#183349', '#132a3d'],
      marks: repeatShape('fir', '#183349', [6, 14], [14, 9], [21, 12], [83, 15], [91, 11], [97, 14]) },
  ],
  sea: [
    { edge: [0, 0], colors: ['#1c2c4e', '#4a5f86'] },
    { edge: [58, 58], colors: ['#3f5c80', '#27466a'],
      marks: [...repeatShape('disc', '#66729a', [30, 15, 27]), ...repeatShape('boat', '#1c3350', [70, 9, 58.5])] },
    { edge: [68, 67, 69, 68, 67, 69, 68], colors: ['#2e5072', '#23425f'] },
    { edge: [80, 82, 80, 79, 81, 83, 81], colors: ['#224361', '#1a344e'] },
    { edge: [91, 89, 90, 92, 91, 89, 90], colors: ['#183149', '#12263a'] },
  ],
  forest: [
    { edge: [0, 0], colors: ['#1f4540', '#47705f'] },
    { edge: [50, 47, 49, 45, 47, 52, 50], colors: ['#3b6554', '#45705e'],
      marks: repeatShape('disc', '#587a67', [24, 13, 25]) },
    { edge: [62, 65, 60, 62, 66, 62, 60], colors: ['#2f5748', '#3a6252'] },
    { edge: [77, 74, 76, 79, 75, 73, 76], colors: ['#22463a', '#2c5345'],
      marks: repeatShape('fir', '#22463a', [34, 9], [41, 13], [48, 10], [55, 12], [62, 8], [72, 11]) },
    { edge: [90, 88, 86, 88, 91, 89, 87], colors: ['#15322a', '#102720'],
      marks: repeatShape('fir', '#15322a', [4, 22], [15, 16], [25, 20], [84, 17], [95, 24]) },
  ],
  dunes: [
    { edge: [0, 0], colors: ['#4a3350', '#8a5a5c'] },
    { edge: [58, 55, 56, 60, 58, 54, 57], colors: ['#7d4f52', '#6f464c'],
      marks: repeatShape('disc', '#96686a', [70, 18, 30]) },
    { edge: [70, 66, 62, 66, 71, 70, 66], colors: ['#683f49', '#5b3744'] },
    { edge: [76, 80, 82, 76, 72, 76, 80], colors: ['#51323f', '#452b39'] },
    { edge: [92, 88, 84, 87, 92, 94, 92], colors: ['#392432', '#2d1c29'] },
  ],
  lake: [
    { edge: [0, 0], colors: ['#2a3a63', '#5c6a92'] },
    { edge: [52, 46, 36, 44, 50, 41, 33, 43, 50], colors: ['#4a5a83', '#55648a'],
      marks: repeatShape('disc', '#68739a', [50, 10, 22]) },
    { edge: [56, 52, 55, 50, 54, 57, 52, 54], colors: ['#37476f', '#435379'] },
    { edge: [63, 63], colors: ['#4b5b82', '#2a3a61'] },
    { edge: [92, 94, 96, 97, 96, 93, 90], colors: ['#1b2747', '#141d38'],
      marks: repeatShape('reed', '#1b2747', [7, 18], [18, 13], [90, 20], [78, 12]) },
  ],
  rain: [
    { edge: [0, 0], colors: ['#37465a', '#566878'] },
    { edge: [68, 66, 67, 69, 67, 65, 67], colors: ['#4a5e69', '#516772'],
      marks: [...repeatShape('cloud', '#415064', [24, 40, 30]), ...repeatShape('cloud', '#4b5b6d', [76, 56, 40])] },
    { edge: [78, 80, 77, 75, 78, 80, 78], colors: ['#3a4f57', '#435861'] },
    { edge: [90, 88, 89, 91, 90, 87, 88], colors: ['#27393f', '#1e2d32'],
      marks: repeatShape('tree', '#27393f', [16, 22], [29, 14]) },
  ],
  stars: [
    { edge: [0, 0], colors: ['#0f1733', '#3a416f'] },
    { edge: [72, 70, 73, 75, 72, 69, 71], colors: ['#262c54', '#2f3560'],
      marks: [
        ...repeatShape('crescent', '#6b729b', [76, 12, 24]),
        ...repeatShape('disc', '#6b729b', [10, 0.8, 8], [22, 0.6, 20], [33, 0.9, 6], [41, 0.6, 27], [52, 0.8, 13], [60, 0.6, 31], [64, 0.7, 5],
          [90, 0.8, 9], [94, 0.6, 30], [14, 0.8, 34], [28, 0.6, 42], [48, 0.7, 45], [71, 0.8, 41], [86, 0.6, 48], [6, 0.7, 50], [37, 0.6, 53]),
      ] },
    { edge: [88, 84, 81, 82, 86, 89, 90], colors: ['#121735', '#0d1129'], marks: repeatShape('tree', '#121735', [38, 22]) },
  ],
  waves: [
    { edge: [0, 0], colors: ['#1f3f5c', '#2c5a72'] },
    { edge: [20, 15, 18, 25, 23, 16, 18], colors: ['#274f68', '#2c5a72'] },
    { edge: [36, 41, 39, 32, 33, 40, 42], colors: ['#2f6076', '#2c5f70'] },
    { edge: [56, 52, 50, 55, 60, 57, 52], colors: ['#28566a', '#255462'] },
    { edge: [72, 76, 77, 71, 68, 71, 77], colors: ['#1f4757', '#1d4550'] },
    { edge: [91, 87, 86, 90, 93, 90, 86], colors: ['#163642', '#102b35'] },
  ],
  autumn: [
    { edge: [0, 0], colors: ['#4f3a45', '#845c4f'] },
    { edge: [56, 53, 55, 59, 57, 53, 52], colors: ['#7d5147', '#85584a'],
      marks: repeatShape('bird', '#46333d', [62, 9, 22], [73, 7, 18], [80, 5, 24]) },
    { edge: [66, 70, 69, 64, 63, 67, 70], colors: ['#6b413b', '#774b41'] },
    { edge: [82, 79, 76, 78, 82, 83, 80], colors: ['#4f302f', '#5b3935'],
      marks: [...repeatShape('birch', '#8b5839', [80, 20], [89, 15]), ...repeatShape('birch', '#7d4c36', [12, 18], [19, 12])] },
    { edge: [91, 92, 90, 87, 88, 91, 92], colors: ['#352124', '#29191c'] },
  ],
  meadow: [
    { edge: [0, 0], colors: ['#2f5560', '#557866'] },
    { edge: [54, 52, 51, 53, 55, 54, 52], colors: ['#4a7056', '#52785a'],
      marks: repeatShape('disc', '#607b5b', [72, 16, 28]) },
    { edge: [68, 66, 68, 71, 70, 67, 66], colors: ['#3a604a', '#456c50'] },
    { edge: [86, 84, 83, 85, 87, 86, 84], colors: ['#22422f', '#183223'],
      marks: repeatShape('reed', '#22422f', [6, 18], [16, 13], [26, 17], [70, 14], [82, 19], [94, 16]) },
  ],
  snow: [
    { edge: [0, 0], colors: ['#303f5e', '#566784'] },
    { edge: [60, 57, 58, 62, 60, 56, 58], colors: ['#5b6b87', '#61718c'],
      marks: repeatShape('disc', '#697691', [12, 1.2, 10], [25, 1, 24], [38, 1.4, 12], [50, 1, 30], [58, 1.2, 8], [70, 1, 20], [82, 1.4, 9],
        [92, 1.1, 26], [8, 1, 38], [32, 1.2, 40], [66, 1.2, 38], [88, 1, 43], [20, 1, 50], [46, 1.2, 49], [77, 1, 50]) },
    { edge: [74, 72, 70, 72, 75, 74, 71], colors: ['#4b5c7a', '#566684'],
      marks: repeatShape('fir', '#3b4c6c', [12, 11], [73, 10], [82, 15], [91, 12]) },
    { edge: [89, 87, 88, 90, 88, 85, 86], colors: ['#36476a', '#2b3a59'] },
  ],
  harbour: [
    { edge: [0, 0], colors: ['#2b2f55', '#6b5672'] },
    { edge: [60, 60, 60, 59, 57, 56, 57], colors: ['#3a3557', '#443d5f'], marks: repeatShape('lighthouse', '#3a3557', [82, 18]) },
    { edge: [63, 63], colors: ['#57496b', '#35325a'] },
    { edge: [87, 87], colors: ['#1c1d3d', '#16172f'],
      marks: [
        ...repeatShape('disc', '#85683f', [6, 5, 86], [42, 5, 86], [78, 5, 86]),
        ...repeatShape('house', '#1c1d3d', [6, 20], [25, 16], [42, 18], [61, 13], [78, 17], [95, 20]),
      ] },
  ],
};
