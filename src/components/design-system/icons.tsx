import createIconSet from '@expo/vector-icons/createIconSet';
import Add01Glyph from '@hugeicons/core-free-icons/Add01Icon';
import ArrowDown01Glyph from '@hugeicons/core-free-icons/ArrowDown01Icon';
import ArrowLeft01Glyph from '@hugeicons/core-free-icons/ArrowLeft01Icon';
import ArrowRight01Glyph from '@hugeicons/core-free-icons/ArrowRight01Icon';
import ArrowUp01Glyph from '@hugeicons/core-free-icons/ArrowUp01Icon';
import BookOpen01Glyph from '@hugeicons/core-free-icons/BookOpen01Icon';
import BulbGlyph from '@hugeicons/core-free-icons/BulbIcon';
import Calendar03Glyph from '@hugeicons/core-free-icons/Calendar03Icon';
import CancelCircleGlyph from '@hugeicons/core-free-icons/CancelCircleIcon';
import ChampionGlyph from '@hugeicons/core-free-icons/ChampionIcon';
import CheckmarkCircle01Glyph from '@hugeicons/core-free-icons/CheckmarkCircle01Icon';
import CheckmarkSquare01Glyph from '@hugeicons/core-free-icons/CheckmarkSquare01Icon';
import ClipboardCopyGlyph from '@hugeicons/core-free-icons/ClipboardCopyIcon';
import Compass01Glyph from '@hugeicons/core-free-icons/Compass01Icon';
import Copy01Glyph from '@hugeicons/core-free-icons/Copy01Icon';
import Delete02Glyph from '@hugeicons/core-free-icons/Delete02Icon';
import Edit03Glyph from '@hugeicons/core-free-icons/Edit03Icon';
import FireGlyph from '@hugeicons/core-free-icons/FireIcon';
import FlashGlyph from '@hugeicons/core-free-icons/FlashIcon';
import GiftGlyph from '@hugeicons/core-free-icons/GiftIcon';
import GridGlyph from '@hugeicons/core-free-icons/GridIcon';
import HeartbreakGlyph from '@hugeicons/core-free-icons/HeartbreakIcon';
import HelpCircleGlyph from '@hugeicons/core-free-icons/HelpCircleIcon';
import Home01Glyph from '@hugeicons/core-free-icons/Home01Icon';
import InformationCircleGlyph from '@hugeicons/core-free-icons/InformationCircleIcon';
import Link01Glyph from '@hugeicons/core-free-icons/Link01Icon';
import Loading01Glyph from '@hugeicons/core-free-icons/Loading01Icon';
import Location01Glyph from '@hugeicons/core-free-icons/Location01Icon';
import Message02Glyph from '@hugeicons/core-free-icons/Message02Icon';
import MoreVerticalCircle01Glyph from '@hugeicons/core-free-icons/MoreVerticalCircle01Icon';
import Notification01Glyph from '@hugeicons/core-free-icons/Notification01Icon';
import PlayCircleGlyph from '@hugeicons/core-free-icons/PlayCircleIcon';
import PlayGlyph from '@hugeicons/core-free-icons/PlayIcon';
import ReloadGlyph from '@hugeicons/core-free-icons/ReloadIcon';
import SearchRemoveGlyph from '@hugeicons/core-free-icons/SearchRemoveIcon';
import ShoppingCart01Glyph from '@hugeicons/core-free-icons/ShoppingCart01Icon';
import SortByDown01Glyph from '@hugeicons/core-free-icons/SortByDown01Icon';
import SortByUp01Glyph from '@hugeicons/core-free-icons/SortByUp01Icon';
import SpoonAndForkGlyph from '@hugeicons/core-free-icons/SpoonAndForkIcon';
import StarAward01Glyph from '@hugeicons/core-free-icons/StarAward01Icon';
import StarGlyph from '@hugeicons/core-free-icons/StarIcon';
import ThumbsDownGlyph from '@hugeicons/core-free-icons/ThumbsDownIcon';
import ThumbsUpGlyph from '@hugeicons/core-free-icons/ThumbsUpIcon';
import Ticket01Glyph from '@hugeicons/core-free-icons/Ticket01Icon';
import Touch07Glyph from '@hugeicons/core-free-icons/Touch07Icon';
import UserGroupGlyph from '@hugeicons/core-free-icons/UserGroupIcon';
import ViewGlyph from '@hugeicons/core-free-icons/ViewIcon';
import ViewOffGlyph from '@hugeicons/core-free-icons/ViewOffIcon';
import ChevronsUpDownGlyph from 'lucide-react-native/icons/chevrons-up-down';
import ExternalLinkGlyph from 'lucide-react-native/icons/external-link';
import { memo } from 'react';
import type { ColorValue } from 'react-native';

import { ShareSymbol } from '@/lib/platform/ShareSymbol';

import { Share2 } from './firstIcons';
import { type IconComponent, line, outline } from './iconShapes';
import { POINTER_GLYPH } from './pointerGlyph';

