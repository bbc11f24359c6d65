import type { TabTitlesConfig } from '@/stores/app-config-store';
import type { MarketplaceFeature, MarketplaceFeatures } from '@korvanta/marketplace';

import { TAB_ICONS, type RenderTabIcon } from './renderTabIcon';

/** One entry of the tab bar. */
export interface TabBarItem {
  name: TabName;
  href: `/(tabs)/${TabName}`;
  label: string;
  renderIcon?: RenderTabIcon;
  testID: string;
  accessibilityLabel?: string;
}

export type TabName = 'home' | 'blog' | 'top' | 'name-brand-deals' | 'profile';

export interface TabListInput {
  features: MarketplaceFeatures;
  /** Titles that the team has set from afar. The top-deals tab goes by "hot" there. */
  remoteTitles: TabTitlesConfig;
  /** Whether the feature flags "discover-changes" and "community-v2" are on. */
  isDiscoverChanged: boolean;
  isCommunityOn: boolean;
  unreadTopDeals: number;
  /** Translates in "components.layout.tabs". */
  t: (key: string, values?: Record<string, number>) => string;
  exploreLabel: string;
}

const TAB_FEATURES: Readonly<Record<TabName, MarketplaceFeature | undefined>> = {
  home: 'explore',
  blog: 'collections',
  top: 'top_deals',
  'name-brand-deals': 'name_brand',
  profile: undefined,
};

export const TAB_NAMES = Object.keys(TAB_FEATURES) as TabName[];

/** The tabs of a market in their fixed order, each with its name for this shopper. */
export function buildTabItems(input: TabListInput): TabBarItem[] {
  const { features, isCommunityOn, t } = input;
  const labels = tabLabels(input);
  const icons: Record<TabName, RenderTabIcon> = {
    home: TAB_ICONS.home,
    blog: isCommunityOn ? TAB_ICONS.community : TAB_ICONS.news,
    top: TAB_ICONS.top,
    'name-brand-deals': TAB_ICONS.nameBrand,
    profile: TAB_ICONS.profile,
  };
  const isShown = (name: TabName) => {
    const feature = TAB_FEATURES[name];
    return !feature || features[feature];
  };
  return TAB_NAMES.filter(isShown).map((name) => ({
    name,
    href: `/(tabs)/${name}`,
    label: labels[name],
    renderIcon: icons[name],
    testID: `${name}-tab`,
    ...(name === 'top' &&
      input.unreadTopDeals > 0 && {
        accessibilityLabel: `${labels.top}, ${t('topDealsBadgeA11y', { count: input.unreadTopDeals })}`,
      }),
  }));
}

function tabLabels({
  features,
  remoteTitles,
  isDiscoverChanged,
  isCommunityOn,
  t,
  exploreLabel,
}: TabListInput): Record<TabName, string> {
  const remote = (key: keyof TabTitlesConfig) => remoteTitles[key]?.title ?? undefined;
  const blog = isCommunityOn ? (remote('blog') ?? t('community')) : t('dealNews');
  const top = remote('hot') ?? t('hot');
  if (!features.curated_collections) {
    return { home: exploreLabel, blog, top, 'name-brand-deals': t('nameBrand'), profile: t('profile') };
  }
  return {
    home: remote('home') ?? t(isDiscoverChanged ? 'home' : 'discover'),
    blog,
    top,
    'name-brand-deals': remote('name-brand-deals') ?? t(isDiscoverChanged ? 'discover' : 'nameBrand'),
    profile: remote('profile') ?? t('profile'),
  };
}

/** Whether a path of the tabs belongs to a feature that the market lacks. */
export function isClosedTabPath(path: string, features: MarketplaceFeatures): boolean {
  return (
    (!features.explore && path === '/home') ||
    (!features.name_brand && path === '/name-brand-deals') ||
    (!features.collections && path.startsWith('/blog')) ||
    (!features.curated_collections && path.includes('/collections')) ||
    (!features.top_deals && (path === '/top' || path === '/hot')) ||
    (!features.promo_codes && path.includes('/promo-codes'))
  );
}
