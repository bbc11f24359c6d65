import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { Fragment, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale, useTranslations } from 'use-intl';

import { handOffDeal } from '@/components/deal-handoff/handOffDeal';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronRight, ExternalLink, X } from '@/components/design-system/icons';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { triggerSelection } from '@/lib/platform/haptics';
import { formatCurrency } from '@korvanta/utils/currency';
import { getDiscountedPrice } from '@korvanta/utils/deals/dealPricing';
import { getRetailerName } from '@korvanta/utils/deals/dealRetailer';
import type { ConditionOffer, ProductDeal } from '@korvanta/utils/deals/productDeal';
import { resolveCarouselImageUrl } from '@korvanta/utils/deals/retailerImages';

import {
  buildConditionOfferDeal,
  canOpenOffer,
  getOtherBuyingOptions,
  getSummaryOffer,
  groupOffersByCondition,
  normalizeOfferCondition,
  OFFER_CONDITION_LABEL_KEYS,
  offerPrice,
} from './offers/conditionOffers';

interface OtherBuyingOptionsProps {
  deal: ProductDeal;
  collectionSlug?: string;
  onExternalClick?: () => void;
}

/**
 * The same product in another condition: one line, and a sheet with the offers. No screen shows it yet, only the kit's
 * example of a slide.
 */
export function OtherBuyingOptions({ deal, collectionSlug, onExternalClick }: OtherBuyingOptionsProps) {
  const t = useTranslations('components.deals.productDetailContent.otherOptions');
  const common = useTranslations('common');
  const locale = useLocale();
  const { track } = useAnalytics();
  const source = useAnalyticsSource();
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const isOpening = useRef(false);
  const [visible, setVisible] = useState(false);
  const options = getOtherBuyingOptions(deal);
  const best = getSummaryOffer(options);
  if (!best) return null;

  const priceOf = (offer: ConditionOffer) =>
    formatCurrency(offerPrice(offer), offer.currency || deal.currency, locale);
  const summary = t('summary', { count: options.length });
  const dealPrice = getDiscountedPrice(deal);
  const bestCondition = t(OFFER_CONDITION_LABEL_KEYS[normalizeOfferCondition(best.condition)]);

  async function open(offer: ConditionOffer) {
    if (isOpening.current) return;
    onExternalClick?.();
    isOpening.current = true;
    const sourcePathBreakdown = source.getCurrentSourcePathBreakdown();
    track('clicked_condition_offer', {
      deal: { asin: deal.asin, deal_hash: deal.deal_hash },
      offer_product_id: offer.product_id,
      offer_condition: normalizeOfferCondition(offer.condition),
      offer_price: offer.discounted_price,
      retailer: deal.platform || 'amazon',
      source: source.getCurrentSource(),
      source_path_breakdown: sourcePathBreakdown,
    });
    await handOffDeal(buildConditionOfferDeal(deal, offer), { collectionSlug, sourcePathBreakdown });
    isOpening.current = false;
  }

  return (
    <>
      <Pressable
        accessibilityRole="button"
        onPress={() => {
          triggerSelection();
          setVisible(true);
        }}
        style={styles.summary}
        testID="other-buying-options-summary"
      >
        <AppText size="sm" numberOfLines={1} style={[styles.grow, styles.quiet]}>
          <AppText size="sm" style={styles.strong}>
            {summary}
          </AppText>
          {(dealPrice <= 0 || offerPrice(best) < dealPrice) &&
            ` | ${t('availableFor', { price: priceOf(best), condition: bestCondition })}`}
        </AppText>
        <ChevronRight size={16} color={greys.muted} />
      </Pressable>
      <AppBottomSheet
        visible={visible}
        maxDynamicContentSize={height * 0.75}
        onClose={() => setVisible(false)}
      >
        <BottomSheetScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.sheet, { paddingBottom: Math.max(insets.bottom, 16) }]}
        >
          <View style={styles.row}>
            <View style={styles.grow}>
              <AppText size="lg" accessibilityRole="header" style={styles.strong}>
                {t('title')}
              </AppText>
              <AppText size="sm" style={styles.quiet}>
                {summary}
              </AppText>
            </View>
            <IconAction
              size={28}
              hitSlop={8}
              accessibilityLabel={common('close')}
              onPress={() => setVisible(false)}
              testID="other-buying-options-close"
            >
              <X size={16} color={greys.ink} />
            </IconAction>
          </View>
          {groupOffersByCondition(options).map(({ condition, offers }) => (
            <Fragment key={condition}>
              <AppText size="xs" style={[styles.strong, styles.condition]}>
                {t(OFFER_CONDITION_LABEL_KEYS[condition])}
              </AppText>
              {offers.map((offer, index) => (
                <OfferRow
                  key={index}
                  deal={deal}
                  offer={offer}
                  price={priceOf(offer)}
                  onPress={() => open(offer)}
                />
              ))}
            </Fragment>
          ))}
        </BottomSheetScrollView>
      </AppBottomSheet>
    </>
  );
}

interface OfferRowProps {
  deal: ProductDeal;
  offer: ConditionOffer;
  price: string;
  onPress: () => void;
}

function OfferRow({ deal, offer, price, onPress }: OfferRowProps) {
  const canOpen = canOpenOffer(deal, offer);
  return (
    <Pressable
      accessibilityRole="button"
      disabled={!canOpen}
      onPress={onPress}
      style={styles.row}
      testID="other-buying-option-row"
    >
      <CachedImage
        source={resolveCarouselImageUrl(offer.image || deal.image, { layoutWidth: 56 })}
        style={styles.picture}
      />
      <View style={styles.grow}>
        <AppText size="sm" numberOfLines={2} style={styles.title}>
          {offer.title || deal.title}
        </AppText>
        <AppText size="xs" style={styles.quiet}>
          {getRetailerName(deal)}
        </AppText>
      </View>
      <View style={styles.price}>
        <AppText style={styles.strong}>{price}</AppText>
        {canOpen && <ExternalLink size={16} color={greys.muted} />}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', gap: 7, minHeight: 44 },
  sheet: { gap: 16, paddingHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
  strong: { fontWeight: '700', color: greys.ink },
  quiet: { color: greys.body },
  title: { fontWeight: '500', color: greys.ink },
  condition: {
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 999,
    backgroundColor: greys.fill,
  },
  picture: { width: 56, height: 56, borderWidth: 1, borderRadius: 12, borderColor: greys.line },
  price: { alignItems: 'flex-end', gap: 4 },
});
