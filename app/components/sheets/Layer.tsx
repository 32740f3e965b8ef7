import { createContext, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Modal, Platform, View, type ModalProps } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { screenFocus } from '@/platform/screenFocus';
import { browserBack } from '@/platform/browserBack';
import { IsWindowOpening } from '../look/IsWindowOpening';

interface LayerProps extends Omit<ModalProps, 'onRequestClose'> {
  /** The phone's way back, the browser's, or Escape. Without it they do nothing while the layer is there. */
  onBack?: () => void;
}

/** While true, no new layer comes up: it waits. One that is there already stays, with what was typed into it. */
export const LayersWait = createContext(false);

function useShown(visible: boolean): boolean {
  const mustWait = useContext(LayersWait);
  const [isThere, setThere] = useState(false);
  const isShown = visible && (isThere || !mustWait);
  if (isShown !== isThere) setThere(isShown);
  return isShown;
}

/** What Android takes to turn to a window that has come up, in milliseconds. */
const turning = 100;

/** Whether the layer's window is still on its way up, and what it calls when it is there. Only Android makes one wait. */
function useRising(isShown: boolean): [isRising: boolean, onShow: () => void] {
  const [isUp, setUp] = useState(false);
  if (isUp && !isShown) setUp(false);
  return [Platform.OS === 'android' && !isUp, () => setTimeout(() => setUp(true), turning)];
}

/** Lies above the page and all that was there before, and takes every touch. Name it with an `aria-label`. */
export function Layer({ visible = true, onBack, children, ...rest }: LayerProps) {
  const isShown = useShown(visible);
  const [isRising, onShow] = useRising(isShown);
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
      <IsWindowOpening value={isRising}>{children}</IsWindowOpening>
    </Modal>
  );
}

/** Comes up whatever else is open, also on an iPhone: there, a page takes no layer beside the one that it has. */
export function TopLayer(props: LayerProps) {
  return Platform.OS === 'ios' ? <Overlay {...props} /> : <Layer {...props} />;
}

function Overlay({ visible = true, children }: LayerProps) {
  if (!useShown(visible)) return null;
  return (
    <FullWindowOverlay>
      <View style={{ flex: 1 }}>{children}</View>
    </FullWindowOverlay>
  );
}
