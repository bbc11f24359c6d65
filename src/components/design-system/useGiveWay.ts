import { useEffect, useEffectEvent } from 'react';

import { onGiveWay } from '@/lib/navigation/giveWay';
import { holdPage } from '@/lib/platform/hold-page';
import { useRouterStore } from '@/stores/router-store';

const onMove = (listener: (path: string) => void) =>
  useRouterStore.subscribe(({ pathname }, before) => {
    if (pathname !== before.pathname) listener(pathname);
  });

/** Closes an open sheet or dialog that would hide the screen which a notification or a link leads to. */
export function useGiveWay(isOpen: boolean, onClose: () => void): void {
  const close = useEffectEvent(onClose);
  useEffect(() => (isOpen ? onGiveWay(() => close()) : undefined), [isOpen]);
}

/** The browser's Back closes an open sheet or dialog, and as on a phone leaves the page where it is, if it can. */
export function useHeldPage(isOpen: boolean, onClose: () => void): void {
  const close = useEffectEvent(onClose);
  useEffect(() => (isOpen ? holdPage(() => close(), onMove) : undefined), [isOpen]);
}
