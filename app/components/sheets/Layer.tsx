import { createContext, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Modal, Platform, View, type ModalProps } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { screenFocus } from '@/platform/screenFocus';
import { browserBack } from '@/platform/browserBack';
import { IsWindowOpening } from '../look/IsWindowOpening';

interface LayerProps extends Omit<ModalProps, 'onRequestClose'> {
  /**
   * Called by Android's back button, the browser's back button and Escape. Without it, they do nothing while
   * the layer is open.
   */
  onBack?: () => void;
}

/** While true, new layers wait. Open ones stay, with what was typed into them. */
export const LayersWait = createContext(false);

/** Returns whether the layer is shown. While `LayersWait` is true, only layers stay that were open before. */
function useIsShown(visible: boolean): boolean {
  const mustWait = useContext(LayersWait);
  const [wasShown, setWasShown] = useState(false);
  const isShown = visible && (wasShown || !mustWait);
  if (isShown !== wasShown) setWasShown(isShown);
  return isShown;
}

/** After `onShow`, Android needs this long to give the new window the focus. In milliseconds. */
const focusDelay = 100;

/**
 * Returns whether the layer's window is still opening, and a handler for the modal's `onShow`. Only Android
 * has to wait.
 */
function useIsOpening(isShown: boolean): [isRising: boolean, onShow: () => void] {
  const [hasFocus, setHasFocus] = useState(false);
  if (hasFocus && !isShown) setHasFocus(false);
  return [Platform.OS === 'android' && !hasFocus, () => setTimeout(() => setHasFocus(true), focusDelay)];
}

/** Covers the page and everything above it, and blocks touches below. Give it an `aria-label`. */
export function Layer({ visible = true, onBack, children, ...rest }: LayerProps) {
  const isShown = useIsShown(visible);
  const [isOpening, onShow] = useIsOpening(isShown);
  const back = useRef(onBack);
  useEffect(() => {
    back.current = onBack;
  }, [onBack]);
  useLayoutEffect(() => (isShown ? screenFocus.coverPage() : undefined), [isShown]);
  useEffect(() => (isShown ? browserBack.handle(() => back.current?.()) : undefined), [isShown]);
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="none"
      visible={isShown}
      onRequestClose={() => onBack?.()}
      onShow={onShow}
      {...rest}
    >
      <IsWindowOpening value={isOpening}>{children}</IsWindowOpening>
    </Modal>
  );
}

/**
 * A layer that can open while another one is open. iOS shows only one modal per page, so it uses a separate
 * window there.
 */
export function TopLayer(props: LayerProps) {
  return Platform.OS === 'ios' ? <Overlay {...props} /> : <Layer {...props} />;
}

/** On iOS, a window above all others. */
function Overlay({ visible = true, children }: LayerProps) {
  if (!useIsShown(visible)) return null;
  return (
    <FullWindowOverlay>
      <View style={{ flex: 1 }}>{children}</View>
    </FullWindowOverlay>
  );
}
