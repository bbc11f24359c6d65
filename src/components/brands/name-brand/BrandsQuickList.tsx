import { FlashList } from '@shopify/flash-list';
import { useQuery } from '@tanstack/react-query';
import { memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { SnapScroller } from '@/components/design-system/SnapScroller';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { mixWithWhite } from '@/lib/colorMath';
import { triggerClockTick, triggerSelection } from '@/lib/platform/haptics';
import type { BrandSummary } from '@korvanta/api';
import { getBrandTopDeals } from '@korvanta/utils/deals/brandGrouping';

import { TINTED_CARD_ACCENT, TINTED_CARD_INK } from '../tintedCards';
import { BrandDealsShowcase } from './BrandDealsShowcase';
import { OUTER_PADDING } from './nameBrandLayout';
import { TOP_DEALS_OF_A_BRAND, topBrandsQuery } from './nameBrandQueries';
import { TintedCard } from './TintedCard';

const CARD_WIDTH = 270;
const CARD_HEIGHT = 372;
const CARD_RADIUS = 22;
const PITCH = 282;
const SHADOW_ROOM = 20;
const AMBIENT_WHITE = 0.72;
const NO_BRANDS: BrandSummary[] = [];

type SelectBrand = (brandName: string, color?: string | null, slug?: string) => void;

interface Props {
  headerInsets?: { left: number; right: number };
  onSelectBrand: SelectBrand;
  onViewAllBrands?: () => void;
  onAmbientScroll?: (offset: number) => void;
  /** One colour for each brand, with the offset at which its card stands in front. */
  onAmbientPaletteChange?: (colors: string[], offsets: number[]) => void;
}

/** The brands with the most deals, one card for each swipe. A failed load leaves the title alone. */
export const BrandsQuickList = memo(function BrandsQuickList(props: Props) {
  const { headerInsets, onSelectBrand, onViewAllBrands, onAmbientScroll, onAmbientPaletteChange } = props;
  const t = useTranslations('components.brandsQuickList');
  const { data: brands = NO_BRANDS, isPending } = useQuery(topBrandsQuery(useSelectedMarket()));
  const tickedCard = useRef(0);

  useEffect(() => {
    onAmbientPaletteChange?.(
      brands.map(({ color }) => mixWithWhite(color || greys.ink, AMBIENT_WHITE)),
      brands.map((_, index) => index * PITCH),
    );
  }, [brands, onAmbientPaletteChange]);

  function followScroll(offset: number) {
    onAmbientScroll?.(offset);
    const card = Math.max(0, Math.round(offset / PITCH));
    if (card !== tickedCard.current) triggerClockTick();
    tickedCard.current = card;
  }

  return (
    <View>
      <View style={[styles.header, { marginLeft: headerInsets?.left, marginRight: headerInsets?.right }]}>
        <SectionHeader
          density="compact"
          title={t('shopByBrand')}
          viewAll={onViewAllBrands && { accessibilityLabel: t('viewAllBrands'), onPress: onViewAllBrands }}
        />
      </View>
      {isPending && <PlaceholderCards />}
      {brands.length > 0 && (
        <View style={styles.carousel}>
          <FlashList
            horizontal
            testID="brands-quick-list"
            data={brands}
            keyExtractor={({ brand_name }) => brand_name}
            renderItem={({ item }) => <BrandQuickCard brand={item} onSelect={onSelectBrand} />}
            renderScrollComponent={SnapScroller}
            snapToInterval={PITCH}
            onScroll={({ nativeEvent }) => followScroll(nativeEvent.contentOffset.x)}
            contentContainerStyle={styles.cards}
          />
        </View>
      )}
    </View>
  );
});

function BrandQuickCard({ brand, onSelect }: { brand: BrandSummary; onSelect: SelectBrand }) {
  const t = useTranslations('components.brandsQuickList');
  const deals = getBrandTopDeals(brand, TOP_DEALS_OF_A_BRAND);
  const percent = Math.round(Math.max(0, ...deals.map((deal) => deal.stacking_discount_percentage ?? 0)));

  function select() {
    triggerSelection();
    onSelect(brand.brand_name, brand.color, brand.slug);
  }

  return (
    <View style={styles.cell}>
      <TintedCard
        color={brand.color || greys.muted}
        width={CARD_WIDTH}
        radius={CARD_RADIUS}
        lip={5}
        chevronSize={14}
        button={{ accessibilityLabel: t('viewBrandDeals', { brandName: brand.brand_name }), onPress: select }}
        heading={
          <>
            <AppText size={17.5} numberOfLines={1} style={styles.name}>
              {brand.brand_name}
            </AppText>
            <View style={[styles.discountLine, percent > 0 && styles.pill]}>
              {percent > 0 && (
                <AppText size="xs" style={styles.discount}>
                  {t('upToOff', { percent })}
                </AppText>
              )}
            </View>
          </>
        }
      >
        <BrandDealsShowcase deals={deals} brand={brand} placeholderColor="rgba(0,0,0,0.05)" />
      </TintedCard>
    </View>
  );
}

function PlaceholderCards() {
  return (
    <View style={[styles.carousel, styles.placeholders]}>
      {Array.from({ length: 5 }, (_, index) => (
        <View key={index} style={styles.placeholder}>
          <View style={[styles.bar, styles.nameBar]} />
          <View style={styles.bar} />
          <View style={[styles.blank, styles.blankHero]} />
          <View style={styles.blank} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { marginTop: 16, marginBottom: 4 },
  carousel: { height: CARD_HEIGHT + SHADOW_ROOM },
  cards: { paddingLeft: OUTER_PADDING },
  cell: { width: PITCH, height: CARD_HEIGHT + SHADOW_ROOM },
  name: { lineHeight: 22, fontWeight: '700', color: TINTED_CARD_INK },
  discountLine: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 22, marginTop: 4 },
  pill: { paddingHorizontal: 8, borderRadius: 9999, backgroundColor: '#fff' },
  discount: { fontWeight: '700', color: TINTED_CARD_ACCENT },
  placeholders: {
    flexDirection: 'row',
    gap: PITCH - CARD_WIDTH,
    paddingLeft: OUTER_PADDING,
    overflow: 'hidden',
  },
  placeholder: {
    width: CARD_WIDTH,
    height: CARD_HEIGHT,
    gap: 6,
    padding: 10,
    borderRadius: CARD_RADIUS,
    backgroundColor: greys.line,
  },
  bar: { width: 96, height: 20, borderRadius: 10, backgroundColor: greys.outline },
  nameBar: { width: 140 },
  blank: { flex: 1, borderRadius: 14, backgroundColor: '#fff' },
  blankHero: { flex: 2.6 },
});
