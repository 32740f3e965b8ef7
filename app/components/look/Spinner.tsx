import { useEffect, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import translations from '@/i18n/translations';
import { useTheme, type AnyColor } from './theme';

interface SpinnerProps {
  color?: AnyColor;
  size?: 'small' | 'large';
  /** Delay in milliseconds: loading that ends within a second shows no spinner. */
  delay?: number;
  /** Stops the animation while nothing is loading. A hidden spinner that turns drains the battery. */
  isPaused?: boolean;
}

/** A loading indicator. It takes up its room from the start, so that the layout doesn't jump. */
export function Spinner({ color = 'accent', size = 'small', delay = 1000, isPaused = false }: SpinnerProps) {
  const theme = useTheme();
  const [shown, setShown] = useState(delay === 0);
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), delay);
    return () => clearTimeout(timer);
  }, [delay]);
  return (
    <View role="progressbar" aria-label={translations.loading} style={{ opacity: shown ? 1 : 0 }}>
      {/* Hidden because browsers would announce a second, unnamed progress bar. */}
      <ActivityIndicator
        aria-hidden
        color={theme.color(color)}
        size={size}
        animating={!isPaused}
        hidesWhenStopped={false}
      />
    </View>
  );
}
