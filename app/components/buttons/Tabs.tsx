import { useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { sum } from '@/domain/basics/statistics';
import { plural } from '@/i18n/plural';
import { joinWithCommas } from '@/i18n/punctuation';
import { haptics } from '@/platform/haptics';
import { Badge } from '../look/Badge';
import { useIsNarrow } from '../look/Flanked';
import { animateTo, useAnimated } from '../look/motion';
import { Press } from './Press';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

/** The texts of a tab. `news` is the number of waiting requests. */
interface TabTexts {
  label: string;
  news?: number;
}

interface TabsProps<Key extends string | number> {
  options: readonly (TabTexts & { key: Key; count?: number })[];
  value: Key;
  onChange: (key: Key) => void;
  /** The label of the tab list for screen readers. */
  label?: string;
}

/** Two to four views of a screen, side by side. Use a `ChipRow` for more options and for filters. */
export function Tabs<Key extends string | number>({ options, value, onChange, label }: TabsProps<Key>) {
  const styles = useStyles();
  const [width, setWidth] = useState(0);
  const place = options.findIndex((option) => option.key === value);
  const widths = tabWidths(options, width - 2 * inset);
  // On an enlarged page, long labels don't fit side by side.
  const isStacked = useIsNarrow() && width > 0 && sum(options.map(neededWidth)) > width;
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
            aria-label={news ? joinWithCommas([shownText, plural('requests_wait', news)]) : undefined}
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

/** An estimate for the widest letters, such as Cyrillic ones in bold. */
const letterWidth = 9.5;
/** Including the gap before the badge. */
const badgeWidth = 28;
/** Shorter words get as much room as a word of this length. */
const minWordLength = 5;

/** Counts narrow letters half: "Tageszeit" needs less room than "Wochentage". */
const lengthOf = (word: string): number => word.length - (word.match(/[fijlrtI]/g)?.length ?? 0) / 2;

const longestWordLength = (label: string): number =>
  Math.max(minWordLength, ...label.split(/\s/).map(lengthOf));

/** Returns the width for the tab's longest word and its badge. */
const neededWidth = ({ label, news }: TabTexts): number =>
  longestWordLength(label) * letterWidth + 2 * inset + (news ? badgeWidth : 0);

/** Returns equal widths, unless a word doesn't fit. Then the widths depend on the labels. */
export function tabWidths(tabs: readonly TabTexts[], width: number): number[] {
  const rooms = tabs.map(neededWidth);
  const isTight = Math.max(...rooms) > width / tabs.length;
  const parts = isTight ? rooms : tabs.map(() => 1);
  return parts.map((part) => (part / sum(parts)) * width);
}

/** Animates the marker to the chosen tab, but not on the first render. */
function useSlide(to: number, ready: boolean) {
  const slide = useAnimated(to);
  const started = useRef(false);
  useEffect(() => {
    if (!ready) return;
    if (started.current) animateTo(slide, to).start();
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
  // In dark mode, a red badge would be illegible on the chosen tab's background.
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
    // Extends the touch target to the edge of the tab bar.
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
