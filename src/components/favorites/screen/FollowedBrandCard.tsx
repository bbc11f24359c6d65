import { router } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';

import { BrandTile } from '@/components/brands/BrandTile';
import { PercentageBadge } from '@/components/deal-card/PercentageBadge';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { isColorDark } from '@/components/design-system/colors';
import { greys } from '@/components/design-system/greys';
import { navigateToBrandResults } from '@/lib/navigation/brandResults';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';
import type { BrandSummary } from '@korvanta/api';
import { getBrandTopDeals } from '@korvanta/utils/deals/brandGrouping';
import { getAmazonImageUrl } from '@korvanta/utils/deals/retailerImages';

export const FOLLOWED_BRAND_CARD_WIDTH = 160;

const IMAGE_SIZING = { layoutWidth: 140, dpr: 2, context: 'native-brand-carousel' };

export const picturedTopDeal = (brand: BrandSummary) => getBrandTopDeals(brand, 4).find((deal) => deal.image);

/** A followed brand, with the picture of one of its deals where one is known. It fills its box. */
export function FollowedBrandCard({
  brand,
  fallbackImageUrl,
}: {
  brand: BrandSummary;
  fallbackImageUrl?: string | null;
}) {
  const { brand_name: name, slug, color } = brand;
  const topDeal = picturedTopDeal(brand);
  const image = topDeal?.image || fallbackImageUrl;
  const discount = topDeal?.stacking_discount_percentage ?? 0;
  const size = name.length <= 10 ? 16 : name.length <= 16 ? 14 : 12;
  const ink = color && isColorDark(color, 0.65) ? '#FFFFFF' : greys.ink;
  const open = () =>
    runWithNavigationLock(() => navigateToBrandResults(router, { brandName: name, brandSlug: slug, color }));

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`View deals for ${name}`}
      onPress={open}
      style={styles.card}
    >
      <View
        style={[styles.surface, { backgroundColor: color || greys.hint }]}
        testID="followed-brand-card-surface"
      >
        <View style={[styles.head, image ? styles.headOverImage : styles.headAlone]}>
          <BrandTile brandName={name} slug={slug} category={brand.category} size={34} framed />
          <AppText size={size} numberOfLines={2} style={[styles.name, { lineHeight: size + 4, color: ink }]}>
            {name}
          </AppText>
        </View>
        {!!image && (
          <View style={styles.panel}>
            <CachedImage
              source={getAmazonImageUrl(image, IMAGE_SIZING)}
              contentFit="contain"
              style={StyleSheet.absoluteFill}
            />
            {discount > 0 && (
              <View style={styles.badge}>
                <PercentageBadge percentage={discount} size="sm" />
              </View>
            )}
          </View>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1 },
  surface: { flexGrow: 1, justifyContent: 'center', borderRadius: 16, overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  headAlone: { paddingHorizontal: 16, paddingVertical: 12 },
  headOverImage: { padding: 12, paddingBottom: 8 },
  name: { flex: 1, fontWeight: '700' },
  panel: {
    flexGrow: 1,
    minHeight: 124,
    margin: 8,
    marginTop: 0,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '#FFFFFF',
  },
  badge: { position: 'absolute', left: 6, bottom: 6 },
});
