import TopDealsOutline from '@hugeicons/core-free-icons/ChampionIcon';
import DiscoverOutline from '@hugeicons/core-free-icons/DiscoverCircleIcon';
import NewsOutline from '@hugeicons/core-free-icons/News01Icon';
import NameBrandOutline from '@hugeicons/core-free-icons/Store01Icon';
import CommunityOutline from '@hugeicons/core-free-icons/UserGroupIcon';
import ProfileOutline from '@hugeicons/core-free-icons/UserIcon';
import { HugeiconsIcon, type HugeiconsProps } from '@hugeicons/react-native';
import type { ComponentType, ReactNode } from 'react';
import { View } from 'react-native';

import { Colors } from '@/components/design-system/layout/Colors';

import { ACTIVE_TAB_TINT } from './tabBarMetrics';
import {
  CommunityTabIcon,
  DiscoverTabIcon,
  NameBrandTabIcon,
  NewsTabIcon,
  ProfileTabIcon,
  TopDealsTabIcon,
} from './TabIcons';
import { TopDealsUnreadBadge } from './TopDealsUnreadBadge';

export type RenderTabIcon = (look: { tint: string; size: number }) => ReactNode;

/** The selected look is the tab's own drawing in the brand's colour, the other one an outline in the bar's tint. */
function tabIcon(
  Drawing: ComponentType<{ color: string; size: number }>,
  outline: HugeiconsProps['icon'],
  extra?: ReactNode,
): RenderTabIcon {
  return function renderTabIcon({ tint, size }) {
    const isSelected = tint.toLowerCase() === ACTIVE_TAB_TINT;
    return (
      <View>
        {isSelected ? (
          <Drawing color={Colors.light.tint} size={size} />
        ) : (
          <HugeiconsIcon icon={outline} color={tint} size={size} />
        )}
        {extra}
      </View>
    );
  };
}

export const TAB_ICONS = {
  home: tabIcon(DiscoverTabIcon, DiscoverOutline),
  community: tabIcon(CommunityTabIcon, CommunityOutline),
  news: tabIcon(NewsTabIcon, NewsOutline),
  top: tabIcon(TopDealsTabIcon, TopDealsOutline, <TopDealsUnreadBadge />),
  nameBrand: tabIcon(NameBrandTabIcon, NameBrandOutline),
  profile: tabIcon(ProfileTabIcon, ProfileOutline),
};
