import { useCallback, useEffect, useRef } from 'react';

import { openWhenNoneLeaves } from './leavingWindows';

/**
 * Delays the action of a press in a modal until the modal is gone, so that two windows never meet. `visible` is false
 * once the modal is gone; `onDismiss` is for the modal's own report. Whichever comes first runs the action, once. Both
 * functions stay the same for the life of the component.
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

  // On iOS the modal's window is still closing by then, and would close a share sheet or browser with it.
  useEffect(() => (visible ? undefined : openWhenNoneLeaves(onDismiss)), [visible, onDismiss]);

  useEffect(() => () => queueAction(), [queueAction]);

  return { queueAction, onDismiss };
}
