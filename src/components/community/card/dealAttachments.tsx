import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { PriceSection } from '@/components/deal-card/PriceSection';
import { StoreIdentity } from '@/components/deal-card/StoreIdentity';
import { AppText } from '@/components/design-system/AppText';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { tints } from '@/components/design-system/tints';
import type { CommunityProductRef } from '@korvanta/community-composer/products';
import { formatPrice } from '@korvanta/utils/currency';
import { calculateDiscountPercentage, getDiscountedPrice } from '@korvanta/utils/deals/dealPricing';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { COMMUNITY_INK, COMMUNITY_MUTED } from '../palette';
import { useCommunityDealPreview } from '../usePreviews';
import { attachment, AttachmentRow, LoadingBars, PictureTile } from './attachmentParts';

interface Props {
  product: CommunityProductRef | null;
  /** The post's own picture, for a deal that has none. */
  imageUrl?: string | null;
  onPress?: () => void;
}

function useAttachedDeal({ product, imageUrl }: Props) {
  const t = useTranslations('components.pages.community.post');
  const preview = useCommunityDealPreview(product);
  const deal = preview?.item;
  const title = deal?.summarized_title || deal?.title;
  return {
    t,
    deal,
    title,
    isLoading: preview?.status === 'loading',
    picture: deal?.image || imageUrl,
    label: title ? `${t('viewDeal')}: ${title}` : t('viewDeal'),
  };
}

/** A post's deal in a list. */
export function CommunityDealAttachment(props: Props) {
  const { t, deal, title, isLoading, picture, label } = useAttachedDeal(props);
  return (
    <AttachmentRow label={label} testID="community-post-image" onPress={props.onPress}>
      <PictureTile source={picture} />
      <View style={attachment.copy}>
        {deal ? (
          <>
            <StoreIdentity deal={deal} size="sm" />
            <AppText size="sm" numberOfLines={1} style={attachment.title}>
              {title}
            </AppText>
            <Prices deal={deal} />
          </>
        ) : isLoading ? (
          <LoadingBars widths={['30%', '85%', '45%']} testID="community-post-deal-loading" />
        ) : (
          <AppText size="sm" style={attachment.note}>
            {t('dealUnavailable')}
          </AppText>
        )}
      </View>
    </AttachmentRow>
  );
}

function Prices({ deal }: { deal: ProductDeal }) {
  const locale = useLocale();
  const price = getDiscountedPrice(deal);
  const listPrice = deal.list_price || deal.retail_price || deal.price || 0;
  const percent = Math.round(calculateDiscountPercentage(deal));
  return (
    <View style={styles.prices}>
      {price > 0 && (
        <AppText size={15} style={styles.price}>
          {formatPrice(price, deal.currency, locale)}
        </AppText>
      )}
      {price > 0 && listPrice > price && (
        <AppText size="xs" style={styles.listPrice}>
          {formatPrice(listPrice, deal.currency, locale)}
        </AppText>
      )}
      {percent > 0 && <AppText size={11} style={styles.percent}>{`-${percent}%`}</AppText>}
    </View>
  );
}

/** A post's deal on the post's own page. */
export function CommunityDealCard(props: Props) {
  const { t, deal, title, isLoading, picture, label } = useAttachedDeal(props);
  const { onPress } = props;
  return (
    <View testID="community-post-deal" style={[attachment.frame, styles.card]}>
      <Pressable
        accessibilityRole={onPress ? 'link' : 'summary'}
        accessibilityLabel={label}
        disabled={!onPress}
        onPress={onPress}
        style={({ pressed }) => [attachment.row, pressed && styles.pressed]}
      >
        <PictureTile source={picture} size={96} />
        <View style={attachment.copy}>
          {deal ? (
            <>
              <StoreIdentity deal={deal} size="sm" />
              <AppText size={15} numberOfLines={2} style={attachment.title}>
                {title}
              </AppText>
              <PriceSection deal={deal} />
            </>
          ) : isLoading ? (
            <LoadingBars widths={['34%', '92%', '60%', 72]} testID="community-post-deal-loading" />
          ) : (
            <>
              <AppText size={11} style={attachment.eyebrow}>
                {t('linkedDeal')}
              </AppText>
              <AppText size="sm" style={attachment.note}>
                {t('dealUnavailable')}
              </AppText>
            </>
          )}
        </View>
      </Pressable>
      {onPress && (
        <PrimaryAction
          label={t('viewDeal')}
          size="compact"
          variant="orange"
          onPress={onPress}
          testID="community-post-deal-cta"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 12 },
  pressed: { opacity: 0.85, transform: [{ scale: 0.99 }] },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  price: { fontWeight: '700', color: COMMUNITY_INK },
  listPrice: { textDecorationLine: 'line-through', color: COMMUNITY_MUTED },
  percent: {
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 9,
    overflow: 'hidden',
    fontWeight: '700',
    color: '#FFFFFF',
    backgroundColor: tints.red,
  },
});
