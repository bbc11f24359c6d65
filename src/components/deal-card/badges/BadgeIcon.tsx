import CakeSliceGlyph from '@hugeicons/core-free-icons/CakeSliceIcon';
import CandyGlyph from '@hugeicons/core-free-icons/CandyIcon';
import TrophyGlyph from '@hugeicons/core-free-icons/ChampionIcon';
import TrendingDownGlyph from '@hugeicons/core-free-icons/ChartDownIcon';
import ChartUpGlyph from '@hugeicons/core-free-icons/ChartUpIcon';
import BadgeCheckGlyph from '@hugeicons/core-free-icons/CheckmarkBadge01Icon';
import CherryGlyph from '@hugeicons/core-free-icons/CherryIcon';
import ClockGlyph from '@hugeicons/core-free-icons/Clock01Icon';
import CpuGlyph from '@hugeicons/core-free-icons/CpuIcon';
import CrownGlyph from '@hugeicons/core-free-icons/CrownIcon';
import DiamondGlyph from '@hugeicons/core-free-icons/Diamond02Icon';
import BadgePercentGlyph from '@hugeicons/core-free-icons/Discount01Icon';
import DollarGlyph from '@hugeicons/core-free-icons/DollarCircleIcon';
import HeartGlyph from '@hugeicons/core-free-icons/FavouriteIcon';
import FlameGlyph from '@hugeicons/core-free-icons/FireIcon';
import ZapGlyph from '@hugeicons/core-free-icons/FlashIcon';
import GiftGlyph from '@hugeicons/core-free-icons/GiftIcon';
import MegaphoneGlyph from '@hugeicons/core-free-icons/Megaphone01Icon';
import MoonGlyph from '@hugeicons/core-free-icons/Moon02Icon';
import PartyGlyph from '@hugeicons/core-free-icons/PartyIcon';
import PercentGlyph from '@hugeicons/core-free-icons/PercentIcon';
import PineTreeGlyph from '@hugeicons/core-free-icons/PineTreeIcon';
import RocketGlyph from '@hugeicons/core-free-icons/Rocket01Icon';
import ShieldCheckGlyph from '@hugeicons/core-free-icons/SecurityCheckIcon';
import SnowGlyph from '@hugeicons/core-free-icons/SnowIcon';
import SparklesGlyph from '@hugeicons/core-free-icons/SparklesIcon';
import StarAwardGlyph from '@hugeicons/core-free-icons/StarAward01Icon';
import StarGlyph from '@hugeicons/core-free-icons/StarIcon';
import SunGlyph from '@hugeicons/core-free-icons/Sun03Icon';
import TagGlyph from '@hugeicons/core-free-icons/Tag01Icon';
import TagsGlyph from '@hugeicons/core-free-icons/TagsIcon';
import CheckGlyph from '@hugeicons/core-free-icons/Tick01Icon';
import TicketGlyph from '@hugeicons/core-free-icons/Ticket01Icon';
import { memo } from 'react';

import { Glyph, type GlyphShapes } from '@/components/design-system/Glyph';
import { lazyPicture } from '@/components/design-system/lazyPicture';
import { LOG_CONTEXTS, logger } from '@/lib/logger';

const GLYPHS = new Map<string, GlyphShapes>(
  Object.entries({
    Award: StarAwardGlyph,
    BadgeCheck: BadgeCheckGlyph,
    BadgeDollarSign: DollarGlyph,
    BadgePercent: BadgePercentGlyph,
    CakeSlice: CakeSliceGlyph,
    Candy: CandyGlyph,
    ChartUp: ChartUpGlyph,
    Check: CheckGlyph,
    Cherry: CherryGlyph,
    Clock: ClockGlyph,
    Cpu: CpuGlyph,
    Crown: CrownGlyph,
    Diamond: DiamondGlyph,
    Flame: FlameGlyph,
    Gift: GiftGlyph,
    Heart: HeartGlyph,
    Megaphone: MegaphoneGlyph,
    Moon: MoonGlyph,
    Party: PartyGlyph,
    Percent: PercentGlyph,
    PineTree: PineTreeGlyph,
    Rocket: RocketGlyph,
    ShieldCheck: ShieldCheckGlyph,
    Snow: SnowGlyph,
    Sparkles: SparklesGlyph,
    Star: StarGlyph,
    StarAward: StarAwardGlyph,
    Sun: SunGlyph,
    Tag: TagGlyph,
    Tags: TagsGlyph,
    Ticket: TicketGlyph,
    TicketSlash: TicketGlyph,
    TrendingDown: TrendingDownGlyph,
    Trophy: TrophyGlyph,
    Zap: ZapGlyph,
  }),
);

/** "badge-check", as tables spell it, is "BadgeCheck". */
export const badgeIconName = (words: string): string =>
  words.toLowerCase().replace(/(?:^|-)(.)/g, (_, first: string) => first.toUpperCase());

/** Few badges have it, and it brings a font along. */
const ShoppingBagFillIcon = lazyPicture(
  async () => (await import('@/components/design-system/icons')).ShoppingBagFillIcon,
);

interface BadgeIconProps {
  name: string;
  size: number;
  color: string;
}

export const BadgeIcon = memo(function BadgeIcon({ name, size, color }: BadgeIconProps) {
  if (name === 'ShoppingBag') return <ShoppingBagFillIcon size={size} color={color} />;
  const shapes = GLYPHS.get(name);
  if (shapes) return <Glyph shapes={shapes} size={size} color={color} strokeWidth={2} />;
  logger.warn({ context: LOG_CONTEXTS.UI }, `[BadgeIcon.native] Icon not found: ${name}`);
  return null;
});
