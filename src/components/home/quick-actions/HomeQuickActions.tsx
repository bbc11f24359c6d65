import { type Href, router } from 'expo-router';
import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { prefetchCalendar } from '@/components/calendar/prefetchCalendar';
import { CategoryPill } from '@/components/design-system/CategoryPill';
import { Store } from '@/components/design-system/firstIcons';
import { greys } from '@/components/design-system/greys';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';
import { triggerLightImpact } from '@/lib/platform/haptics';
import type { MarketplaceCapabilities } from '@korvanta/marketplace';

import { HOME_GUTTER } from '../homeLayout';
import { GIVEAWAY_HREF, type QuickActionRoute } from './quickActions';
import { useHomeQuickActions } from './useHomeQuickActions';

export interface QuickActionHandlers {
  onExplore: () => void;
  onViewAllStores: () => void;
}

interface HomeQuickActionsProps extends QuickActionHandlers {
  containerStyle: ComponentProps<typeof Animated.View>['style'];
  onFocus: () => void;
}

function open({ href, params }: QuickActionRoute & { kind: 'push' }, market: MarketplaceCapabilities) {
  if (href === '/blog-calendar') prefetchCalendar();
  if (params) return router.push({ pathname: href, params } as Href);
  if (href !== GIVEAWAY_HREF || market.features.giveaways) return router.push(href as Href);
  import('./openGiveawayPage')
    .then(({ openGiveawayPage }) => openGiveawayPage(market))
    .catch((error) => logger.warn({ context: LOG_CONTEXTS.UI }, 'Failed to open the giveaway page', error));
}

/** The row of shortcuts under the search pill. */
export function HomeQuickActions({
  onExplore,
  onViewAllStores,
  containerStyle,
  onFocus,
}: HomeQuickActionsProps) {
  const t = useTranslations('components.homeQuickActions');
  const actions = useHomeQuickActions();
  const market = useMarketplaceCapabilities();
  if (actions.length === 0) return null;

  function follow(route: QuickActionRoute) {
    triggerLightImpact();
    // The list glides under the finger then: a second tap must not open what passes.
    if (route.kind === 'explore') runWithNavigationLock(onExplore);
    else if (route.kind === 'view_all_stores') onViewAllStores();
    else runWithNavigationLock(() => open(route, market));
  }

  return (
    <Animated.View style={containerStyle} onFocus={onFocus} testID="home-quick-actions-container">
      <ScrollView
        horizontal
        directionalLockEnabled
        showsHorizontalScrollIndicator={false}
        // Its pills are buttons that lead away, which a list of tabs may not hold.
        role="toolbar"
        accessibilityLabel={t('accessibilityLabel')}
        contentContainerStyle={styles.pills}
        testID="home-quick-actions-scroll-view"
      >
        {actions.map(({ id, label, route }, index) => {
          const picksStore = route.kind === 'view_all_stores';
          return (
            <CategoryPill
              key={`${index}-${id}`}
              label={label}
              icon={picksStore && <Store size={16} color={greys.label} />}
              bordered={false}
              accessibilityHint={t(picksStore ? 'viewAllStoresHint' : 'accessibilityHint')}
              onPress={() => follow(route)}
              testID={`home-quick-action-${id}`}
            />
          );
        })}
      </ScrollView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ pills: { alignItems: 'center', gap: 8, paddingHorizontal: HOME_GUTTER } });
