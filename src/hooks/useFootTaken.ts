import { useEffect } from 'react';
import { create } from 'zustand';

import { changePlace } from '@/lib/navigation/doublePress';

const useOpenCount = create(() => 0);

function changeCount(by: number) {
  useOpenCount.setState((count) => count + by);
  changePlace();
}

/** Tells that an open sheet or dialog has its buttons at the foot of the screen, which toasts then leave free. */
export function useFootTaken(isOpen: boolean): void {
  useEffect(() => {
    if (!isOpen) return;
    changeCount(1);
    return () => changeCount(-1);
  }, [isOpen]);
}

export const useIsFootTaken = (): boolean => useOpenCount((count) => count > 0);
