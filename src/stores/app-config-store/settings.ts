import { isText } from '@korvanta/utils/texts';

import { type AppIconConfig, DEFAULT_APP_ICON_CONFIG } from './appIconConfig';
import { type HomeQuickActionsConfig, isHomeQuickActionsConfig } from './homeQuickActionsConfig';
import { isListOf, isNumber, isOptionalTextOrNull, isRecord, isTextOrNull } from './shapes';

interface LogoConfig {
  /** Null keeps the built-in logo. */
  imageUrl: string | null;
}

interface TabTitle {
  /** Null, or nothing, keeps the tab's own label and icon. */
  title: string | null;
  icon: string | null;
}

export interface TabTitlesConfig {
  home: TabTitle;
  blog?: TabTitle;
  hot: TabTitle;
  'name-brand-deals': TabTitle;
  'promo-codes'?: TabTitle;
  profile: TabTitle;
}

export interface GiveawayWinner {
  name: string;
  profilePictureUrl: string | null;
  winDate: string;
  prize: string | null;
}

const GIVEAWAY_TEXTS = [
  'drawDate',
  'startDate',
  'activeText',
  'expiredText',
  'title',
  'description',
  'imageUrl',
  'badgeText',
  'previousWinner',
  'prizeName',
  'prizeImageUrl',
] as const;

export type GiveawayConfig = Record<(typeof GIVEAWAY_TEXTS)[number], string | null> & {
  /** The picture for shoppers who read Spanish, as stored: what is no text must not cost the whole giveaway. */
  imageUrlEs?: unknown;
  termsAndConditions?: string | null;
  showInterstitial: boolean | null;
  recentWinners: readonly GiveawayWinner[] | null;
};

export interface SpinWheelSegment {
  label: string;
  color: string;
  textColor: string;
  /** Entries that the segment wins. */
  value: number;
  probability: number;
}

interface SpinWheelConfig {
  segments: readonly SpinWheelSegment[];
}

/** What the team can steer, by its key in the backend's table. */
export interface AppSettings {
  logo_variant: LogoConfig;
  tab_titles: TabTitlesConfig;
  giveaway: GiveawayConfig;
  spin_wheel_segments: SpinWheelConfig;
  home_quick_actions: HomeQuickActionsConfig;
  app_icon: AppIconConfig;
}

export type AppSettingKey = keyof AppSettings;

const isTabTitle = (value: unknown) =>
  isRecord(value) && isTextOrNull(value.title) && isTextOrNull(value.icon);

const isWinner = (value: unknown) =>
  isRecord(value) &&
  isText(value.name) &&
  isTextOrNull(value.profilePictureUrl) &&
  isText(value.winDate) &&
  isTextOrNull(value.prize);

const isSegment = (value: unknown) =>
  isRecord(value) &&
  [value.label, value.color, value.textColor].every(isText) &&
  [value.value, value.probability].every(isNumber);

/** Whether a row's data can be handed to the screens that ask for it. */
export const SETTING_CHECKS: Readonly<Record<AppSettingKey, (data: Record<string, unknown>) => boolean>> = {
  logo_variant: ({ imageUrl }) => isTextOrNull(imageUrl),
  tab_titles: (titles) =>
    ['home', 'hot', 'name-brand-deals', 'profile'].every((tab) => isTabTitle(titles[tab])) &&
    ['blog', 'promo-codes'].every((tab) => !(tab in titles) || isTabTitle(titles[tab])),
  giveaway: (data) =>
    GIVEAWAY_TEXTS.every((name) => isTextOrNull(data[name])) &&
    isOptionalTextOrNull(data.termsAndConditions) &&
    (data.showInterstitial === null || typeof data.showInterstitial === 'boolean') &&
    (data.recentWinners === null || isListOf(data.recentWinners, isWinner)),
  spin_wheel_segments: ({ segments }) => isListOf(segments, isSegment),
  home_quick_actions: isHomeQuickActionsConfig,
  // Whoever applies the icon passes over what it doesn't know.
  app_icon: () => true,
};

const OWN_TITLE: TabTitle = { title: null, icon: null };

const segment = (
  label: string,
  color: string,
  value: number,
  probability: number,
  textColor = '#FFFFFF',
) => ({
  label,
  color,
  textColor,
  value,
  probability,
});

/** What holds while the backend says nothing usable. The home feed has quick actions of its own. */
export const DEFAULT_SETTINGS: Readonly<Omit<AppSettings, 'home_quick_actions'>> = {
  logo_variant: { imageUrl: null },
  tab_titles: {
    home: OWN_TITLE,
    blog: OWN_TITLE,
    hot: OWN_TITLE,
    'name-brand-deals': OWN_TITLE,
    'promo-codes': OWN_TITLE,
    profile: OWN_TITLE,
  },
  giveaway: {
    drawDate: null,
    startDate: null,
    activeText: null,
    expiredText: null,
    title: null,
    description: null,
    imageUrl: null,
    imageUrlEs: null,
    badgeText: null,
    previousWinner: null,
    prizeName: null,
    prizeImageUrl: null,
    termsAndConditions: null,
    showInterstitial: null,
    recentWinners: null,
  },
  spin_wheel_segments: {
    segments: [
      segment('Try Again', '#EF4444', 0, 0.345),
      segment('1 Entry', '#3B82F6', 1, 0.1),
      segment('Try Again', '#8B5CF6', 0, 0.345),
      segment('1 Entry', '#10B981', 1, 0.1),
      segment('Try Again', '#F59E0B', 0, 0.345),
      segment('1 Entry', '#06B6D4', 1, 0.1),
      segment('Try Again', '#EC4899', 0, 0.345),
      segment('10 Entries', '#FFD700', 10, 0.01, '#000000'),
    ],
  },
  app_icon: DEFAULT_APP_ICON_CONFIG,
};
