/*
 * Draws the row of tabs from the navigator's state and turns presses into navigation. The bar
 * looks up the row of `tabs` for each route by name and hands it to a `Tab` with an open flag and
 * a press handler. A press comes back as a place in `state.routes`, the same numbering as
 * `state.index`. Both components ask for the narrow layout themselves, so padding and label size
 * switch together.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { observer } from 'mobx-react';
import { View, useWindowDimensions } from 'react-native';
import { useIsNarrow } from '@/components/look/Flanked';
import { CheckInIcon } from '@/components/look/CheckInIcon';
import { Icon } from '@/components/look/Icon';
import { Press } from '@/components/buttons/Press';
import { useInsets } from '@/components/look/useInsets';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import { tabs, type TabRow } from './routes';
import { TabSoundBar } from './SoundBar';

/** The tab bar, with the raised check-in button in the middle. */
export const TabBar = observer(({ state, navigation }: BottomTabBarProps) => {
  const styles = useStyles();
  const { bottom } = useInsets();
  const isNarrow = useIsNarrow();
  // Emits `tabPress` before navigating, so that a listener can prevent the change. A press on the
  // open tab still vibrates and emits the event, but doesn't navigate.
  const openTab = (place: number) => {
    const route = state.routes[place];
    haptics.press();
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (!event.defaultPrevented && place !== state.index) navigation.navigate(route.name);
  };
  return (
    <View role="navigation" style={styles.window}>
      <TabSoundBar />
      <View role="tablist" style={[styles.bar, isNarrow && styles.whole, { paddingBottom: bottom }]}>
        {state.routes.map((route, place) => {
          // Each route name needs a row in `tabs`: without one, `Tab` would fail when it reads
          // `tab.name`.
          const tab = tabs.find((row) => row.name === route.name)!;
          return (
            <Tab key={route.key} tab={tab} isOpen={place === state.index} onPress={() => openTab(place)} />
          );
        })}
      </View>
    </View>
  );
});

/**
 * Returns a font size at which the longest label, “Aujourd’hui”, fits its tab on pages that are zoomed to 200
 * %.
 */
const narrowFontSize = (width: number) => ({ fontSize: Math.min(9, Math.max(7, width / 31)) });

const Tab = observer(({ tab, isOpen, onPress }: { tab: TabRow; isOpen: boolean; onPress: () => void }) => {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  // Sets the label size in the narrow layout: a width of 320 gives 9 (capped), 248 gives 8, and
  // 200 gives 7 (the minimum).
  const { width } = useWindowDimensions();
  const isCheckIn = tab.name === 'Check-In';
  // `CheckInIcon` doesn't get this color, so on that tab only the label changes when it is open.
  const color = isOpen ? 'link' : 'label';
  return (
    <Press
      role="tab"
      aria-label={translations[tab.label]}
      aria-selected={isOpen}
      onPress={onPress}
      style={styles.tab}
    >
      {isCheckIn ? <CheckInIcon size={56} style={styles.checkIn} /> : <Icon name={tab.icon} color={color} />}
      <AppText
        type="caption"
        color={color}
        numberOfLines={isNarrow ? 2 : 1}
        style={[styles.word, isNarrow && [styles.smallWord, narrowFontSize(width)]]}
      >
        {translations[tab.label]}
      </AppText>
    </Press>
  );
});

/**
 * Tabs align their content to the bottom, so the negative top margin lets the 56-point check-in
 * icon rise out of the bar without moving its label. `smallWord` relies on the caption style
 * having a line height.
 */
const useStyles = themedStyles(({ colors, size, space, type }) => ({
  window: { alignItems: 'center', backgroundColor: colors.surround },
  bar: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: size.phone,
    paddingHorizontal: space.xs,
    borderTopWidth: 1,
    borderTopColor: colors.line,
    backgroundColor: colors.card,
  },
  whole: { paddingHorizontal: 0 },
  tab: {
    flex: 1,
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 3,
    paddingBottom: space.s,
  },
  // A long label may extend over the edges of its tab, such as “Aujourd’hui” on small phones.
  word: { marginHorizontal: -space.xs, maxWidth: '112%' },
  smallWord: { lineHeight: type.caption.lineHeight! - 4, letterSpacing: 0, textAlign: 'center' },
  checkIn: {
    marginTop: -22,
    boxShadow: '0px 6px 16px rgba(59, 129, 211, 0.35)',
  },
}));
