import { useEffect, useEffectEvent } from 'react';

import { onGiveWay } from '@/lib/navigation/giveWay';
import { holdPage } from '@/lib/platform/holdPage';

/** Closes an open sheet or dialog that would hide the screen which a notification or a link leads to. */
export function useGiveWay(isOpen: boolean, onClose: () => void): void {
  const close = useEffectEvent(onClose);
  useEffect(() => (isOpen ? onGiveWay(() => close()) : undefined), [isOpen]);
}

/**
 * The browser's Back is for an open sheet or dialog, and as on a phone leaves the page where it is. If the browser leaves
 * it all the same, `onPageLeft` closes what does not belong to the next page.
 */
export function useHeldPage(isOpen: boolean, onBack: () => void, onPageLeft: () => void): void {
  const back = useEffectEvent(onBack);
  const leave = useEffectEvent(onPageLeft);
  useEffect(
    () => (isOpen ? holdPage({ onBack: () => back(), onPageLeft: () => leave() }) : undefined),
    [isOpen],
  );
}
