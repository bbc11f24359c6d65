import { create } from 'zustand';

interface PendingAuthTarget {
  /** The path to open once the shopper has signed in. */
  target: string | null;
  setAt: number;
}

interface PendingAuthTargetStore extends PendingAuthTarget {
  setPendingAuthTarget: (target: string) => void;
  clearPendingAuthTarget: () => void;
}

const FRESH_FOR_MS = 10 * 60 * 1000;

export const usePendingAuthTargetStore = create<PendingAuthTargetStore>((set) => ({
  target: null,
  setAt: 0,
  setPendingAuthTarget: (target) => set({ target, setAt: Date.now() }),
  clearPendingAuthTarget: () => set({ target: null, setAt: 0 }),
}));

export const getFreshPendingAuthTarget = ({ target, setAt }: PendingAuthTarget): string | null =>
  Date.now() - setAt <= FRESH_FOR_MS ? target : null;
