import { View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { trackerColors } from '@/config/palette';
import type { Tool } from '@/domain/catalogues/exercises/catalogue';
import {
  measureFigure,
  createFigure,
  halfWidths,
  type Figure,
  type Point,
} from '@/domain/catalogues/exercises/figure';
import { poses, type Pose, type PoseName } from '@/domain/catalogues/exercises/poses';
import { useTheme } from '../look/theme';
import { Tile } from '../look/Tile';

interface ExercisePictureProps {
  /** The start and end poses. */
  of: readonly PoseName[];
  tool?: Tool;
  /** The width of each figure. The height depends on the poses. */
  width: number;
}

/** In units of the drawing. Every pose fits this width. The margins leave room for tools in the hands. */
const room = { width: 184, above: 14, below: 8 };

/** Shows an exercise as two figures, at its start and its end. */
export function ExercisePicture({ of, tool, width }: ExercisePictureProps) {
  const heights = of.map((name) => measureFigure(createFigure(poses[name])).height);
  const height = Math.max(95, ...heights) + room.above + room.below;
  return (
    <View aria-hidden style={{ flexDirection: 'row', justifyContent: 'space-evenly' }}>
      {of.map((name, place) => {
        const { middle } = measureFigure(createFigure(poses[name]));
        const part = [middle - room.width / 2, room.below - height, room.width, height];
        return (
          <Svg key={place} width={width} height={(width * height) / room.width} viewBox={part.join(' ')}>
            <Floor middle={middle} />
            <PoseFigure pose={poses[name]} tool={tool} />
          </Svg>
        );
      })}
    </View>
  );
}

/** Shows the end pose at the start of a row. */
export function ExerciseTile({ of, tool }: { of: readonly PoseName[]; tool?: Tool }) {
  const pose = poses[of[1]];
  const { middle, width, height } = measureFigure(createFigure(pose));
  const side = Math.max(width, height, 100) + 4;
  const part = [middle - side / 2, -(height + side) / 2, side, side];
  return (
    <Tile tracker="activity">
      <Svg width={40} height={40} viewBox={part.join(' ')}>
        <PoseFigure pose={pose} tool={tool} />
      </Svg>
    </Tile>
  );
}

function Floor({ middle }: { middle: number }) {
  const { colors } = useTheme();
  return (
    <Path d={`M${middle - 78} 3H${middle + 78}`} stroke={colors.line} strokeWidth={5} strokeLinecap="round" />
  );
}

const linePath = (points: readonly Point[]) =>
  `M${points.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}`;

/** Returns the arm without its upper end, which merges with the body. */
const armOutsideBody = ([shoulder, elbow, ...rest]: Point[]) => [
  { x: (shoulder.x + elbow.x * 1.2) / 2.2, y: (shoulder.y + elbow.y * 1.2) / 2.2 },
  elbow,
  ...rest,
];

const shades = {
  light: { far: '#a3daf9', support: '#b4c0d0', tool: '#46556b' },
  dark: { far: '#1d6390', support: '#5d6b8f', tool: '#c3cde3' },
};

function PoseFigure({ pose, tool }: { pose: Pose; tool?: Tool }) {
  const { colors, dark } = useTheme();
  const { far, support, tool: held } = shades[dark ? 'dark' : 'light'];
  const made = createFigure(pose);
  const { head, torso, arms, legs } = made;
  const [hip, back, neck] = torso;
  const color = trackerColors.activity;
  const limb = { stroke: color, strokeWidth: 2 * halfWidths.limb };
  const farLimb = pose.isFront ? limb : { ...limb, stroke: far };
  /** An outline that separates the arms from the body behind them. */
  const edge = { stroke: colors.card, strokeWidth: 2 * halfWidths.limb + 5 };
  const armsBefore = pose.isFront ? arms : [arms[1]];
  return (
    <G fill="none" strokeLinecap="round" strokeLinejoin="round">
      <Path
        d={supportPath(pose, made)}
        stroke={support}
        strokeWidth={5}
        fill={pose.support === 'step' ? support : 'none'}
      />
      <Path d={linePath(arms[0])} {...farLimb} />
      <Path d={linePath(legs[0])} {...farLimb} />
      {pose.isFront && (
        <Path d={`${linePath([arms[0][0], arms[1][0], legs[1][0], legs[0][0]])}Z`} fill={color} {...limb} />
      )}
      <Path
        d={`M${hip.x} ${hip.y}Q${back.x} ${back.y} ${neck.x} ${neck.y}`}
        stroke={color}
        strokeWidth={2 * halfWidths.torso}
      />
      <Path d={linePath(legs[1])} {...limb} />
      {armsBefore.map((arm, place) => (
        <Path key={place} d={linePath(armOutsideBody(arm))} {...edge} />
      ))}
      {armsBefore.map((arm, place) => (
        <Path key={place} d={linePath(arm)} {...limb} />
      ))}
      <Circle
        cx={head.x}
        cy={head.y}
        r={halfWidths.head + 1.2}
        fill={color}
        stroke={colors.card}
        strokeWidth={2.4}
      />
      {tool && <Path d={bandPath(tool, made)} stroke={held} strokeWidth={4} />}
      {tool === 'dumbbells' && arms.map((arm, place) => <Dumbbell key={place} arm={arm} color={held} />)}
    </G>
  );
}

/** A dumbbell at a right angle to the forearm. */
function Dumbbell({ arm, color }: { arm: Point[]; color: string }) {
  const [elbow, hand] = arm.slice(-2);
  const length = Math.hypot(hand.x - elbow.x, hand.y - elbow.y);
  const [x, y] = [(hand.y - elbow.y) / length, (elbow.x - hand.x) / length];
  const ends = [-9, 9].map((along) => ({ x: hand.x + x * along, y: hand.y + y * along }));
  return (
    <>
      <Path d={linePath(ends)} stroke={color} strokeWidth={4} />
      {ends.map((end, place) => (
        <Circle key={place} cx={end.x} cy={end.y} r={5} fill={color} />
      ))}
    </>
  );
}

/** Returns the path of the elastic band, or an empty text for other tools. */
function bandPath(tool: Tool, { arms, legs }: Figure): string {
  const [left, right] = arms.map((arm) => arm.at(-1)!);
  if (tool === 'bandBetweenHands') return linePath([left, right]);
  if (tool === 'bandFromFeet') return linePath([right, legs[1].at(-1)!]);
  if (tool === 'bandFromFront') return `${linePath([right, { x: 76, y: right.y }])}m0 -9v18`;
  if (tool === 'bandFromBehind') return linePath([right, { x: -16, y: right.y }]);
  return '';
}

/**
 * Returns the path of a chair between the given x positions of its back and its front edge. `seat` is
 * the height of its seat.
 */
const chairPath = (back: number, front: number, seat = 31) =>
  `M${back} 0V${-seat - 46}M${back} ${-seat}H${front}V0`;

/** Returns the path of the chair, wall or step that the pose needs. */
function supportPath({ support, isSeated }: Pose, { torso, arms, legs }: Figure): string {
  const hip = torso[0];
  const hand = arms[1].at(-1)!;
  const ankle = legs[1][2];
  if (isSeated) return `M${hip.x - 26} 0V${hip.y + 9}H${hip.x + 26}V0`;
  if (support === 'seat') return chairPath(hip.x - 15, hip.x + 20, -hip.y - halfWidths.torso - 2);
  if (support === 'chairLeft') return chairPath(hip.x - 52, hip.x - 17);
  if (support === 'chairBack') return chairPath(hand.x + 2, hand.x + 37);
  if (support === 'chairBehind') return chairPath(hand.x - 32, hand.x + 3, -hand.y - 8);
  if (support === 'chairAhead') return chairPath(hand.x + 32, hand.x - 3, -hand.y - 8);
  if (support === 'wall') return `M${Math.max(hand.x, ankle.x) + 9} 0v-150`;
  if (support === 'step') return `M${ankle.x - 10} 0V${ankle.y + 9}H${ankle.x + 34}V0Z`;
  return '';
}
