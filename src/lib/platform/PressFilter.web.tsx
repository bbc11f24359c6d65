import { useEffect, useEffectEvent } from 'react';

import type { PressFilter as Native } from './PressFilter';

export const PressFilter: typeof Native = ({ refuses, children }) => {
  const filter = useEffectEvent((event: MouseEvent) => {
    // A press by key has no position, so it always passes.
    if (event.detail === 0 || !refuses({ x: event.clientX, y: event.clientY, at: event.timeStamp })) return;
    event.preventDefault();
    event.stopPropagation();
  });
  useEffect(() => {
    const listen = (event: MouseEvent) => filter(event);
    document.addEventListener('click', listen, true);
    return () => document.removeEventListener('click', listen, true);
  }, []);
  return <>{children}</>;
};
