/*
 * Renders the product card in every preset with the deals that ExampleDeals supplies. The outer
 * component picks a few deals for each preset, and Shelf works out the size and layout, adapts the
 * deals to what the preset has to show, and lays the cards out in a horizontal scroller.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { ExploreCardOverflowButton } from '@/components/deal-card/ExploreCardOverflowButton';
import { ProductCard, type ProductCardProps } from '@/components/deal-card/ProductCard';
import {
  getProductCardPresetLayout,
  getProductCardPresetWidth,
  PRODUCT_CARD_PRESETS,
  type ProductCardPreset,
} from '@/components/deal-card/productCardPresets';
import {
  PRODUCT_CARD_SHELF_ITEM_GAP,
  PRODUCT_CARD_SHELF_ITEM_INSET,
} from '@/components/deal-card/shelfSpacing';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { EXAMPLE_SOURCE, ExampleDeals } from './ExampleDeals';
import { ExampleFullBleed, SAMPLE_PROMO_CODE } from './exampleParts';
import { SectionHeader } from '../SectionHeader';
import { useIsTablet } from '../useIsTablet';

/**
 * Also marks the card with the admin extras: the grid shelf shows them at place 3, so a shelf with
 * fewer cards has none.
 */
const CARDS_PER_PRESET = 4;
const COUNTDOWN_MS = 45 * 60_000;

const FOR_ADMINS: Partial<ProductCardProps> = {
  showCommission: true,
  showLgbmScore: true,
  showTop50Frequency: true,
  showCandidateSource: true,
};

/** A shelf for each preset; the last card of the grid shows what admins can switch on. */
export default function LiveProductCardsExample() {
  // Each shelf starts two deals further on, so neighbours differ. With 5 deals, place 3 starts at
  // 6 % 5 = 1 and shows deals 1 to 4. The list is doubled so that a late start still finds enough
  // cards: with 3 deals and a start at 2, four of the six remain. A deal can thus appear twice on
  // a shelf, which is why keys are places.
  return (
    <ExampleDeals>
      {(deals) => (
        <ExampleFullBleed gap={0}>
          {PRODUCT_CARD_PRESETS.map((preset, place) => (
            <Shelf
              key={preset}
              preset={preset}
              deals={[...deals, ...deals].slice((2 * place) % deals.length).slice(0, CARDS_PER_PRESET)}
            />
          ))}
        </ExampleFullBleed>
      )}
    </ExampleDeals>
  );
}

function Shelf({ preset, deals }: { preset: ProductCardPreset; deals: ProductDeal[] }) {
  const width = getProductCardPresetWidth(preset, useWindowDimensions().width);
  const layout = getProductCardPresetLayout(preset, useIsTablet(), width);
  // Set once when the shelf mounts; computed in the render, the end would move 45 minutes ahead
  // each time and the countdown would start over.
  const [endsAt] = useState(() => new Date(Date.now() + COUNTDOWN_MS).toISOString());
  // Returns a copy with the field that the preset needs, since the supplied deals may have no
  // running countdown or code. The deals in allDealsRef stay unchanged.
  const shown = (deal: ProductDeal) => {
    if (preset === 'countdown-carousel') return { ...deal, expired_at: endsAt };
    return preset === 'promo-carousel' ? { ...deal, codes: [SAMPLE_PROMO_CODE] } : deal;
  };
  return (
    <View testID={`product-card-example-${preset}`}>
      <SectionHeader title={preset} density="compact" />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.shelf}>
        {deals.map((deal, place) => (
          <ProductCard
            key={place}
            {...EXAMPLE_SOURCE}
            {...(preset === 'grid' && place === CARDS_PER_PRESET - 1 && FOR_ADMINS)}
            {...{ preset, width, layout }}
            deal={shown(deal)}
            rank={place + 1}
            allDealsRef={{ current: deals }}
            trackSurroundingDeals
            OverflowButton={preset === 'grid' ? ExploreCardOverflowButton : undefined}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  shelf: { ...PRODUCT_CARD_SHELF_ITEM_INSET, paddingHorizontal: 16, gap: PRODUCT_CARD_SHELF_ITEM_GAP },
});
