import TrophyGlyph from '@hugeicons/core-free-icons/ChampionIcon';
import TrendingDownGlyph from '@hugeicons/core-free-icons/ChartDownIcon';
import ChartUpGlyph from '@hugeicons/core-free-icons/ChartUpIcon';
import BadgeCheckGlyph from '@hugeicons/core-free-icons/CheckmarkBadge01Icon';
import ClockGlyph from '@hugeicons/core-free-icons/Clock01Icon';
import CpuGlyph from '@hugeicons/core-free-icons/CpuIcon';
import BadgePercentGlyph from '@hugeicons/core-free-icons/Discount01Icon';
import DollarGlyph from '@hugeicons/core-free-icons/DollarCircleIcon';
import HeartGlyph from '@hugeicons/core-free-icons/FavouriteIcon';
import FlameGlyph from '@hugeicons/core-free-icons/FireIcon';
import ZapGlyph from '@hugeicons/core-free-icons/FlashIcon';
import MegaphoneGlyph from '@hugeicons/core-free-icons/Megaphone01Icon';
import PercentGlyph from '@hugeicons/core-free-icons/PercentIcon';
import ShieldCheckGlyph from '@hugeicons/core-free-icons/SecurityCheckIcon';
import SparklesGlyph from '@hugeicons/core-free-icons/SparklesIcon';
import StarAwardGlyph from '@hugeicons/core-free-icons/StarAward01Icon';
import StarGlyph from '@hugeicons/core-free-icons/StarIcon';
import TagGlyph from '@hugeicons/core-free-icons/Tag01Icon';
import TagsGlyph from '@hugeicons/core-free-icons/TagsIcon';
import CheckGlyph from '@hugeicons/core-free-icons/Tick01Icon';
import TicketGlyph from '@hugeicons/core-free-icons/Ticket01Icon';
import { memo } from 'react';
import { View } from 'react-native';

import { Glyph, type GlyphShapes } from '@/components/design-system/Glyph';
import { lazyPicture } from '@/components/design-system/lazyPicture';

const GLYPHS = new Map<string, GlyphShapes>(
  Object.entries({
    Award: StarAwardGlyph,
    BadgeCheck: BadgeCheckGlyph,
    BadgeDollarSign: DollarGlyph,
    BadgePercent: BadgePercentGlyph,
    ChartUp: ChartUpGlyph,
    Check: CheckGlyph,
    Clock: ClockGlyph,
    Cpu: CpuGlyph,
    Flame: FlameGlyph,
    Heart: HeartGlyph,
    Megaphone: MegaphoneGlyph,
    Percent: PercentGlyph,
    ShieldCheck: ShieldCheckGlyph,
    Sparkles: SparklesGlyph,
    Star: StarGlyph,
    StarAward: StarAwardGlyph,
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

const RareBadgeIcon = lazyPicture(async () => (await import('./RareBadgeIcon')).RareBadgeIcon);

interface BadgeIconProps {
  name: string;
  size: number;
  color: string;
}

export const BadgeIcon = memo(function BadgeIcon({ name, size, color }: BadgeIconProps) {
  if (name === 'ShoppingBag') return <ShoppingBagFillIcon size={size} color={color} />;
  const shapes = GLYPHS.get(name);
  if (shapes) return <Glyph shapes={shapes} size={size} color={color} strokeWidth={2} />;
  return (
    <View style={{ width: size, height: size }}>
      <RareBadgeIcon name={name} size={size} color={color} />
    </View>
  );
});
