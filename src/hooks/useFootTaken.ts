import { useEffect } from 'react';
import { create } from 'zustand';

const useOpenCount = create(() => 0);

/** Tells that an open sheet or dialog has its buttons at the foot of the screen, which toasts then leave free. */
export function useFootTaken(isOpen: boolean): void {
  useEffect(() => {
    if (!isOpen) return;
    useOpenCount.setState((count) => count + 1);
    return () => useOpenCount.setState((count) => count - 1);
  }, [isOpen]);
}

export const useIsFootTaken = (): boolean => useOpenCount((count) => count > 0);
