import { useEffect, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import translations from '@/i18n/translations';
import { useTheme, type AnyColor } from './theme';

interface SpinnerProps {
  color?: AnyColor;
  size?: 'small' | 'large';
  /** Milliseconds before it shows: what is done within a second needs no spinner. */
  after?: number;
  /** Nothing is under way yet. One that turns unseen takes the battery. */
  isStill?: boolean;
}

/** A busy sign. It keeps its room from the start, so nothing moves when it appears. */
export function Spinner({ color = 'accent', size = 'small', after = 1000, isStill = false }: SpinnerProps) {
  const theme = useTheme();
  const [shown, setShown] = useState(after === 0);
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), after);
    return () => clearTimeout(timer);
  }, [after]);
  return (
    <View role="progressbar" aria-label={translations.loading} style={{ opacity: shown ? 1 : 0 }}>
      {/* In a browser it is a second progress bar, without a name. */}
      <ActivityIndicator
        aria-hidden
        color={theme.color(color)}
        size={size}
        animating={!isStill}
        hidesWhenStopped={false}
      />
    </View>
  );
}
