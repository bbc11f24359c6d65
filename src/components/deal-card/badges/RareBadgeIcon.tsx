import CakeSliceGlyph from '@hugeicons/core-free-icons/CakeSliceIcon';
import CandyGlyph from '@hugeicons/core-free-icons/CandyIcon';
import CherryGlyph from '@hugeicons/core-free-icons/CherryIcon';
import CrownGlyph from '@hugeicons/core-free-icons/CrownIcon';
import DiamondGlyph from '@hugeicons/core-free-icons/Diamond02Icon';
import GiftGlyph from '@hugeicons/core-free-icons/GiftIcon';
import MoonGlyph from '@hugeicons/core-free-icons/Moon02Icon';
import PartyGlyph from '@hugeicons/core-free-icons/PartyIcon';
import PineTreeGlyph from '@hugeicons/core-free-icons/PineTreeIcon';
import RocketGlyph from '@hugeicons/core-free-icons/Rocket01Icon';
import SnowGlyph from '@hugeicons/core-free-icons/SnowIcon';
import SunGlyph from '@hugeicons/core-free-icons/Sun03Icon';

import { Glyph, type GlyphShapes } from '@/components/design-system/Glyph';
import { LOG_CONTEXTS, logger } from '@/lib/logger';

const GLYPHS = new Map<string, GlyphShapes>(
  Object.entries({
    CakeSlice: CakeSliceGlyph,
    Candy: CandyGlyph,
    Cherry: CherryGlyph,
    Crown: CrownGlyph,
    Diamond: DiamondGlyph,
    Gift: GiftGlyph,
    Moon: MoonGlyph,
    Party: PartyGlyph,
    PineTree: PineTreeGlyph,
    Rocket: RocketGlyph,
    Snow: SnowGlyph,
    Sun: SunGlyph,
  }),
);

/** The icons of seasons and occasions, which the start does without. */
export function RareBadgeIcon({ name, size, color }: { name: string; size: number; color: string }) {
  const shapes = GLYPHS.get(name);
  if (shapes) return <Glyph shapes={shapes} size={size} color={color} strokeWidth={2} />;
  logger.warn({ context: LOG_CONTEXTS.UI }, `[BadgeIcon.native] Icon not found: ${name}`);
  return null;
}
