import { usePathname } from 'expo-router';
import { TabList, Tabs, TabSlot, TabTrigger } from 'expo-router/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { later } from '@/components/app-shell/later';
import { RootScreenRedirect } from '@/components/app-shell/RootScreenRedirect';
import { useAuth } from '@/hooks/useAuth';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { hasHomeScreenWidgets } from '@/lib/platform/homeScreenWidgets';
import { TAB_BACK_BEHAVIOR } from '@/lib/platform/tabHistory';
import { useTabTitles } from '@/stores/app-config-store';
import { useTopDealsUnreadStore } from '@/stores/top-deals-unread-store';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import { renderUnfrozenTab } from './renderUnfrozenTab';
import { TabAddresses } from './TabAddresses';
import { TabBarMinimizeProvider } from './tabBarMinimize';
import { TabBarSection } from './TabBarSection';
import { buildTabItems, isClosedTabPath } from './tabs';
import { useTabFlag } from './useTabFlag';

const UnreadCounter = later(async () => (await import('@/components/top-deals/UnreadCounter')).UnreadCounter);
const WidgetSync = later(async () => (await import('@/components/widgets/WidgetSync')).WidgetSync);

/** How many shoppers have left the phone since the app's start. */
function useDepartures(): number {
  const userId = useAuth().user?.id;
  const [{ last, count }, setDepartures] = useState({ last: userId, count: 0 });
  if (last !== userId) setDepartures({ last: userId, count: last ? count + 1 : count });
  return count;
}

/** The tabs of the market, and the bar that switches between them. */
export function TabLayout() {
  const { features } = useMarketplaceCapabilities();
  const remoteTitles = useTabTitles();
  const isDiscoverChanged = useTabFlag(FEATURE_FLAG_KEYS.DISCOVER_CHANGES);
  const isCommunityOn = useTabFlag(FEATURE_FLAG_KEYS.COMMUNITY);
  const unreadTopDeals = useTopDealsUnreadStore((state) => state.count);
  const t = useTranslations('components.layout.tabs');
  const tQuickActions = useTranslations('components.homeQuickActions');
  const pathname = usePathname();
  const { sideNavigation } = useWindowContentLayout();
  const departures = useDepartures();

  const items = buildTabItems({
    features,
    remoteTitles,
    isDiscoverChanged,
    isCommunityOn,
    unreadTopDeals,
    t,
    exploreLabel: tQuickActions('explore'),
  });
  if (isClosedTabPath(pathname, features))
    return <RootScreenRedirect name="(tabs)" params={{ screen: items[0]!.name }} />;
  return (
    <TabBarMinimizeProvider>
      <TabAddresses>
        <Tabs options={{ backBehavior: TAB_BACK_BEHAVIOR }} style={styles.tabs}>
          {/* Drawn over the screens, but before them in reading order: no keyboard gets past an endless feed. */}
          <TabBarSection
            items={items}
            pathname={pathname}
            variant={sideNavigation ? 'duo' : 'classic'}
            hidden={pathname === '/blog/content'}
          />
          {/* What a shopper has typed and chosen on the tabs leaves with them. */}
          <TabSlot key={departures} renderFn={renderUnfrozenTab} style={styles.slot} />
          {/* Never seen: it tells the navigator its routes, also those without a button. */}
          <TabList style={styles.routes}>
            {items.map(({ name, href }) => (
              <TabTrigger key={name} name={name} href={href} />
            ))}
            {/* The navigator begins with it in every market. */}
            {!features.explore && <TabTrigger name="home" href="/(tabs)/home" />}
            {features.top_deals && <TabTrigger name="hot" href="/(tabs)/hot" />}
            {features.collections && <TabTrigger name="collections" href="/(tabs)/collections" />}
          </TabList>
        </Tabs>
      </TabAddresses>
      <UnreadCounter />
      {hasHomeScreenWidgets && <WidgetSync />}
    </TabBarMinimizeProvider>
  );
}

const styles = StyleSheet.create({
  tabs: { flex: 1 },
  // By itself the slot grows with its content, and a tab's list would have nothing to scroll in.
  slot: { flexShrink: 1, flexBasis: 0 },
  routes: { display: 'none' },
});
