import {
  AlertCircle,
  BadgePercent,
  Heart,
  MessageCircle,
  RefreshCw,
  Search,
  ShoppingBag,
  Sparkles,
  Store,
  UserPlus,
  WifiOff,
  type IconComponent,
} from './firstIcons';
import { tints } from './tints';

export type IllustrationCardLook = { icon: IconComponent; background: string; ink: string };

type Illustration = {
  left: IllustrationCardLook;
  right: IllustrationCardLook;
  front: IllustrationCardLook;
  badge: { icon: IconComponent; color: string; filled: boolean; plus?: boolean };
};

const ORANGE_CARD = { background: '#FFF0E8', ink: tints.orange };
const GREEN_CARD = { background: '#ECFDF3', ink: '#16A34A' };
const FRONT_CARD = { background: '#FFFFFF', ink: '#334155' };

export const STATE_ILLUSTRATIONS = {
  empty: {
    left: { icon: BadgePercent, ...ORANGE_CARD },
    right: { icon: Sparkles, ...GREEN_CARD },
    front: { icon: ShoppingBag, ...FRONT_CARD },
    badge: { icon: Heart, color: tints.orange, filled: true },
  },
  error: {
    left: { icon: WifiOff, background: '#FFF0E8', ink: tints.strongOrange },
    right: { icon: AlertCircle, background: '#FEF2F2', ink: tints.red },
    front: { icon: RefreshCw, ...FRONT_CARD },
    badge: { icon: AlertCircle, color: tints.red, filled: false },
  },
  brands: {
    left: { icon: Store, ...ORANGE_CARD },
    right: { icon: Store, ...GREEN_CARD },
    front: { icon: Store, ...FRONT_CARD },
    badge: { icon: Heart, color: tints.orange, filled: true, plus: true },
  },
  community: {
    left: { icon: MessageCircle, background: '#EEF4FF', ink: '#2563EB' },
    right: { icon: BadgePercent, ...ORANGE_CARD },
    front: { icon: Search, ...FRONT_CARD },
    badge: { icon: UserPlus, color: '#7C3AED', filled: false },
  },
} satisfies Record<string, Illustration>;

export type StateIllustrationVariant = keyof typeof STATE_ILLUSTRATIONS;
