import { useEffect, useEffectEvent } from 'react';

import { onGiveWay } from '@/lib/navigation/giveWay';
import { onHistoryStep } from '@/lib/platform/history-steps';

/** Closes an open sheet or dialog that would hide the screen which a notification, a link or the browser's Back leads to. */
export function useGiveWay(isOpen: boolean, onClose: () => void): void {
  const close = useEffectEvent(onClose);
  useEffect(() => (isOpen ? onGiveWay(() => close()) : undefined), [isOpen]);
  useEffect(() => (isOpen ? onHistoryStep(() => close()) : undefined), [isOpen]);
}
