import { useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { sum } from '@/domain/basics/statistics';
import { plural } from '@/i18n/plural';
import { commaText } from '@/i18n/punctuation';
import { haptics } from '@/platform/haptics';
import { Badge } from '../look/Badge';
import { useIsNarrow } from '../look/Flanked';
import { glide, useAnimated } from '../look/motion';
import { Press } from './Press';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

/** What stands in a tab beside its count: `news` is how many requests wait there. */
interface Words {
  label: string;
  news?: number;
}

interface TabsProps<Key extends string | number> {
  options: readonly (Words & { key: Key; count?: number })[];
  value: Key;
  onChange: (key: Key) => void;
  /** What is chosen here, for a screen reader. */
  label?: string;
}

/** Two to four views of one screen, side by side. For more, or for filters, take a `ChipRow`. */
export function Tabs<Key extends string | number>({ options, value, onChange, label }: TabsProps<Key>) {
  const styles = useStyles();
  const [width, setWidth] = useState(0);
  const place = options.findIndex((option) => option.key === value);
  const widths = widthsOf(options, width - 2 * inset);
  // On a page that is enlarged twofold, long words don't stand beside each other.
  const isStacked = useIsNarrow() && width > 0 && sum(options.map(needed)) > width;
  const slide = useSlide(sum(widths.slice(0, Math.max(0, place))), width > 0);
  return (
    <View
      role="tablist"
      aria-label={label}
      style={[styles.track, isStacked && styles.stacked]}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
    >
      {width > 0 && place >= 0 && !isStacked && (
        <Animated.View style={[styles.thumb, { width: widths[place], transform: [{ translateX: slide }] }]} />
      )}
      {options.map(({ key, label: text, count, news }, at) => {
        const chosen = key === value;
        const shownText = count === undefined ? text : `${text} (${count})`;
        const choose = () => {
          if (chosen) return;
          haptics.tap();
          onChange(key);
        };
        return (
          <Press
            key={key}
            role="tab"
            aria-selected={chosen}
            aria-label={news ? commaText([shownText, plural('requests_wait', news)]) : undefined}
            onPress={choose}
            style={[
              styles.tab,
              width > 0 && { flexGrow: widths[at] },
              isStacked && styles.below,
              isStacked && chosen && styles.chosen,
            ]}
          >
            <AppText
              type={chosen ? 'strongText' : 'text'}
              color={chosen ? 'strong' : 'label'}
              style={styles.word}
            >
              {shownText}
            </AppText>
            {!!news && (
              <View style={styles.news}>
                <Badge tone="danger">{news}</Badge>
              </View>
            )}
          </Press>
        );
      })}
    </View>
  );
}

/** Of the widest letters, as in Russian, and of a chosen word. */
const letterWidth = 9.5;
/** With the gap before it. */
const badgeWidth = 28;
/** "of" has as much room as "often". */
const shortest = 5;

/** "Tageszeit" needs less room than "Wochentage", and hardly more than "Monate". */
const lengthOf = (word: string): number => word.length - (word.match(/[fijlrtI]/g)?.length ?? 0) / 2;

const longestWord = (label: string): number => Math.max(shortest, ...label.split(/\s/).map(lengthOf));

/** Its longest word beside what waits there. */
const needed = ({ label, news }: Words): number =>
  longestWord(label) * letterWidth + 2 * inset + (news ? badgeWidth : 0);

/** All have the same room, unless that breaks a word: then longer ones have more. */
export function widthsOf(tabs: readonly Words[], width: number): number[] {
  const rooms = tabs.map(needed);
  const isTight = Math.max(...rooms) > width / tabs.length;
  const parts = isTight ? rooms : tabs.map(() => 1);
  return parts.map((part) => (part / sum(parts)) * width);
}

/** Glides to its place, but stands there at once when the strip first knows its width. */
function useSlide(to: number, ready: boolean) {
  const slide = useAnimated(to);
  const started = useRef(false);
  useEffect(() => {
    if (!ready) return;
    if (started.current) glide(slide, to).start();
    else slide.setValue(to);
    started.current = true;
  }, [ready, slide, to]);
  return slide;
}

const inset = 4;
const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  track: { flexDirection: 'row', backgroundColor: colors.tint, borderRadius: radius.field, padding: inset },
  stacked: { flexDirection: 'column' },
  below: { flexGrow: 0, flexBasis: 'auto', marginVertical: 0 },
  chosen: { backgroundColor: colors.thumb, boxShadow: colors.shadow },
  // On the lighter ground of the chosen one, red couldn't be read in the dark.
  news: { borderRadius: radius.round, backgroundColor: colors.card },
  thumb: {
    position: 'absolute',
    left: inset,
    top: inset,
    bottom: inset,
    borderRadius: radius.field - 3,
    backgroundColor: colors.thumb,
    boxShadow: colors.shadow,
  },
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    // The strip's own edge answers too.
    marginVertical: -inset,
    minHeight: size.touch + inset,
    flexDirection: 'row',
    gap: space.xs,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 2 * inset,
    paddingHorizontal: space.xs,
    borderRadius: radius.field - 3,
  },
  word: { flexShrink: 1, textAlign: 'center' },
}));
