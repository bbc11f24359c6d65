import { useEffect, useEffectEvent, useRef } from 'react';

/** Gives the function that has a list make its jump once its reload has ended. */
export function useScrollToTopOnReset(isReloading: boolean, onJump: () => void): () => void {
  const isPending = useRef(false);
  const jump = useEffectEvent(() => {
    isPending.current = false;
    onJump();
  });

  useEffect(() => {
    if (isReloading || !isPending.current) return;
    const frame = requestAnimationFrame(() => jump());
    return () => cancelAnimationFrame(frame);
  }, [isReloading]);

  return () => {
    isPending.current = true;
  };
}
