import { useEffect, useEffectEvent, useRef } from 'react';

/** Returns a function to call when a reload begins: the list jumps to its top once the reload has ended. */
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
