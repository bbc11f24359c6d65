import { useEffect, useEffectEvent } from 'react';

/** Calls back once each time a dialog becomes visible. */
export function useWhenShown(visible: boolean, onShown: () => unknown): void {
  const tell = useEffectEvent(onShown);
  useEffect(() => {
    if (visible) tell();
  }, [visible]);
}
