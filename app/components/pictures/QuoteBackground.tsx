/*
 * Draws a landscape in layers and puts the caller's children on top. The id selects a scene, and
 * each ground in it becomes a layer, with later grounds covering earlier ones. Within a layer the
 * marks come first and the ground's area after them, so the ground hides their feet. Both use the
 * same edge heights: `areaPath` for the curve, `heightAt` for where a mark stands.
 */
import { memo, useId } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { backgroundOf } from '@/domain/catalogues/contentTables';
import { keepsColorsInHighContrast } from '../look/theme';
import { quoteScenes, type Ground } from './quoteScenes';

/** Returns the path of the area below a smooth curve through the given heights. */
function areaPath(edge: readonly number[]): string {
  // Spreads the heights evenly from x 0 to 100, so [40, 60, 50] lies at 0, 50 and 100. y grows
  // downwards: a smaller number is higher ground.
  const points = edge.map((height, place) => [(place * 100) / (edge.length - 1), height]);
  const bends = points.slice(1, -1).map(([x, y], place) => {
    const [nextX, nextY] = points[place + 2];
    const isLast = place === points.length - 3;
    // An inner height only pulls the curve towards itself. Each bend ends halfway to the next
    // point, which keeps the joints smooth, and the last one ends exactly on the final point.
    return `Q${x} ${y} ${isLast ? nextX : (x + nextX) / 2} ${isLast ? nextY : (y + nextY) / 2}`;
  });
  return `M0 ${edge[0]}${bends.join('')}L100 ${edge.at(-1)}V100H0z`;
}

/** Returns the height of a layer's upper edge at `x`, from 0 to 100. */
function heightAt(edge: readonly number[], x: number): number {
  // Interpolates in straight lines, which only approximates the drawn curve. For [40, 60, 50], x
  // 25 gives place 0.5 and height 50.
  const place = (x / 100) * (edge.length - 1);
  const [before, after] = [edge[Math.floor(place)], edge[Math.ceil(place)]];
  return before + (after - before) * (place % 1);
}

interface QuoteBackgroundProps {
  /** The setting `quote_background`. */
  id: number;
  style?: StyleProp<ViewStyle>;
  children?: React.ReactNode;
}

/** A landscape behind a quote in white text. */
export const QuoteBackground = ({ id, style, children }: QuoteBackgroundProps) => (
  <View style={[styles.frame, keepsColorsInHighContrast, style]}>
    <Landscape id={id} />
    {children}
  </View>
);

/**
 * Depends on `id` alone, so a new text or style in the frame doesn't redraw the scene.
 */
const Landscape = memo(function Landscape({ id }: { id: number }) {
  return (
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      {quoteScenes[backgroundOf(id).image].map((ground, place) => (
        <Layer key={place} ground={ground} />
      ))}
    </View>
  );
});

/** The landscape stretches with the picture. The objects on it keep their proportions. */
function Layer({ ground: { edge, colors, marks = [] } }: { ground: Ground }) {
  // Where SVG ids count for the whole document, as on the web, a shared id would give layers each
  // other's colours.
  const gradient = useId();
  return (
    <>
      {marks.map(({ shape, color, x, width, foot = heightAt(edge, x) + 1 }) => (
        <View
          key={`${x} ${width} ${foot}`}
          style={[
            styles.mark,
            { left: `${x - width / 2}%`, bottom: `${100 - foot}%`, width: `${width}%` },
            // Limits the height in wide pictures.
            { maxHeight: `${width * 1.3}%` },
          ]}
        >
          <Svg width="100%" height="100%" viewBox="0 0 24 24" preserveAspectRatio="xMidYMax">
            <Path d={shape} fill={color} fillRule="evenodd" />
          </Svg>
        </View>
      ))}
      <Svg
        width="100%"
        height="100%"
        viewBox="0 0 100 100"
        preserveAspectRatio="none"
        style={StyleSheet.absoluteFill}
      >
        <Defs>
          <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={colors[0]} />
            <Stop offset="1" stopColor={colors[1]} />
          </LinearGradient>
        </Defs>
        <Path d={areaPath(edge)} fill={`url(#${gradient})`} />
      </Svg>
    </>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  mark: { position: 'absolute', aspectRatio: 1 },
});
