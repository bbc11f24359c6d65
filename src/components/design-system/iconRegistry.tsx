import AnalyticsDownGlyph from '@hugeicons/core-free-icons/AnalyticsDownIcon';
import Award01Glyph from '@hugeicons/core-free-icons/Award01Icon';
import ChampionGlyph from '@hugeicons/core-free-icons/ChampionIcon';
import Clock01Glyph from '@hugeicons/core-free-icons/Clock01Icon';
import DiscountGlyph from '@hugeicons/core-free-icons/DiscountIcon';
import DollarCircleGlyph from '@hugeicons/core-free-icons/DollarCircleIcon';
import FavouriteGlyph from '@hugeicons/core-free-icons/FavouriteIcon';
import FireGlyph from '@hugeicons/core-free-icons/FireIcon';
import FlashGlyph from '@hugeicons/core-free-icons/FlashIcon';
import PercentGlyph from '@hugeicons/core-free-icons/PercentIcon';
import RulerGlyph from '@hugeicons/core-free-icons/RulerIcon';
import ShoppingBag01Glyph from '@hugeicons/core-free-icons/ShoppingBag01Icon';
import StarAward01Glyph from '@hugeicons/core-free-icons/StarAward01Icon';
import StarGlyph from '@hugeicons/core-free-icons/StarIcon';
import Tag01Glyph from '@hugeicons/core-free-icons/Tag01Icon';
import Tick01Glyph from '@hugeicons/core-free-icons/Tick01Icon';
import Ticket01Glyph from '@hugeicons/core-free-icons/Ticket01Icon';
import { HugeiconsIcon, type HugeiconsProps } from '@hugeicons/react-native';

import './steadyIcons';

/** Glyphs that are asked for by a name; their look is the caller's, down to the stroke. */
const REGISTRY = {
  Trophy: ChampionGlyph,
  Heart: FavouriteGlyph,
  Check: Tick01Glyph,
  Tag: Tag01Glyph,
  Zap: FlashGlyph,
  TicketSlash: Ticket01Glyph,
  Ticket: Ticket01Glyph,
  Percent: PercentGlyph,
  BadgePercent: DiscountGlyph,
  BadgeDollarSign: DollarCircleGlyph,
  Star: StarGlyph,
  TrendingDown: AnalyticsDownGlyph,
  Flame: FireGlyph,
  Award: Award01Glyph,
  StarAward: StarAward01Glyph,
  ShoppingBag: ShoppingBag01Glyph,
  Clock: Clock01Glyph,
  Ruler: RulerGlyph,
} satisfies Record<string, HugeiconsProps['icon']>;

type IconName = keyof typeof REGISTRY;

type LookProps = { size?: number; color?: HugeiconsProps['color']; strokeWidth?: number };

/** A glyph by its name; a name that is not registered draws nothing. */
export function Icon({
  name,
  size = 24,
  color,
  strokeWidth,
}: LookProps & { name: IconName | (string & {}) }) {
  if (!Object.hasOwn(REGISTRY, name)) return null;
  return (
    <HugeiconsIcon icon={REGISTRY[name as IconName]} size={size} color={color} strokeWidth={strokeWidth} />
  );
}

function named(name: IconName) {
  return function NamedIcon({
    size = 24,
    color,
    strokeWidth,
    fill,
  }: LookProps & { fill?: HugeiconsProps['fill'] }) {
    return (
      <HugeiconsIcon
        icon={REGISTRY[name]}
        size={size}
        color={color}
        strokeWidth={strokeWidth}
        {...(fill ? { fill } : null)}
      />
    );
  };
}

export const Heart = named('Heart');
export const Trophy = named('Trophy');
export const Check = named('Check');
export const Tag = named('Tag');
export const Zap = named('Zap');
export const TicketSlash = named('TicketSlash');
export const Percent = named('Percent');
export const BadgeDollarSign = named('BadgeDollarSign');
export const BadgePercent = named('BadgePercent');
export const Star = named('Star');
export const TrendingDown = named('TrendingDown');
export const Flame = named('Flame');
export const Award = named('Award');
export const StarAward = named('StarAward');
export const ShoppingBag = named('ShoppingBag');
export const Clock = named('Clock');
