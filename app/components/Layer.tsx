import { createContext, useContext, useEffect, useRef, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { wayBack } from '@/platform/wayBack';

interface LayerProps extends Omit<ModalProps, 'onRequestClose'> {
  /** The phone's way back, the browser's, or Escape. Without it they do nothing while the layer is there. */
  onBack?: () => void;
}

/** While true, no new layer comes up: it waits. One that is there already stays, with what was typed into it. */
export const LayersWait = createContext(false);

/** Lies above the page and all that was there before, and takes every touch. Name it with an `aria-label`. */
export function Layer({ visible = true, onBack, ...rest }: LayerProps) {
  const mustWait = useContext(LayersWait);
  const [isThere, setThere] = useState(false);
  const isShown = visible && (isThere || !mustWait);
  if (isShown !== isThere) setThere(isShown);

  const back = useRef(onBack);
  useEffect(() => {
    back.current = onBack;
  }, [onBack]);
  useEffect(() => (isShown ? wayBack.take(() => back.current?.()) : undefined), [isShown]);
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="none"
      visible={isShown}
      onRequestClose={() => onBack?.()}
      {...rest}
    />
  );
}
