/*
 * Draws one button per entry in `signIn.providers`, below a line with the word "or". A press only
 * reports the provider to the parent, which starts the sign-in; the progress comes back through
 * the observed `signIn.busyWith`.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Press } from '@/components/buttons/Press';
import { Spinner } from '@/components/look/Spinner';
import { AppText } from '@/components/look/texts';
import { themedStyles, useTheme } from '@/components/look/theme';
import type { ProviderName } from '@/domain/records/providers';
import translations from '@/i18n/translations';
import type { ProviderSignIn } from './ProviderSignIn';

interface ProviderButtonsProps {
  signIn: ProviderSignIn;
  onPress: (provider: ProviderName) => void;
  /**
   * Locks the buttons for a reason outside of `signIn`, such as a running request of the login
   * form.
   */
  disabled: boolean;
}

/** A sign-in button for each provider that this build supports. */
export const ProviderButtons = observer(({ signIn, onPress, disabled }: ProviderButtonsProps) => {
  // The hook has to run before the early return, because React needs the same hooks in each
  // render, and the list changes from empty to filled.
  const styles = useStyles();
  // The list is empty until the available providers are known. Until then, the separator is hidden
  // too.
  if (signIn.providers.length === 0) return null;
  // A running sign-in disables all buttons, but only one is busy: with `busyWith` 'Google', that
  // button shows the spinner, and the others are dimmed.
  return (
    <View style={styles.whole}>
      <View style={styles.separator}>
        <View style={styles.line} />
        <AppText type="note">{translations.or}</AppText>
        <View style={styles.line} />
      </View>
      {signIn.providers.map((provider) => (
        <ProviderButton
          key={provider}
          provider={provider}
          busy={signIn.busyWith === provider}
          disabled={disabled || signIn.busyWith !== null}
          onPress={() => onPress(provider)}
        />
      ))}
    </View>
  );
});

/**
 * These are keys of `translations`, not texts. `as const` keeps them as literal types, so that the
 * lookup in `translations` is type-checked.
 */
const labels = {
  Google: 'continue_with_google',
  Apple: 'continue_with_apple',
  Facebook: 'continue_with_facebook',
} as const;

interface ProviderButtonProps {
  provider: ProviderName;
  busy: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** The button "Continue with Google", for example. */
function ProviderButton({ provider, busy, disabled, onPress }: ProviderButtonProps) {
  const styles = useStyles();
  // A busy button is disabled too, but keeps its full opacity so that it stands out from the
  // resting ones.
  return (
    <Press
      aria-busy={busy}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, disabled && !busy && styles.resting]}
    >
      <View style={styles.sign}>{busy ? <Spinner delay={300} /> : <ProviderSign provider={provider} />}</View>
      <AppText type="row" style={styles.text}>
        {translations[labels[provider]]}
      </AppText>
    </Press>
  );
}

/**
 * Each arc starts where the one before ends: the first ends at 4.6 7.8, where the second begins.
 * The colours also serve as React keys, so they must differ.
 */
const googleArcs = [
  ['M18.9 7.1A8.5 8.5 0 0 0 4.6 7.8', '#EA4335'],
  ['M4.6 7.8a8.5 8.5 0 0 0 0 8.4', '#FBBC05'],
  ['M4.6 16.2a8.5 8.5 0 0 0 12.9 2.3', '#34A853'],
  ['M17.5 18.5a8.5 8.5 0 0 0 3-6.5H12.4', '#4285F4'],
];
/**
 * Two closed shapes in one path, filled with `currentColor`, which is the `color` of the
 * surrounding `Svg` and so follows the theme.
 */
const apple =
  'M12.2 7.2c1-.1 2.2-1.2 4-1.1 1.5.1 2.8.8 3.6 2-2.9 1.8-2.5 5.8.6 7.1-.8 2.2-2.2 4.8-3.9 4.9-1.4.1-1.9-.9-3.7-.9s-2.4.9-3.7.9c-2.3.1-5.1-4.6-5.1-8.1 0-3.7 2.3-5.9 4.7-5.9 1.5 0 2.5 1.1 3.5 1.1ZM12.1 5.7c-.1-2.3 1.7-4.2 3.9-4.5.3 2.3-1.7 4.5-3.9 4.5Z';

/** The provider's logo. */
function ProviderSign({ provider }: { provider: ProviderName }) {
  const { colors } = useTheme();
  // The paths use a grid of 24 units, scaled to a size of 22. The logo is hidden from screen
  // readers, because the text beside it already names the provider.
  return (
    <Svg width={22} height={22} viewBox="0 0 24 24" fill="none" color={colors.strong} aria-hidden>
      {provider === 'Google' &&
        googleArcs.map(([path, color]) => <Path key={color} d={path} stroke={color} strokeWidth={3.6} />)}
      {provider === 'Apple' && <Path d={apple} fill="currentColor" />}
      {provider === 'Facebook' && (
        <>
          <Path d="M12 1a11 11 0 1 0 0 22 11 11 0 0 0 0-22Z" fill="#1877F2" />
          <Path d="M12.5 23V13.5M9 13.5h6.5M12.5 14V9.5c0-2 1-3 3.2-2.8" stroke="#FFFFFF" strokeWidth={2.6} />
        </>
      )}
    </Svg>
  );
}

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  whole: { gap: space.cards },
  separator: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingVertical: space.xs },
  line: { flex: 1, height: 1, backgroundColor: colors.line },
  button: {
    minHeight: size.button,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.button,
    backgroundColor: colors.card,
    boxShadow: colors.shadow,
  },
  resting: { opacity: 0.5 },
  sign: { width: 24 },
  // As much space on the right as the logo on the left needs, so that the text is centred.
  text: { flex: 1, textAlign: 'center', paddingRight: 24 },
}));
