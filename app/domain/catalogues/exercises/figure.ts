import type { Pose } from './poses';

export interface Point {
  x: number;
  y: number;
}

/** Lengths of the body's parts, in the units of the drawing: a person who stands is about 145 high. */
const body = { neck: 22, torso: 42, upperArm: 22, forearm: 20, hand: 9, thigh: 33, shin: 33, foot: 12 };
/** Half as thick as they are drawn. */
export const thickness = { head: 11, torso: 7, limb: 6 };

/** The joints of a figure on the floor, which lies at y = 0; what is above it has a negative y. */
export interface Figure {
  head: Point;
  /** Hip, the middle of the back, neck. */
  torso: [Point, Point, Point];
  /** Shoulder, elbow, hand; the far one first. */
  arms: [Point[], Point[]];
  /** Hip, knee, ankle, toes; the far one first. */
  legs: [Point[], Point[]];
}

const towards = ({ x, y }: Point, direction: number, length: number): Point => {
  const angle = (direction * Math.PI) / 180;
  return { x: x + Math.sin(angle) * length, y: y - Math.cos(angle) * length };
};

/** The points that one comes to by going these ways one after the other. */
const chain = (start: Point, ...ways: [direction: number, length: number][]): Point[] =>
  ways.reduce(
    (points, [direction, length]) => [...points, towards(points.at(-1)!, direction, length)],
    [start],
  );

const mirrored = (limb: Pose['arm']) => limb.map((direction) => -direction!) as Pose['arm'];

export function figure(pose: Pose): Figure {
  const { torso, head = torso, arch = 0, isFront, isSeated, shrug = 0, air = 0 } = pose;
  const hip = { x: 0, y: 0 };
  const neck = towards(hip, torso, body.torso);
  const middle = towards(towards(hip, torso, body.torso / 2), torso + 90, arch * 2);

  const arm = ([upper, lower, end]: Pose['arm'], side: number) => {
    const shoulder = isFront ? towards(towards(neck, torso + 90, side * 11), torso, shrug - 2) : neck;
    const hand: [number, number][] = end === undefined ? [] : [[end, body.hand]];
    return chain(shoulder, [upper, body.upperArm], [lower, body.forearm], ...hand);
  };
  const leg = ([upper, lower, end]: Pose['leg'], side: number) => {
    const start = isFront ? towards(hip, torso + 90, side * 6) : hip;
    const foot = end ?? (isFront ? lower - side * 75 : lower - 90);
    const thigh = isSeated ? 11 : body.thigh;
    return chain(start, [upper, thigh], [lower, body.shin], [foot, isFront ? 6 : body.foot]);
  };
  const other = (near: Pose['arm'], far?: Pose['arm']) => far ?? (isFront ? mirrored(near) : near);

  const made: Figure = {
    head: towards(neck, head, body.neck),
    torso: [hip, middle, neck],
    arms: [arm(other(pose.arm, pose.farArm), -1), arm(pose.arm, 1)],
    legs: [leg(other(pose.leg, pose.farLeg), -1), leg(pose.leg, 1)],
  };
  return moved(made, 0, -lowest(made) - air);
}

function lowest({ head, torso, arms, legs }: Figure): number {
  const limbs = [...arms, ...legs].flat().map(({ y }) => y + thickness.limb);
  return Math.max(
    head.y + thickness.head,
    torso[0].y + thickness.torso,
    torso[2].y + thickness.torso,
    ...limbs,
  );
}

function moved(figure: Figure, dx: number, dy: number): Figure {
  const move = ({ x, y }: Point): Point => ({ x: x + dx, y: y + dy });
  const all = (points: Point[]) => points.map(move);
  return {
    head: move(figure.head),
    torso: all(figure.torso) as Figure['torso'],
    arms: [all(figure.arms[0]), all(figure.arms[1])],
    legs: [all(figure.legs[0]), all(figure.legs[1])],
  };
}

/** What a drawing of the figure needs: its middle, and how high and wide it is. */
export function extent({ head, torso, arms, legs }: Figure) {
  const points = [...torso, ...arms.flat(), ...legs.flat()];
  const xs = [head.x - thickness.head, head.x + thickness.head, ...points.map(({ x }) => x)];
  const [left, right] = [Math.min(...xs), Math.max(...xs)];
  const top = Math.min(head.y - thickness.head, ...points.map(({ y }) => y)) - thickness.limb;
  return { middle: (left + right) / 2, width: right - left + 2 * thickness.limb, height: -top };
}
