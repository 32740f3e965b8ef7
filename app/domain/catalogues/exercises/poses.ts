/**
 * The directions of the parts of an arm or a leg, from the body outwards. If `end` is missing, the foot is at
 * a right angle to the shin, and no hand is drawn.
 */
type Limb = [upper: number, lower: number, end?: number];

/**
 * How a figure stands, sits or lies. Directions are in degrees: 0 is up, 90 is right, where the figure looks,
 * and 180 is down. `createFigure` computes the joints.
 */
export interface Pose {
  /** From the hip to the neck. */
  torso: number;
  /** If missing, the head has the direction of the torso. */
  head?: number;
  /** The curve of the back: positive if the belly sinks, negative for a rounded back. */
  arch?: number;
  arm: Limb;
  leg: Limb;
  /** The far arm and leg, if they differ from the near ones. */
  farArm?: Limb;
  farLeg?: Limb;
  /**
   * True if the figure is seen from the front. The far limbs are then the left ones; if missing, they mirror
   * the right ones.
   */
  isFront?: boolean;
  /** True if the figure sits on a chair and is seen from the front, which shortens the thighs. */
  isSeated?: boolean;
  /** How far the shoulders are pulled up. */
  shrug?: number;
  /** The height above the floor. */
  lift?: number;
  /** What supports the figure: a chair that it sits on, holds on to or has risen from, a wall, a step. */
  support?: 'seat' | 'chairBehind' | 'chairAhead' | 'chairBack' | 'chairLeft' | 'wall' | 'step';
}

const straight: Limb = [180, 180];
const bent: Limb = [38, 142, 90];
const back: Limb = [270, 270, 270];
const kneeling: Limb = [180, 270, 270];
const sitting: Limb = [90, 180];
const resting: Limb = [165, 115];
const atSeat: Limb = [195, 175];

const standing = { torso: 0, leg: straight } satisfies Partial<Pose>;
const seated = { torso: 0, leg: sitting, support: 'seat' } satisfies Partial<Pose>;
const lying = { torso: 270, head: 280 } satisfies Partial<Pose>;
const hinged = { torso: 62, leg: [165, 186, 90] } satisfies Partial<Pose>;
const facing = { torso: 0, isFront: true, arm: [160, 172], leg: [177, 180] } satisfies Pose;
const highPlank = { torso: 74, leg: [254, 254, 172], arm: straight } satisfies Pose;
const onSide = { torso: 270, leg: [90, 90, 90], arm: [100, 92], farArm: [262, 268] } satisfies Pose;

