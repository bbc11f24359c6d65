import {
  CELEBRATION_HERO_SIZE,
  CELEBRATION_RAYS_SIZE,
} from '@/components/design-system/popup/celebration-hero';

import { SunburstRays } from '../SunburstRays';
import { tierMetal } from '../tierArt';

/** The rays behind a large medallion, in the metal of its tier. */
export function TierRays({ tier, active }: { tier: string | null; active: boolean }) {
  const { ray, glow } = tierMetal(tier);
  return (
    <SunburstRays
      size={CELEBRATION_RAYS_SIZE}
      hostSize={CELEBRATION_HERO_SIZE}
      color={ray}
      glow={glow}
      active={active}
    />
  );
}
