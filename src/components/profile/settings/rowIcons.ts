import Activity from 'lucide-react-native/icons/activity';
import Bell from 'lucide-react-native/icons/bell';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import Clock from 'lucide-react-native/icons/clock';
import CloudDownload from 'lucide-react-native/icons/cloud-download';
import Flag from 'lucide-react-native/icons/flag';
import Folder from 'lucide-react-native/icons/folder';
import Globe from 'lucide-react-native/icons/globe';
import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import Heart from 'lucide-react-native/icons/heart';
import Inbox from 'lucide-react-native/icons/inbox';
import Info from 'lucide-react-native/icons/info';
import Languages from 'lucide-react-native/icons/languages';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Link from 'lucide-react-native/icons/link';
import Lock from 'lucide-react-native/icons/lock';
import LogIn from 'lucide-react-native/icons/log-in';
import Mail from 'lucide-react-native/icons/mail';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import MessageCircleMore from 'lucide-react-native/icons/message-circle-more';
import MessageSquareMore from 'lucide-react-native/icons/message-square-more';
import Network from 'lucide-react-native/icons/network';
import Palette from 'lucide-react-native/icons/palette';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import Server from 'lucide-react-native/icons/server';
import Shapes from 'lucide-react-native/icons/shapes';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import Trash2 from 'lucide-react-native/icons/trash-2';
import User from 'lucide-react-native/icons/user';

/** The icons that a settings row can have. A new one is a line here. */
export const ROW_ICONS = {
  'chatbox-ellipses-outline': MessageSquareMore,
  'chatbubble-ellipses-outline': MessageCircleMore,
  'chatbubble-outline': MessageCircle,
  'cloud-download-outline': CloudDownload,
  'color-palette-outline': Palette,
  'enter-outline': LogIn,
  'file-tray-full-outline': Inbox,
  'flag-outline': Flag,
  'folder-outline': Folder,
  'git-network-outline': Network,
  'globe-outline': Globe,
  'grid-outline': LayoutGrid,
  'heart-outline': Heart,
  'help-circle-outline': CircleQuestionMark,
  'information-circle-outline': Info,
  'language-outline': Languages,
  'link-outline': Link,
  'lock-closed-outline': Lock,
  'mail-outline': Mail,
  'notifications-outline': Bell,
  'options-outline': SlidersHorizontal,
  'person-outline': User,
  'pulse-outline': Activity,
  'school-outline': GraduationCap,
  'server-outline': Server,
  'shapes-outline': Shapes,
  'sync-circle-outline': RefreshCw,
  'time-outline': Clock,
  'trash-outline': Trash2,
};

export type RowIconName = keyof typeof ROW_ICONS;
