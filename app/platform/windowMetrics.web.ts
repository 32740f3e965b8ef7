import type { Metrics } from 'react-native-safe-area-context';

/** Returns the safe area insets of an installed web app, in pixels. */
function measureInsets(): Metrics['insets'] {
  const probe = document.createElement('div');
  const sides = ['top', 'right', 'bottom', 'left'].map((side) => `env(safe-area-inset-${side})`);
  probe.style.cssText = `position: fixed; visibility: hidden; padding: ${sides.join(' ')}`;
  document.body.append(probe);
  const { paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(probe);
  const [top, right, bottom, left] = [paddingTop, paddingRight, paddingBottom, paddingLeft].map(
    (width) => parseInt(width, 10) || 0,
  );
  probe.remove();
  return { top, right, bottom, left };
}

/** Returns the window's size and insets at the start. Without them, the first render would be empty. */
export function windowMetrics(): Metrics {
  const { clientWidth: width, clientHeight: height } = document.documentElement;
  return { frame: { x: 0, y: 0, width, height }, insets: measureInsets() };
}
