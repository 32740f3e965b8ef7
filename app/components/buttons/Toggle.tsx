import { haptics } from '@/platform/haptics';
import { Press, type PressProps } from './Press';

interface ToggleProps extends Pick<PressProps, 'style' | 'children' | 'disabled' | 'testID'> {
  role: 'checkbox' | 'switch';
  on: boolean;
  onChange: (on: boolean) => void;
  /** The label for screen readers. */
  label?: string;
}

/** The behaviour shared by checkboxes and switches, with haptic feedback. The caller draws it. */
export function Toggle({ on, onChange, label, ...rest }: ToggleProps) {
  const change = () => {
    haptics.tap();
    onChange(!on);
  };
  return <Press {...rest} aria-label={label} aria-checked={on} onPress={change} />;
}
