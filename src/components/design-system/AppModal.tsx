import { Modal, type ModalProps } from 'react-native';

import { usePromptHold } from '@/hooks/usePromptTurn';

import { DialogName } from './DialogName';

export interface AppModalProps extends Omit<ModalProps, 'visible'> {
  visible: boolean;
}

/**
 * The clear window over the whole app in which dialogs stand. No prompt appears over it, and it is named by its
 * first heading, or else by its `accessibilityLabel`.
 */
export function AppModal({ accessibilityLabel, children, ...props }: AppModalProps) {
  usePromptHold('sheet', props.visible);
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent animationType="none" {...props}>
      {children}
      <DialogName label={accessibilityLabel} />
    </Modal>
  );
}
