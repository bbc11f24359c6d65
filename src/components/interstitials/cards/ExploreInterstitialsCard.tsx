import { PixelRatio, Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { ChevronRight, FlameIcon } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { pushOnce } from '@/lib/navigation/moves';
import { triggerSelection } from '@/lib/platform/haptics';
import { getCollectionSlugForCategory } from '@korvanta/interstitials/hotCollections';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { getAmazonImageUrl } from '@korvanta/utils/deals/retailerImages';

import { WarmPanel } from './WarmPanel';

const HEADING = 'Deals Hot Right Now';
const PLACES = [0, 1, 2, 3];

/** Four hot deals of the feed's category, which lead into the top tab. */
export function ExploreInterstitialsCard({
  preloadedItems,
  category,
}: {
  preloadedItems: readonly ProductDeal[];
  category: string;
}) {
  const t = useTranslations('components.interstitialCards');
  const slug = getCollectionSlugForCategory(category, useSelectedMarket());
  const deals = preloadedItems.filter((deal) => deal.id || deal.asin).slice(0, PLACES.length);

  function open(deal: ProductDeal | undefined, place: number) {
    const params = {
      category: slug,
      dealHash: deal?.deal_hash ?? '',
      dealIndex: String(place),
      fromExploreInterstitials: 'true',
      routingKey: `explore-card-${Date.now()}`,
    };
    if (pushOnce({ pathname: '/(tabs)/top', params })) triggerSelection();
  }

  return (
    <WarmPanel>
      <Pressable
        role="button"
        aria-label={HEADING}
        accessibilityHint={t('viewDealsHint')}
        onPress={() => open(preloadedItems[0], 0)}
        style={StyleSheet.absoluteFill}
      />
      <View aria-hidden style={styles.header}>
        <AppText size="lg" style={styles.heading}>
          {HEADING}
        </AppText>
        <ChevronRight size={20} color={greys.ink} />
        <View style={styles.flame}>
          <FlameIcon size={22} color={tints.strongOrange} />
        </View>
      </View>
      <View style={styles.tiles}>
        {deals.map((deal, place) => (
          <ProductDealItem key={place} deal={deal} onPress={() => open(deal, place)} />
        ))}
        {deals.length === 0 &&
          PLACES.map((place) => <View key={place} style={[styles.tile, styles.placeholder]} />)}
      </View>
    </WarmPanel>
  );
}

function ProductDealItem({ deal, onPress }: { deal: ProductDeal; onPress: () => void }) {
  const t = useTranslations('components.interstitialCards');
  const common = useTranslations('common');
  const seasonal = useTranslations('components.seasonalProducts');
  const isReduced = (deal.percentage ?? 0) > 0;
  const percent = Math.round(deal.percentage ?? 0);
  return (
    <Pressable
      role="button"
      aria-label={isReduced ? `${deal.title}, ${seasonal('percentOff', { percent })}` : deal.title}
      accessibilityHint={common('tapToViewDealDetails')}
      onPress={onPress}
      style={styles.tile}
    >
      <CachedImage
        source={getAmazonImageUrl(deal.image, { layoutWidth: 100, dpr: PixelRatio.get() })}
        contentFit="contain"
        style={styles.picture}
      />
      {isReduced && (
        <AppText size={10} style={styles.pill}>
          {t('percentOff', { percent })}
        </AppText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 2, pointerEvents: 'none' },
  heading: { fontWeight: '600', color: greys.ink },
  flame: { marginLeft: 'auto' },
  tiles: { flexDirection: 'row', justifyContent: 'space-between', pointerEvents: 'box-none' },
  tile: {
    width: '23%',
    aspectRatio: 1,
    padding: 4,
    borderRadius: 10,
    borderCurve: 'continuous',
    backgroundColor: '#fff',
  },
  placeholder: { backgroundColor: greys.line, pointerEvents: 'none' },
  picture: { flex: 1 },
  pill: {
    position: 'absolute',
    left: 3,
    bottom: 3,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderRadius: 8,
    backgroundColor: '#e11d48',
    color: '#fff',
    fontWeight: '700',
  },
});