const poseTable = {
  // Standing
  stand: { ...standing, arm: [176, 168] },
  armsDown: { ...standing, arm: [168, 158] },
  curl: { ...standing, arm: [174, 52] },
  armsForward: { ...standing, arm: [92, 90] },
  armsUp: { ...standing, arm: [46, 358] },
  elbowsUp: { ...standing, arm: [34, 238] },
  hinge: { ...hinged, arm: straight },
  hingeRow: { ...hinged, arm: [268, 172] },
  hingeElbows: { ...hinged, arm: [252, 172] },
  hingeBack: { ...hinged, arm: [256, 262] },
  squat: { torso: 32, leg: [104, 200, 90], arm: [88, 82] },
  lunge: { torso: 0, leg: [105, 180], farLeg: [205, 268], arm: [170, 150] },
  tiptoe: { torso: 0, leg: [180, 180, 145], arm: [176, 168] },
  jump: { torso: 4, arm: [48, 4], leg: [160, 206, 150], farLeg: [176, 226, 165], lift: 12 },
  march: { torso: 0, leg: [84, 180], farLeg: straight, arm: [205, 150], farArm: [145, 60] },
  marchOther: { torso: 0, leg: straight, farLeg: [84, 180], arm: [145, 60], farArm: [205, 150] },
  walk: { torso: 4, leg: [152, 166], farLeg: [198, 222], arm: [208, 180], farArm: [150, 100] },
  walkOther: { torso: 4, leg: [198, 222], farLeg: [152, 166], arm: [150, 100], farArm: [208, 180] },
  standChair: { ...standing, arm: [176, 168], support: 'chairLeft' },
  holdChair: { ...standing, arm: [158, 118], support: 'chairBack' },
  heelUp: { torso: 3, leg: [182, 268], farLeg: straight, arm: [158, 118], support: 'chairBack' },
  stepFoot: { torso: 4, leg: [112, 184], farLeg: straight, arm: [176, 165], support: 'step' },
  stepUp: { ...standing, arm: [176, 165], lift: 21, support: 'step' },
  wallLean: { torso: 12, leg: [192, 192, 90], arm: [96, 92], support: 'wall' },
  wallPush: { torso: 24, leg: [204, 204, 90], arm: [150, 42], support: 'wall' },
  wallLow: { ...standing, arm: [150, 100], farArm: [184, 178], support: 'wall' },
  wallHigh: { ...standing, arm: [66, 14], farArm: [184, 178], support: 'wall' },
  wallStand: { ...standing, arm: [98, 84], support: 'wall' },
  calfStretch: { torso: 14, leg: [202, 202, 90], farLeg: [146, 192], arm: [98, 84], support: 'wall' },
  // On a chair
  sit: { ...seated, arm: resting },
  sitCrossed: { ...seated, arm: [160, 40] },
  sitLeanBack: { ...seated, torso: 333, arm: [140, 20] },
  sitKneeUp: { ...seated, leg: [58, 172], farLeg: sitting, arm: atSeat },
  sitLegOut: { ...seated, leg: [88, 92, 10], farLeg: sitting, arm: atSeat },
  sitArmsDown: { ...seated, arm: [184, 178] },
  sitCurl: { ...seated, arm: [174, 52] },
  sitWristDown: { ...seated, torso: 28, arm: [186, 92, 150] },
  sitWristUp: { ...seated, torso: 28, arm: [186, 92, 28] },
  sitArmsForward: { ...seated, arm: [94, 90] },
  sitElbowsBack: { ...seated, arm: [222, 92] },
  sitReady: { ...seated, arm: [148, 12] },
  sitArmsUp: { ...seated, arm: [46, 358] },
  sitArmsBack: { ...seated, torso: 354, head: 340, arch: 5, arm: [214, 218] },
  sitRounded: { ...seated, torso: 12, head: 55, arch: -9, arm: [150, 125] },
  sitArched: { ...seated, torso: 358, head: 342, arch: 4, arm: [160, 125] },
  sitFold: { ...seated, torso: 72, head: 100, arm: [172, 184] },
  sitForwardLean: { ...seated, torso: 34, leg: [90, 192, 90], arm: [120, 95] },
  sitLegLong: { ...seated, leg: [104, 138, 50], farLeg: sitting, arm: resting },
  sitLegStretch: { ...seated, torso: 42, leg: [104, 138, 50], farLeg: sitting, arm: [130, 118] },
  sitMarch: { ...seated, leg: [62, 176], farLeg: sitting, arm: [212, 130], farArm: [140, 55] },
  sitMarchOther: { ...seated, leg: sitting, farLeg: [62, 176], arm: [140, 55], farArm: [212, 130] },
  sitGuard: { ...seated, arm: [142, 22], farArm: [125, 30] },
  sitPunch: { ...seated, arm: [88, 86], farArm: [142, 22] },
  // On the back
  lieToesUp: { ...lying, leg: [90, 90, 350], arm: [92, 90] },
  lieToesAway: { ...lying, leg: [90, 90, 62], arm: [92, 90] },
  lieLong: { ...lying, leg: [90, 90, 62], arm: [302, 268] },
  lieBent: { ...lying, leg: bent, arm: [92, 90] },
  lieElbows: { ...lying, leg: bent, arm: [76, 2] },
  lieArmsUp: { ...lying, leg: bent, arm: [2, 0] },
  lieArmsOver: { ...lying, leg: bent, arm: [305, 268] },
  heelSlide: { ...lying, leg: [90, 90, 0], farLeg: bent, arm: [92, 90] },
  tableLegs: { ...lying, leg: [0, 90, 0], arm: [0, 0] },
  toeTap: { ...lying, leg: [42, 138, 100], farLeg: [0, 90, 0], arm: [0, 0] },
  deadBug: { ...lying, leg: [78, 82, 350], farLeg: [0, 90, 0], arm: [0, 0], farArm: [305, 278] },
  crunch: { torso: 298, head: 318, arch: -5, leg: bent, arm: [92, 80] },
  bicycle: { torso: 296, head: 312, arch: -5, leg: [345, 84], farLeg: [72, 76, 30], arm: [10, 262] },
  bicycleOther: { torso: 296, head: 312, arch: -5, leg: [72, 76, 30], farLeg: [345, 84], arm: [10, 262] },
  bridge: { torso: 245, head: 279, leg: [68, 176, 90], arm: [92, 90] },
  kneesHug: { ...lying, leg: [325, 98], arm: [10, 75] },
  wallLegs: { ...lying, leg: [2, 0, 275], arm: [92, 90], support: 'wall' },
  // On the side
  sideLie: onSide,
  sideLieLift: { ...onSide, leg: [60, 60, 60], farLeg: [90, 90, 90] },
  sidePlank: { torso: 283, leg: [103, 103, 103], arm: [10, 5], farArm: [180, 270] },
  // On hands, knees or the front
  allFours: { torso: 78, head: 84, leg: kneeling, arm: straight },
  cat: { torso: 78, head: 138, arch: -12, leg: kneeling, arm: straight },
  cow: { torso: 78, head: 48, arch: 8, leg: kneeling, arm: straight },
  birdDog: { torso: 78, leg: [268, 266, 220], farLeg: kneeling, arm: [82, 82], farArm: straight },
  forearmPlank: { torso: 85, leg: [265, 265, 178], arm: [180, 90] },
  plank: highPlank,
  plankRow: { ...highPlank, arm: [276, 168], farArm: straight },
  climb: { ...highPlank, leg: [112, 246], farLeg: highPlank.leg },
  pushDown: { torso: 86, leg: [266, 266, 178], arm: [266, 150] },
  kneePlank: { torso: 56, leg: [236, 296, 330], arm: straight },
  kneePush: { torso: 75, leg: [255, 308, 340], arm: [266, 150] },
  incline: { torso: 55, leg: [235, 235, 152], arm: [150, 150], support: 'chairAhead' },
  inclineDown: { torso: 65, leg: [245, 245, 160], arm: [232, 110], support: 'chairAhead' },
  prone: { torso: 90, head: 80, leg: back, arm: [268, 270] },
  proneLift: { torso: 74, head: 70, arch: 4, leg: back, arm: [262, 264] },
  cobra: { torso: 52, head: 36, arch: 7, leg: back, arm: [214, 148] },
  downDog: { torso: 135, head: 142, leg: [205, 205, 112], arm: [135, 135] },
  child: { torso: 98, head: 90, leg: [110, 270, 270], arm: [98, 90] },
  // Sitting on the floor
  longSit: { torso: 0, leg: [90, 90, 0], arm: [160, 110] },
  longFold: { torso: 52, head: 74, leg: [90, 90, 0], arm: [104, 108] },
  longSitToes: { torso: 354, leg: [90, 90, 348], arm: [135, 98] },
  longSitPoint: { torso: 354, leg: [90, 90, 60], arm: [135, 98] },
  vSit: { torso: 326, leg: [55, 126, 90], arm: [100, 84] },
  vSitTurn: { torso: 326, leg: [55, 126, 90], arm: [172, 150] },
  // Hands on a chair behind
  dip: { torso: 0, leg: [82, 156, 80], arm: [192, 192], support: 'chairBehind' },
  dipDown: { torso: 0, leg: [62, 150, 80], arm: [245, 165], support: 'chairBehind' },
  // From the front
  front: facing,
  frontShrug: { ...facing, shrug: 9 },
  frontArmsOut: { ...facing, arm: [91, 90] },
  frontReady: { ...facing, arm: [138, 4] },
  frontPress: { ...facing, arm: [18, 2] },
  frontStar: { ...facing, arm: [42, 24], leg: [154, 156], lift: 8 },
  frontWide: { ...facing, leg: [142, 142] },
  frontWarrior: { ...facing, arm: [90, 90], leg: [110, 180], farLeg: [228, 228] },
  frontTree: { ...facing, arm: [34, 332], leg: [122, 252], farLeg: straight },
  frontBend: { ...facing, torso: 20, arm: [176, 182], farArm: [12, 62] },
  frontSit: { ...facing, isSeated: true, leg: [140, 180], arm: [158, 194] },
  frontSitTilt: { ...facing, isSeated: true, head: 30, leg: [140, 180], arm: [158, 194] },
  frontSitBend: { ...facing, isSeated: true, leg: [140, 180], torso: 20, arm: [170, 184], farArm: [12, 62] },
} satisfies Record<string, Pose>;

export type PoseName = keyof typeof poseTable;
export const poses: Record<PoseName, Pose> = poseTable;
