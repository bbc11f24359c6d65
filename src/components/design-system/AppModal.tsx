import type { ModalProps } from 'react-native';

import { useFootTaken } from '@/hooks/useFootTaken';
import { usePromptHold } from '@/hooks/usePromptTurn';

import { ArrivalNotice } from './ArrivalNotice';
import { DialogFocus } from './DialogFocus';
import { DialogName } from './DialogName';
import { ModalWindow } from './ModalWindow';
import { useGiveWay, useHeldPage } from './useGiveWay';

export interface AppModalProps extends Omit<ModalProps, 'visible' | 'onRequestClose'> {
  visible: boolean;
  /** Called for the back key, and when a notification or link opens a screen below the dialog. */
  onRequestClose?: () => void;
  /** False for a dialog that stays when a notification or a link opens a screen. */
  givesWay?: boolean;
}

/**
 * The clear window over the whole app in which dialogs stand. No prompt appears over it, and it is named by its
 * first heading, or else by its `accessibilityLabel`.
 */
export function AppModal({ accessibilityLabel, givesWay = true, children, ...props }: AppModalProps) {
  usePromptHold('sheet', props.visible);
  useFootTaken(props.visible);
  const close = () => props.onRequestClose?.();
  useGiveWay(props.visible && givesWay, close);
  useHeldPage(props.visible, close, () => givesWay && close());
  return (
    <ModalWindow transparent statusBarTranslucent navigationBarTranslucent animationType="none" {...props}>
      {children}
      <ArrivalNotice />
      <DialogName label={accessibilityLabel} />
      <DialogFocus />
    </ModalWindow>
  );
}
