import { useLayoutEffect, useRef, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { beginLeaving, openWhenNoneLeaves } from './leavingWindows';

/** iOS refuses a window while another leaves, and never tries again: this one waits until it can be had. */
export function ModalWindow({ visible = true, onDismiss, children, ...props }: ModalProps) {
  const [isOpen, setIsOpen] = useState(false);
  if (isOpen && !visible) setIsOpen(false);
  const tellGone = useRef<() => void>(undefined);

  // Where one window takes the place of another, the first has begun to leave before the second asks.
  useLayoutEffect(() => {
    if (isOpen)
      return () => {
        tellGone.current = beginLeaving();
      };
  }, [isOpen]);
  useLayoutEffect(() => (visible ? openWhenNoneLeaves(() => setIsOpen(true)) : undefined), [visible]);

  function handleDismiss() {
    tellGone.current?.();
    onDismiss?.();
  }

  return (
    <Modal {...props} visible={isOpen} onDismiss={handleDismiss}>
      {/* A page sheet begins below the status bar, for which the window's own insets would leave room again. */}
      {props.presentationStyle === 'pageSheet' ? <SafeAreaProvider>{children}</SafeAreaProvider> : children}
    </Modal>
  );
}
