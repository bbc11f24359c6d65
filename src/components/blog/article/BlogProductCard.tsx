import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { DealBadges } from '@/components/deal-card/DealBadges';
import { dealTypeBadgesOf } from '@/components/deal-card/dealTypeBadgesOf';
import { PercentageBadge } from '@/components/deal-card/PercentageBadge';
import { StoreIdentity } from '@/components/deal-card/StoreIdentity';
import { TypedBadge } from '@/components/deal-card/TypedBadge';
import { handOffDeal } from '@/components/deal-handoff/handOffDeal';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { RetailerAction } from '@/components/design-system/RetailerAction';
import type { BlogProductUnit } from '@korvanta/blog/bodyParsing';
import { getBlogProductPricing } from '@korvanta/blog/products';
import { DealTypeBadge } from '@korvanta/constants';
import { formatPrice } from '@korvanta/utils/currency';
import { marketDealProperties } from '@korvanta/utils/deals/dealAnalytics';
import { getRetailerName } from '@korvanta/utils/deals/dealRetailer';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { formatHumanReadable } from '@korvanta/utils/formats';

import { useBlogTracking } from '../useBlogTracking';

export const BLOG_PRODUCT_STACK_STYLE = { marginTop: 8, marginBottom: 20, gap: 12 } as const;

const SMALL_AND_WRAPPING = { size: 'sm', wrapBadges: true } as const;

interface Props {
  segment: BlogProductUnit;
  deal: ProductDeal | undefined;
  isLoading: boolean;
}

export const BlogProductCard = memo(function BlogProductCard({ segment, deal, isLoading }: Props) {
  if (deal) return <FoundProduct retailer={segment.retailer} deal={deal} />;
  return isLoading ? <BlogProductCardSkeleton /> : null;
});

function FoundProduct({ retailer, deal }: { retailer: string; deal: ProductDeal }) {
  const t = useTranslations('components.pages.blog.content');
  const locale = useLocale();
  const { track, place } = useBlogTracking();
  const { price, retailPrice, discountPercent, isOnSale } = getBlogProductPricing(deal);
  const typeBadge = isOnSale && dealTypeBadgesOf(deal).find((badge) => badge !== DealTypeBadge.PROMO_CODE);

  function handOff() {
    const way = place();
    track('clicked_external_deal', {
      deal: marketDealProperties(deal),
      retailer,
      ...way,
      source: 'blog',
      traffic_area: 'blog',
    });
    return handOffDeal(deal, { sourcePathBreakdown: way.source_path_breakdown });
  }

  return (
    <View testID="blog-product-card" style={styles.card}>
      <View style={styles.header}>
        <View style={styles.picture}>
          {deal.image ? (
            <CachedImage source={deal.image} style={StyleSheet.absoluteFill} />
          ) : (
            <AppText size="xs" style={styles.quiet}>
              {t('noImage')}
            </AppText>
          )}
        </View>
        <View style={styles.about}>
          <View style={[styles.line, styles.identity]}>
            <StoreIdentity deal={deal} />
            {typeBadge && <TypedBadge type={typeBadge} size="sm" withBackground />}
          </View>
          <AppText size={15} numberOfLines={2} style={styles.title}>
            {deal.summarized_title || deal.title}
          </AppText>
        </View>
      </View>
      <View style={styles.line}>
        {isOnSale ? (
          <PercentageBadge percentage={discountPercent} size="md" />
        ) : (
          <AppText size="xs" style={styles.notOnSale}>
            {t('notOnSale')}
          </AppText>
        )}
        <AppText size="xl" style={styles.price}>
          {price > 0 ? formatPrice(price, deal.currency, locale) : t('seePrice')}
        </AppText>
        {isOnSale && (
          <AppText size="sm" style={[styles.quiet, styles.struck]}>
            {formatPrice(retailPrice, deal.currency, locale)}
          </AppText>
        )}
      </View>
      {isOnSale && <QualityBadges deal={deal} />}
      <RetailerAction retailerName={getRetailerName(deal)} onPress={handOff} />
    </View>
  );
}

/** Only what speaks for the product: the discount has been said above. */
function QualityBadges({ deal }: { deal: ProductDeal }) {
  const { is_amazon_choice, is_bestseller, quality_badges, lowest_price_3_months, bought_past_month } = deal;
  const marks = { is_amazon_choice, is_bestseller, lowest_price_3_months, bought_past_month };
  if (!quality_badges?.length && !Object.values(marks).some(Boolean)) return null;
  return (
    <DealBadges
      deal={{ ...marks, quality_badges } as ProductDeal}
      surface="editorial"
      formatNumber={formatHumanReadable}
      badgesAppearance={SMALL_AND_WRAPPING}
    />
  );
}

function BlogProductCardSkeleton() {
  return (
    <View aria-hidden style={styles.card}>
      <View style={styles.header}>
        <View style={[styles.picture, styles.blank]} />
        <View style={styles.about}>
          {([64, '100%', '60%'] as const).map((width) => (
            <View key={width} style={[styles.blank, { width, height: 14 }]} />
          ))}
        </View>
      </View>
      <View style={[styles.blank, { width: 160, height: 28 }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 14, borderRadius: 20, borderWidth: 1, borderColor: greys.line },
  header: { flexDirection: 'row', gap: 12 },
  picture: {
    width: 88,
    height: 88,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
  },
  about: { flex: 1, gap: 8 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  identity: { justifyContent: 'space-between' },
  title: { fontWeight: '600', lineHeight: 21, color: greys.ink },
  price: { color: greys.ink },
  quiet: { color: greys.muted },
  struck: { textDecorationLine: 'line-through' },
  notOnSale: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    fontWeight: '600',
    color: greys.body,
    backgroundColor: greys.fill,
  },
  blank: { borderRadius: 8, backgroundColor: greys.fill },
});
