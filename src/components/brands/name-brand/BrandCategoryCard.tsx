import { memo } from 'react';
import { PixelRatio, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { PercentageBadge } from '@/components/deal-card/PercentageBadge';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { acquireNavigationLock } from '@/lib/navigation/navigation-lock';
import { triggerSelection } from '@/lib/platform/haptics';
import type { NameBrandCategorySummary } from '@korvanta/api';
import type { BackendDeal } from '@korvanta/utils';
import { clamp } from '@korvanta/utils/clamp';
import { getAmazonImageUrl } from '@korvanta/utils/deals/retailerImages';

import { getNameBrandCategoryColor, TINTED_CARD_INK } from '../tintedCards';
import { useNameBrandCategoryName } from '../useNameBrandCategoryName';
import { OUTER_PADDING, PICTURE_PROPORTION, WIDEST_CARD } from './nameBrandLayout';
import { TintedCard } from './TintedCard';

const ENTRIES_SHOWN = 4;
const PRESS_GUARD_MS = 1000;
/** Of a card's width, what its paddings and the gap between two pictures take. */
const AROUND_PICTURES = 46;

interface BrandCategoryCardProps {
  categoryData: NameBrandCategorySummary;
  onCategoryPress: (category: NameBrandCategorySummary & { color: string }) => void;
  onDealPress: (deal: BackendDeal, category: NameBrandCategorySummary) => void;
  onBrandPress?: (brandName: string, color: string) => void;
  containerWidth?: number;
  inGrid?: boolean;
}

function useCardWidth(containerWidth: number | undefined): number {
  const { width } = useWindowDimensions();
  return clamp(containerWidth ?? width - 2 * OUTER_PADDING, 0, WIDEST_CARD);
}

const pictureWidth = (cardWidth: number) => Math.max(0, Math.floor((cardWidth - AROUND_PICTURES) / 2));

/** A category of name brands: some of its brands, and a deal of each. */
export const BrandCategoryCard = memo(function BrandCategoryCard(props: BrandCategoryCardProps) {
  const {
    categoryData: category,
    onCategoryPress,
    onDealPress,
    onBrandPress,
    containerWidth,
    inGrid,
  } = props;
  const t = useTranslations('components.pages.nameBrandDeals');
  const nameOf = useNameBrandCategoryName();
  const width = useCardWidth(containerWidth);
  const entries = category?.deals?.slice(0, ENTRIES_SHOWN) ?? [];
  const deals = entries.flatMap((entry) => entry?.deal ?? []);
  if (!category?.slug || deals.length === 0) return null;

  const name = nameOf(category.slug);
  const color = getNameBrandCategoryColor(category.slug);
  const chipLimit = inGrid ? 2 : 3;
  const brands = entries.flatMap((entry) => entry?.brand_name || []).slice(0, chipLimit);
  const otherBrands = (category.count ?? 0) - chipLimit;

  function openCategory() {
    if (!acquireNavigationLock(PRESS_GUARD_MS, `brand-category-${category.slug}`)) return;
    triggerSelection();
    onCategoryPress({ ...category, color });
  }

  return (
    <TintedCard
      color={color}
      width={width}
      radius={24}
      lip={6}
      chevronSize={16}
      heading={
        <AppText accessibilityRole="header" size={17.5} numberOfLines={1} style={styles.ink}>
          {name}
        </AppText>
      }
      button={{
        accessibilityLabel: t('categoryCardAria', { name }),
        accessibilityHint: t('categoryCardHint', { name }),
        testID: `brand-category-card-${category.slug}`,
        onPress: openCategory,
      }}
    >
      <View style={[styles.chips, !inGrid && styles.wrapping]}>
        {brands.map((brand, place) => (
          <AppPressable
            key={place}
            accessibilityRole="link"
            accessibilityLabel={t('viewBrandDeals', { brand })}
            hitSlop={{ top: 8, bottom: 8 }}
            onPress={() => {
              triggerSelection();
              onBrandPress?.(brand, color);
            }}
            style={[styles.chip, inGrid && styles.shrinking]}
          >
            <AppText size="xs" numberOfLines={1} style={styles.ink}>
              {brand}
            </AppText>
          </AppPressable>
        ))}
        {otherBrands > 0 && (
          <View style={[styles.chip, styles.untouchable]}>
            <AppText size="xs" style={styles.ink}>{`+${otherBrands}`}</AppText>
          </View>
        )}
      </View>
      <View style={styles.panel}>
        {deals.map((deal, place) => (
          <DealPicture
            key={place}
            deal={deal}
            width={pictureWidth(width)}
            onPress={() => onDealPress(deal, category)}
          />
        ))}
      </View>
    </TintedCard>
  );
});

function DealPicture({ deal, width, onPress }: { deal: BackendDeal; width: number; onPress: () => void }) {
  const discount = Math.round(deal.list_price_savings_percentage || deal.price_drop_percentage || 0);
  const source = getAmazonImageUrl(deal.image, { layoutWidth: width, dpr: PixelRatio.get() });
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={deal.title ?? undefined}
      onPress={() => {
        triggerSelection();
        onPress();
      }}
      style={[styles.picture, { width }]}
    >
      <CachedImage
        source={source}
        recycleKey={source}
        cachePolicy="memory-disk"
        style={StyleSheet.absoluteFill}
      />
      {discount > 0 && <PercentageBadge percentage={discount} style={styles.discount} />}
    </Pressable>
  );
}

export function BrandCategoryCardSkeleton({ containerWidth }: { containerWidth?: number }) {
  const width = useCardWidth(containerWidth);
  return (
    <View style={[styles.skeleton, { width }]}>
      <View style={[styles.bar, styles.titleBar]} />
      <View style={styles.chips}>
        {[72, 88, 64].map((chipWidth) => (
          <View key={chipWidth} style={[styles.bar, { width: chipWidth }]} />
        ))}
      </View>
      <View style={styles.panel}>
        {Array.from({ length: ENTRIES_SHOWN }, (_, place) => (
          <View key={place} style={[styles.picture, styles.grey, { width: pictureWidth(width) }]} />
        ))}
      </View>
      <View style={styles.bar} />
    </View>
  );
}

const styles = StyleSheet.create({
  ink: { fontWeight: '700', color: TINTED_CARD_INK },
  chips: { flexDirection: 'row', gap: 6, pointerEvents: 'box-none' },
  wrapping: { flexWrap: 'wrap' },
  chip: { paddingHorizontal: 10, paddingVertical: 6, borderRadius: 9999, backgroundColor: '#fff' },
  shrinking: { flexShrink: 1 },
  untouchable: { pointerEvents: 'none' },
  panel: {
    // Cards side by side end on one line, however many deals each has.
    flexGrow: 1,
    alignContent: 'flex-start',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 6,
    padding: 10,
    borderRadius: 16,
    backgroundColor: '#fff',
    pointerEvents: 'box-none',
  },
  picture: {
    aspectRatio: PICTURE_PROPORTION,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: greys.hint,
    overflow: 'hidden',
  },
  discount: { position: 'absolute', left: 6, bottom: 6 },
  skeleton: {
    gap: 10,
    padding: 9,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: greys.line,
    backgroundColor: '#fff',
  },
  bar: { height: 24, borderRadius: 12, backgroundColor: greys.line },
  titleBar: { width: 120 },
  grey: { backgroundColor: greys.fill },
});
