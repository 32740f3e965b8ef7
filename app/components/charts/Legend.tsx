/*
 * Lists the names of a chart's series as checkboxes, with buttons to expand a collapsed list and
 * to hide or show everything. Which series are shown is the parent's state: a press works out a
 * new list, and `show` hands it to `onChange`. The component itself remembers just whether the
 * list was expanded and whether "Hide all" still affects the next press.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Press } from '../buttons/Press';
import { AppText } from '../look/texts';
import { keepsColorsInHighContrast, themedStyles, useTheme } from '../look/theme';
import { nameWithUnit } from '@/domain/charts/seriesNames';
import type { Series } from '@/domain/charts/types';
import translations, { fill } from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import { maxSeriesPerPlot } from './panels';

interface LegendProps {
  series: readonly Series[];
  /**
   * Must hold the same objects as `series`, without duplicates: membership is tested by identity,
   * and "all shown" by comparing lengths.
   */
  shown: readonly Series[];
  /**
   * Each row already shows its name. Of many series, the legend then lists only those shown, until the user
   * expands it.
   */
  haveRows: boolean;
  onChange: (shown: readonly Series[]) => void;
}

/** The legend. Pressing a name hides or shows its series. One series always stays visible. */
export function Legend({ series, shown, haveRows, onChange }: LegendProps) {
  const styles = useStyles();
  const { chartColor, chartEdge } = useTheme();
  const [isOpen, setOpen] = useState(false);
  /** True after "Hide all", which leaves one series. The next one that is shown replaces it. */
  const [isAllHidden, setAllHidden] = useState(false);
  // An empty list is dropped before the haptics and `onChange`, which is what keeps the last
  // series visible.
  const show = (next: readonly Series[]) => {
    if (next.length === 0) return;
    haptics.tap();
    onChange(next);
  };
  // After "Hide all" of A, B and C, `shown` is [A]. Pressing B then gives [B], and pressing C
  // after that gives [B, C]. Pressing A instead would leave nothing, so `show` ignores it, but the
  // flag is cleared and B would next join A.
  const toggle = (item: Series) => {
    const others = isAllHidden ? [] : shown;
    setAllHidden(false);
    show(shown.includes(item) ? shown.filter((other) => other !== item) : [...others, item]);
  };
  const areAllShown = shown.length === series.length;
  // A single unnamed series needs no legend.
  if (!series.some(nameWithUnit)) return null;
  // While collapsed, no names are listed, just the buttons. Once opened, the list stays open, as
  // nothing sets `isOpen` back.
  const isCollapsed = haveRows && series.length > maxSeriesPerPlot && !areAllShown && !isOpen;
  return (
    <View style={styles.names}>
      {(isCollapsed ? [] : series).map((item) => (
        <Press
          key={nameWithUnit(item)}
          role="checkbox"
          aria-checked={shown.includes(item)}
          aria-label={nameWithUnit(item)}
          onPress={() => toggle(item)}
          style={styles.target}
        >
          <View style={[styles.name, !shown.includes(item) && styles.hidden]}>
            <View
              style={[
                styles.dot,
                keepsColorsInHighContrast,
                { backgroundColor: chartColor(item.color), borderColor: chartEdge(item.color) },
                chartEdge(item.color) && styles.edge,
              ]}
            />
            <AppText type="note" color="text" numberOfLines={3} style={styles.text}>
              {nameWithUnit(item)}
            </AppText>
          </View>
        </Press>
      ))}
      {isCollapsed && (
        <LegendButton
          text={fill(translations.chart_more_names, { count: series.length - shown.length })}
          onPress={() => setOpen(true)}
        />
      )}
      {series.length > 2 && (
        <LegendButton
          text={areAllShown ? translations.hide_series : translations.show_series}
          onPress={() => {
            // Both calls use the `areAllShown` of this render. With 2 of 3 shown, the first press
            // shows all 3, and the next one leaves the first series and sets the flag.
            setAllHidden(areAllShown);
            show(areAllShown ? series.slice(0, 1) : series);
          }}
        />
      )}
    </View>
  );
}

function LegendButton({ text, onPress }: { text: string; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Press aria-label={text} onPress={onPress} style={[styles.target, styles.word]}>
      <AppText type="strongNote" color="link">
        {text}
      </AppText>
    </Press>
  );
}

/**
 * The pressable `target` is at least `size.touch` high, while the visible pill inside it can be as
 * low as 30.
 */
const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  names: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s },
  target: { minHeight: size.touch, maxWidth: '100%', justifyContent: 'center', borderRadius: radius.round },
  name: {
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs + 2,
    paddingHorizontal: space.m - 2,
    borderRadius: radius.round,
    borderWidth: 1,
    borderColor: colors.line,
  },
  hidden: { opacity: 0.45 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  edge: { borderWidth: 1 },
  text: { flexShrink: 1 },
  word: { paddingHorizontal: space.s },
}));
