import { StyleSheet, View } from 'react-native';

import { PercentageBadge } from '@/components/deal-card/PercentageBadge';
import { CachedImage } from '@/components/design-system/CachedImage';
import type { BrandSummary, BrandTopDeal } from '@korvanta/api';
import { getAmazonImageUrl } from '@korvanta/utils/deals/retailerImages';

import { BrandIcon } from '../BrandIcon';
import { BRAND_TILE_BORDER, BRAND_TILE_SURFACE } from '../BrandTile';

const SMALL_SLOTS = [1, 2, 3];

interface Props {
  deals: readonly BrandTopDeal[];
  brand: BrandSummary;
  placeholderColor: string;
}

/** A brand's best deal over the next three; its logo where it has none. */
export function BrandDealsShowcase({ deals, brand, placeholderColor }: Props) {
  return (
    <View style={styles.showcase}>
      {deals[0] ? <DealTile deal={deals[0]} hero /> : <PlaceholderTile brand={brand} hero />}
      <View style={styles.row}>
        {SMALL_SLOTS.map((slot) =>
          deals[slot] ? (
            <DealTile key={slot} deal={deals[slot]} />
          ) : (
            <PlaceholderTile key={slot} backgroundColor={placeholderColor} />
          ),
        )}
      </View>
    </View>
  );
}

function DealTile({ deal, hero = false }: { deal: BrandTopDeal; hero?: boolean }) {
  const source = getAmazonImageUrl(deal.image, { layoutWidth: hero ? 240 : 80, dpr: 2 });
  const discount = deal.stacking_discount_percentage ?? 0;
  return (
    <View style={[hero ? styles.hero : styles.small, styles.framed]}>
      <CachedImage source={source} recycleKey={source} style={StyleSheet.absoluteFill} />
      {hero && discount > 0 && <PercentageBadge percentage={discount} style={styles.discount} />}
    </View>
  );
}

function PlaceholderTile({
  backgroundColor,
  brand,
  hero,
}: {
  backgroundColor?: string;
  brand?: BrandSummary;
  hero?: boolean;
}) {
  return (
    <View
      style={[
        hero ? styles.hero : styles.small,
        styles.centered,
        brand ? styles.framed : { backgroundColor },
      ]}
    >
      {brand && (
        <BrandIcon slug={brand.slug} brand_name={brand.brand_name} category={brand.category} size={96} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  showcase: { gap: 5.25, pointerEvents: 'none' },
  row: { flexDirection: 'row', gap: 5.25 },
  hero: { aspectRatio: 1.2, borderRadius: 14, overflow: 'hidden' },
  small: { flex: 1, aspectRatio: 1, borderRadius: 10.5, overflow: 'hidden' },
  framed: {
    backgroundColor: BRAND_TILE_SURFACE,
    borderColor: BRAND_TILE_BORDER,
    borderWidth: StyleSheet.hairlineWidth,
  },
  centered: { alignItems: 'center', justifyContent: 'center' },
  discount: { position: 'absolute', left: 8, bottom: 8 },
});
