import { useEffect, useEffectEvent } from 'react';

import { onGiveWay } from '@/lib/navigation/giveWay';

/** Closes an open sheet or dialog that would hide the screen which a notification or a link leads to. */
export function useGiveWay(isOpen: boolean, onClose: () => void): void {
  const close = useEffectEvent(onClose);
  useEffect(() => (isOpen ? onGiveWay(() => close()) : undefined), [isOpen]);
}