/**
 * The app's icons by name. Each glyph is imported by its own path, for its library holds thousands. The
 * lighter icons of `iconRegistry` share some of the names and are other components.
 */
export * from './firstIcons';

export const ArrowDown = outline(ArrowDown01Glyph);
export const Award = outline(StarAward01Glyph);
export const BellIcon = outline(Notification01Glyph);
export const BellRing = BellIcon;
export const BellRingIcon = BellIcon;
export const BookOpenIcon = outline(BookOpen01Glyph);
export const ArrowDownWideNarrow = outline(SortByDown01Glyph);
export const ArrowUpWideNarrow = outline(SortByUp01Glyph);
export const CalendarDays = outline(Calendar03Glyph);
export const MapPin = outline(Location01Glyph);
export const Users = outline(UserGroupGlyph);
export const Utensils = outline(SpoonAndForkGlyph);
export const CheckCircle = outline(CheckmarkCircle01Glyph);
export const CheckCircleIcon = CheckCircle;
export const ChevronLeft = outline(ArrowLeft01Glyph);
export const ChevronLeftIcon = ChevronLeft;
export const ChevronRight = outline(ArrowRight01Glyph);
export const ChevronRightIcon = ChevronRight;
export const ChevronUpIcon = outline(ArrowUp01Glyph);
export const ChevronsUpDownIcon = line(ChevronsUpDownGlyph);
export const Clipboard = outline(ClipboardCopyGlyph);
export const Compass = outline(Compass01Glyph);
export const Copy = outline(Copy01Glyph);
export const Edit = outline(Edit03Glyph);
export const EditIcon = Edit;
export const EllipsisVerticalIcon = outline(MoreVerticalCircle01Glyph);
export const ExternalLink = line(ExternalLinkGlyph);
export const ExternalLinkIcon = ExternalLink;
export const Eye = outline(ViewGlyph);
export const EyeOffIcon = outline(ViewOffGlyph);
export const FlameIcon = outline(FireGlyph);
export const Gift = outline(GiftGlyph);
export const Grid = outline(GridGlyph);
export const Grid2x2 = Grid;
export const GridIcon = Grid;
export const HeartCrack = outline(HeartbreakGlyph);
export const HelpCircle = outline(HelpCircleGlyph);
export const HelpCircleIcon = HelpCircle;
export const Home = outline(Home01Glyph);
export const Info = outline(InformationCircleGlyph);
export const InfoIcon = Info;
export const LightbulbIcon = outline(BulbGlyph);
export const LinkIcon = outline(Link01Glyph);
export const Loader2Icon = outline(Loading01Glyph);
export const MessageSquare = outline(Message02Glyph);
export const PlayCircle = outline(PlayCircleGlyph);
export const PlayCircleIcon = PlayCircle;
export const Play = outline(PlayGlyph);
export const PlayIcon = Play;
export const Pointer = outline(POINTER_GLYPH);
export const PointingFingerIcon = outline(Touch07Glyph);
export const RotateCcw = outline(ReloadGlyph);
export const SearchX = outline(SearchRemoveGlyph);
export const ShoppingCartIcon = outline(ShoppingCart01Glyph);
export const SquareCheckBig = outline(CheckmarkSquare01Glyph);
export const Star = outline(StarGlyph);
export const StarIcon = Star;
export const ThumbsDown = outline(ThumbsDownGlyph);
export const ThumbsUp = outline(ThumbsUpGlyph);
export const Ticket = outline(Ticket01Glyph);
export const TicketCheck = Ticket;
export const TicketCheckIcon = Ticket;
export const Trash2 = outline(Delete02Glyph);
export const Trophy = outline(ChampionGlyph);
export const PlusIcon = outline(Add01Glyph);
export const XCircle = outline(CancelCircleGlyph);
export const XCircleIcon = XCircle;
export const ZapIcon = outline(FlashGlyph);

type ShareIconProps = { size?: number | string | null; color?: ColorValue | null };
type FontIconProps = { size?: number; color?: string };

/** The icon font's own table names 1,357 glyphs, which would load with every icon. */
const FontIcon = createIconSet(
  { 'bag-handle': 0xf15e, notifications: 0xf475 },
  'ionicons',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
);

export const IOSShareIcon = memo(function IOSShareIcon({ size, color }: ShareIconProps) {
  return <ShareSymbol size={Number(size ?? 24)} color={color ?? '#000'} />;
});

export const ShoppingBagFillIcon = memo(function ShoppingBagFillIcon({
  size = 14,
  color = '#000',
}: FontIconProps) {
  return <FontIcon name="bag-handle" size={size} color={color} />;
});

export const BellFillIcon = memo(function BellFillIcon({ size = 20, color = '#000' }: FontIconProps) {
  return <FontIcon name="notifications" size={size} color={color} />;
});

/** The share icon that people of a platform know. */
export function getPlatformShareIcon(platform: string): IconComponent {
  return platform === 'ios' ? IOSShareIcon : Share2;
}
