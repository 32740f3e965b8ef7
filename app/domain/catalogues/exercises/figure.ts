import type { Pose } from './poses';

export interface Point {
  x: number;
  y: number;
}

/** The lengths of the parts of the body. A standing figure is about 145 high. */
const lengths = { neck: 22, torso: 42, upperArm: 22, forearm: 20, hand: 9, thigh: 33, shin: 33, foot: 12 };
/** Half of the thickness with which parts of the body are drawn. */
export const halfWidths = { head: 11, torso: 7, limb: 6 };

/** The joints of a figure. The floor is at y = 0, and everything above it has a negative y. */
export interface Figure {
  head: Point;
  /** Hip, middle of the back, neck. */
  torso: [Point, Point, Point];
  /** Shoulder, elbow, hand; the far arm first. */
  arms: [Point[], Point[]];
  /** Hip, knee, ankle, toes; the far leg first. */
  legs: [Point[], Point[]];
}

/** Returns the point at this distance from another one. 0 degrees is up, 90 is right. */
const movePoint = ({ x, y }: Point, direction: number, length: number): Point => {
  const angle = (direction * Math.PI) / 180;
  return { x: x + Math.sin(angle) * length, y: y - Math.cos(angle) * length };
};

/** Returns the joints of a limb: its start, then the end of each part. */
const createJoints = (start: Point, ...parts: [direction: number, length: number][]): Point[] =>
  parts.reduce(
    (points, [direction, length]) => [...points, movePoint(points.at(-1)!, direction, length)],
    [start],
  );

const mirrorLimb = (limb: Pose['arm']) => limb.map((direction) => -direction!) as Pose['arm'];

/** Computes the joints of a figure in this pose, with its lowest point on the floor or `lift` above it. */
export function createFigure(pose: Pose): Figure {
  const { torso, head = torso, arch = 0, isFront, isSeated, shrug = 0, lift = 0 } = pose;
  const hip = { x: 0, y: 0 };
  const neck = movePoint(hip, torso, lengths.torso);
  const middle = movePoint(movePoint(hip, torso, lengths.torso / 2), torso + 90, arch * 2);

  const createArm = ([upper, lower, end]: Pose['arm'], side: number) => {
    const shoulder = isFront ? movePoint(movePoint(neck, torso + 90, side * 11), torso, shrug - 2) : neck;
    const hand: [number, number][] = end === undefined ? [] : [[end, lengths.hand]];
    return createJoints(shoulder, [upper, lengths.upperArm], [lower, lengths.forearm], ...hand);
  };
  const createLeg = ([upper, lower, end]: Pose['leg'], side: number) => {
    const start = isFront ? movePoint(hip, torso + 90, side * 6) : hip;
    const foot = end ?? (isFront ? lower - side * 75 : lower - 90);
    const thigh = isSeated ? 11 : lengths.thigh;
    return createJoints(start, [upper, thigh], [lower, lengths.shin], [foot, isFront ? 6 : lengths.foot]);
  };
  const farLimb = (near: Pose['arm'], far?: Pose['arm']) => far ?? (isFront ? mirrorLimb(near) : near);

  const standing: Figure = {
    head: movePoint(neck, head, lengths.neck),
    torso: [hip, middle, neck],
    arms: [createArm(farLimb(pose.arm, pose.farArm), -1), createArm(pose.arm, 1)],
    legs: [createLeg(farLimb(pose.leg, pose.farLeg), -1), createLeg(pose.leg, 1)],
  };
  return moveFigure(standing, 0, -findLowestY(standing) - lift);
}

/** Returns the y of the figure's lowest edge. y grows downwards. */
function findLowestY({ head, torso, arms, legs }: Figure): number {
  const limbs = [...arms, ...legs].flat().map(({ y }) => y + halfWidths.limb);
  return Math.max(
    head.y + halfWidths.head,
    torso[0].y + halfWidths.torso,
    torso[2].y + halfWidths.torso,
    ...limbs,
  );
}

/** Moves all joints of a figure. */
function moveFigure(figure: Figure, dx: number, dy: number): Figure {
  const move = ({ x, y }: Point): Point => ({ x: x + dx, y: y + dy });
  const moveAll = (points: Point[]) => points.map(move);
  return {
    head: move(figure.head),
    torso: moveAll(figure.torso) as Figure['torso'],
    arms: [moveAll(figure.arms[0]), moveAll(figure.arms[1])],
    legs: [moveAll(figure.legs[0]), moveAll(figure.legs[1])],
  };
}

/** Returns the horizontal middle, the width and the height of the drawn figure. */
export function measureFigure({ head, torso, arms, legs }: Figure) {
  const points = [...torso, ...arms.flat(), ...legs.flat()];
  const xs = [head.x - halfWidths.head, head.x + halfWidths.head, ...points.map(({ x }) => x)];
  const [left, right] = [Math.min(...xs), Math.max(...xs)];
  const top = Math.min(head.y - halfWidths.head, ...points.map(({ y }) => y)) - halfWidths.limb;
  return { middle: (left + right) / 2, width: right - left + 2 * halfWidths.limb, height: -top };
}
