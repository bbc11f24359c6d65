import { PixelRatio, Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { PercentageBadge } from '@/components/deal-card/PercentageBadge';
import { AppText } from '@/components/design-system/AppText';
import { backgroundImage } from '@/components/design-system/backgroundImage';
import { CachedImage } from '@/components/design-system/CachedImage';
import {
  getCollectionBrowseGradient,
  getSeasonalDealBackground,
} from '@/lib/collections/collectionAppearance';
import { triggerSelection } from '@/lib/platform/haptics';
import { getSeasonalPreviewSlug, seasonalDealKey, seasonalName } from '@/lib/seasonal/cardContent';
import type { Collection } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { getAmazonImageUrl } from '@korvanta/utils/deals/retailerImages';

import { RAIL_CARD_FRAME } from './railLayout';
import { usePictureTurn } from './usePictureTurn';

const INSET = 12;
const GAP = 8;

interface Props {
  category: Collection;
  deals: readonly ProductDeal[];
  width: number;
  height: number;
  /** The card's left edge in the rail. */
  railOffset: number;
  handleShopNowPress: (collection: Collection) => void;
  handleDealPress: (deal: ProductDeal, collectionSlug: string, collectionTitle: string) => void;
}

/** A seasonal collection as its name over four of its deals. */
export function SeasonalDealCard({
  category,
  deals,
  width,
  height,
  railOffset,
  handleShopNowPress,
  handleDealPress,
}: Props) {
  const t = useTranslations('components.seasonalProducts');
  const pictureTurn = usePictureTurn(railOffset);
  const { slug, metadata } = category;
  const name = seasonalName(category);
  const tileWidth = (width - 2 * INSET - GAP) / 2;
  const ground = { width, height, backgroundColor: getCollectionBrowseGradient(metadata).base };

  function renderTile(deal: ProductDeal) {
    const key = seasonalDealKey(deal);
    const percentage = deal.percentage ?? 0;
    const isReduced = Number.isFinite(percentage) && percentage > 0;
    const sizing = {
      layoutWidth: tileWidth,
      dpr: PixelRatio.get(),
      context: `native-seasonal-preview-${key}`,
    };
    return (
      <Pressable
        key={key}
        role="button"
        aria-label={
          isReduced ? `${deal.title}, ${t('percentOff', { percent: Math.round(percentage) })}` : deal.title
        }
        accessibilityHint={t('a11y.dealHint')}
        testID={`seasonal-deal-${slug}-${key}`}
        onPress={() => {
          triggerSelection();
          handleDealPress(deal, getSeasonalPreviewSlug(category) ?? slug, name);
        }}
        style={[styles.tile, { width: tileWidth }]}
      >
        <CachedImage
          source={pictureTurn && getAmazonImageUrl(deal.image, sizing)}
          priority={pictureTurn}
          contentFit="contain"
          accessible={false}
          style={styles.picture}
        />
        {isReduced && <PercentageBadge percentage={percentage} size="sm" style={styles.badge} />}
      </Pressable>
    );
  }

  return (
    <View
      testID={`seasonal-deals-${slug}`}
      style={[styles.card, ground, backgroundImage(getSeasonalDealBackground(metadata))]}
    >
      <Pressable
        role="button"
        aria-label={t('a11y.collectionLabel', { name })}
        accessibilityHint={t('a11y.collectionHint')}
        onPress={() => {
          triggerSelection();
          handleShopNowPress(category);
        }}
        style={styles.heading}
      >
        <AppText size="2xl" numberOfLines={2} style={styles.name}>
          {name}
        </AppText>
        <AppText aria-hidden size="2xl" style={styles.arrow}>
          ›
        </AppText>
      </Pressable>
      <View style={styles.grid}>{deals.map(renderTile)}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...RAIL_CARD_FRAME, gap: 4, padding: INSET },
  heading: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: GAP },
  name: { flex: 1, fontWeight: '700', color: '#ffffff' },
  arrow: { color: '#ffffff' },
  grid: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'space-between',
    justifyContent: 'space-between',
  },
  tile: { height: '48%', gap: 2, padding: 6, borderRadius: 12, overflow: 'hidden', backgroundColor: '#fff' },
  picture: { flex: 1 },
  badge: { alignSelf: 'center' },
});
