import { useEffect, useRef } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { wayBack } from '@/platform/wayBack';

interface LayerProps extends Omit<ModalProps, 'onRequestClose'> {
  /** The phone's way back, the browser's, or Escape. Without it they do nothing while the layer is there. */
  onBack?: () => void;
}

/** Lies above the page and all that was there before, and takes every touch. Name it with an `aria-label`. */
export function Layer({ visible = true, onBack, ...rest }: LayerProps) {
  const back = useRef(onBack);
  useEffect(() => {
    back.current = onBack;
  }, [onBack]);
  useEffect(() => (visible ? wayBack.take(() => back.current?.()) : undefined), [visible]);
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="none"
      visible={visible}
      onRequestClose={() => onBack?.()}
      {...rest}
    />
  );
}
