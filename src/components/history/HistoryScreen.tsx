import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { DealCardSkeleton } from '@/components/deal-card/DealCardSkeleton';
import { ProductCard } from '@/components/deal-card/ProductCard';
import { getProductCardPresetLayout } from '@/components/deal-card/productCardPresets';
import { AppText } from '@/components/design-system/AppText';
import { DealsError } from '@/components/design-system/empty-states/DealsError';
import { greys } from '@/components/design-system/greys';
import { Clock, EyeOffIcon } from '@/components/design-system/icons';
import { AnimatedFlashList } from '@/components/design-system/layout/AnimatedFlashList';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import {
  FavoritesScreenHeader,
  type HeaderScrollProps,
  useHeaderScroll,
} from '@/components/favorites/FavoritesScreenHeader';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useUserHistoryQuery } from '@/hooks/useUserHistoryQuery';
import type { UserHistoryKind } from '@/lib/history/historyPages';
import { goBackOr } from '@/lib/navigation/moves';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

const SHOWN_DEALS = 60;
const SIDE_MARGIN = 16;
const COLUMN_GAP = 12;
const ROW_GAP = 16;
const CARD = getProductCardPresetLayout('grid');
const NO_ANCHOR = { disabled: true };

const goBack = () => goBackOr('/');
const keyOf = (deal: ProductDeal) => `history-${deal.deal_hash || deal.asin}`;

/** The deals that the shopper, or a guest on this device, has viewed or skipped. */
export function HistoryScreen() {
  const t = useTranslations('components.pages.history');
  const { track } = useAnalytics();
  const { scrollY, scrollProps } = useHeaderScroll();
  const [tab, setTab] = useState<UserHistoryKind>('recentlyViewed');

  function chooseTab(chosen: UserHistoryKind) {
    scrollY.set(0);
    setTab(chosen);
    void track('viewed_history_tab', { tab: chosen });
  }

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <FavoritesScreenHeader<UserHistoryKind>
        title={t('title')}
        onBack={goBack}
        tabs={[
          { value: 'recentlyViewed', label: t('tabs.recentlyViewed'), icon: Clock },
          { value: 'skipped', label: t('tabs.skipped'), icon: EyeOffIcon },
        ]}
        activeTab={tab}
        onTabChange={chooseTab}
        scrollY={scrollY}
      />
      <HistoryGrid key={tab} kind={tab} scrollProps={scrollProps} />
    </SafeAreaView>
  );
}

function HistoryGrid({ kind, scrollProps }: { kind: UserHistoryKind; scrollProps: HeaderScrollProps }) {
  const t = useTranslations('components.pages.history');
  const { deals, isLoading, hasFailed, refetch } = useUserHistoryQuery(kind, SHOWN_DEALS);
  const insets = useSafeAreaInsets();
  const room = useWindowDimensions().width - insets.left - insets.right - 2 * SIDE_MARGIN - COLUMN_GAP;
  const width = Math.max(1, Math.floor(room / 2));
  const getSource = () => `history_${kind}`;

  if (isLoading) {
    return (
      <View style={styles.placeholders}>
        {Array.from({ length: 6 }, (_, place) => (
          <DealCardSkeleton
            key={place}
            width={width}
            height={CARD.height}
            imageHeightRatio={CARD.imageHeightRatio}
          />
        ))}
      </View>
    );
  }
  if (hasFailed) return <DealsError handleRefresh={() => void refetch()} />;
  if (deals.length === 0) {
    return (
      <View style={styles.empty}>
        <AppText style={styles.emptyText}>{t(`empty.${kind}`)}</AppText>
      </View>
    );
  }
  return (
    <AnimatedFlashList
      {...scrollProps}
      data={deals}
      numColumns={2}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => (
        <View style={index % 2 === 0 ? styles.left : styles.right}>
          <ProductCard preset="grid" deal={item} width={width} getAnalyticsSource={getSource} />
        </View>
      )}
      maintainVisibleContentPosition={NO_ANCHOR}
      contentContainerStyle={{ paddingTop: 8, paddingBottom: insets.bottom + 32 }}
      testID="history-deals"
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  placeholders: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    columnGap: COLUMN_GAP,
    rowGap: ROW_GAP,
    paddingTop: 8,
    paddingHorizontal: SIDE_MARGIN,
    overflow: 'hidden',
  },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  emptyText: { textAlign: 'center', color: greys.muted },
  left: { alignItems: 'flex-start', paddingLeft: SIDE_MARGIN, paddingBottom: ROW_GAP },
  right: { alignItems: 'flex-end', paddingRight: SIDE_MARGIN, paddingBottom: ROW_GAP },
});
