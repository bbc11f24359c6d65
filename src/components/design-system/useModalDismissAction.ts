import { useCallback, useEffect, useRef } from 'react';

import { openWhenNoneLeaves } from './leavingWindows';

/**
 * Parks what a press in a modal asks for until the modal is gone, so that whatever it opens comes alone.
 * `visible` is false once the modal is gone; `onDismiss` is for the modal's own report. Whichever comes first
 * runs the action, once. Both functions stay the same for the life of the component.
 */
export function useModalDismissAction(visible: boolean) {
  const parked = useRef<(() => void) | undefined>(undefined);

  const queueAction = useCallback((action?: () => void) => {
    parked.current = action;
  }, []);

  const onDismiss = useCallback(() => {
    const action = parked.current;
    parked.current = undefined;
    action?.();
  }, []);

  // On iOS its window still leaves by then, and would take a share sheet or browser along.
  useEffect(() => (visible ? undefined : openWhenNoneLeaves(onDismiss)), [visible, onDismiss]);

  useEffect(() => () => queueAction(), [queueAction]);

  return { queueAction, onDismiss };
}
