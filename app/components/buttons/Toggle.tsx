import { haptics } from '@/platform/haptics';
import { Press, type PressProps } from './Press';

interface ToggleProps extends Pick<PressProps, 'style' | 'children' | 'disabled' | 'testID'> {
  role: 'checkbox' | 'switch';
  on: boolean;
  onChange: (on: boolean) => void;
  /** What it turns on, for a screen reader. */
  label?: string;
}

/** Whatever is on or off answers this way, with a light tap that is felt. How it looks is up to its owner. */
export function Toggle({ on, onChange, label, ...rest }: ToggleProps) {
  const change = () => {
    haptics.tap();
    onChange(!on);
  };
  return <Press {...rest} aria-label={label} aria-checked={on} onPress={change} />;
}
