import { isTierName, type TierName } from '@korvanta/user-badges';
import { clamp } from '@korvanta/utils/clamp';

export interface TierFlair {
  shineEveryMs: number;
  shineOpacity: number;
  sparkles: number;
}

interface TierMetal {
  accent: string;
  ray: string;
  glow: string;
}

/** From bronze to titanium. */
export const TIER_FLAIR: readonly TierFlair[] = [
  { shineEveryMs: 9000, shineOpacity: 0.35, sparkles: 0 },
  { shineEveryMs: 7000, shineOpacity: 0.45, sparkles: 0 },
  { shineEveryMs: 5200, shineOpacity: 0.6, sparkles: 2 },
  { shineEveryMs: 3800, shineOpacity: 0.75, sparkles: 3 },
  { shineEveryMs: 2600, shineOpacity: 0.9, sparkles: 4 },
];

export const TIER_METAL: Record<TierName, TierMetal> = {
  bronze: { accent: '#B06A32', ray: '#D9915A', glow: '#F0D6BE' },
  silver: { accent: '#8A96A3', ray: '#B9C4CE', glow: '#DFE5EA' },
  gold: { accent: '#D4A017', ray: '#F0C64E', glow: '#F7E4AE' },
  platinum: { accent: '#6E7BA6', ray: '#A3AFD6', glow: '#D9DFF2' },
  titanium: { accent: '#3F4A57', ray: '#7C8B9B', glow: '#CFD7DE' },
};

export const NEUTRAL_METAL: TierMetal = { accent: '#B6BCC6', ray: '#D6DBE1', glow: '#E9EDF1' };

/** The number of taps on a large medallion that throws confetti. */
export const EASTER_EGG_TAPS = 7;

export const tierFlair = (tierIndex: number | null | undefined): TierFlair | null =>
  typeof tierIndex === 'number' ? (TIER_FLAIR[clamp(tierIndex, 0, TIER_FLAIR.length - 1)] ?? null) : null;

export const tierMetal = (tier: string | null | undefined): TierMetal =>
  isTierName(tier) ? TIER_METAL[tier] : NEUTRAL_METAL;
