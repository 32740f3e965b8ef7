/*
 * Draws a pill that is never narrower than it is high, on one line, with ground and text colours
 * both derived from the tone.
 */
import { View } from 'react-native';
import { AppText } from './texts';
import { useTheme } from './theme';

/** A small rounded label with a count or a word. */
export function Badge({
  children,
  tone,
}: {
  children: string | number;
  /**
   * 'danger' gives the dangerTint ground with 'danger' text; no tone gives tint with 'link'.
   */
  tone?: 'done' | 'attention' | 'danger';
}) {
  const { colors, radius, space } = useTheme();
  return (
    <View
      style={{
        minWidth: space.xl,
        height: space.xl,
        paddingHorizontal: space.s,
        borderRadius: radius.round,
        backgroundColor: tone ? colors[`${tone}Tint`] : colors.tint,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <AppText type="strongNote" color={tone === 'done' ? 'doneText' : (tone ?? 'link')} numberOfLines={1}>
        {children}
      </AppText>
    </View>
  );
}
