import { create } from 'zustand';

import type { SessionCounts } from '@korvanta/interstitials/placement';
import type { InterstitialType, SectionKey } from '@korvanta/interstitials/rules';

interface InterstitialSessionState {
  counts: Partial<Record<SectionKey, SessionCounts>>;
  getCounts(section: SectionKey): SessionCounts;
  getCount(section: SectionKey, type: InterstitialType): number;
  setCount(section: SectionKey, type: InterstitialType, count: number): void;
  increment(section: SectionKey, type: InterstitialType): void;
  decrement(section: SectionKey, type: InterstitialType): void;
  resetSection(section: SectionKey): void;
  reset(): void;
}

const NONE: SessionCounts = {};

/** How many cards of each kind the shopper has seen between deals since the app started. */
export const useInterstitialSessionStore = create<InterstitialSessionState>()((set, get) => ({
  counts: {},
  getCounts: (section) => get().counts[section] ?? NONE,
  getCount: (section, type) => get().getCounts(section)[type] ?? 0,
  setCount: (section, type, count) =>
    set(({ counts }) => ({
      counts: { ...counts, [section]: { ...counts[section], [type]: Math.max(0, count) } },
    })),
  increment: (section, type) => get().setCount(section, type, get().getCount(section, type) + 1),
  decrement: (section, type) => get().setCount(section, type, get().getCount(section, type) - 1),
  resetSection: (section) => set(({ counts: { [section]: _forgotten, ...counts } }) => ({ counts })),
  reset: () => set({ counts: {} }),
}));
