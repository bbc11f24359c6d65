import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { DealInstructions } from '@/components/deal-card/DealInstructions';
import { copyPromoCode } from '@/components/deal-handoff/copyPromoCode';
import { PromoCodeFlow, type PromoCodeFlowHandle } from '@/components/deal-handoff/PromoCodeFlow';
import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';
import { greys } from '@/components/design-system/greys';
import { ChevronRight } from '@/components/design-system/icons';
import { RetailerAction } from '@/components/design-system/RetailerAction';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { TextLink } from '@/components/design-system/TextLink';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { openWebPage } from '@/lib/navigation/openWebPage';
import { getRetailerName } from '@korvanta/utils/deals/dealRetailer';
import { getSizeOptions, withSiblings } from '@korvanta/utils/deals/variantOptions';

import { SizesButton } from './SizesButton';
import { firstPromoCode, hasArticles } from '../body/slideFacts';
import { CouponVerificationButton } from '../CouponVerificationButton';
import type { DealSlideProps } from '../dealSlideProps';
import { OtherBuyingOptions } from '../OtherBuyingOptions';
import { ProductEditorialsButton } from '../ProductEditorialsButton';

interface CallToActionProps {
  slide: DealSlideProps;
  dealKey: string;
  isExpired: boolean;
  /** Related deals are then offered by the menu alone and, beside articles or a code, so are the instructions. */
  isShort: boolean;
  onInstructions: () => void;
}

const UI = { context: LOG_CONTEXTS.UI };

/** The part of a slide that gets the shopper to the deal. */
export function CallToAction({ slide, dealKey, isExpired, isShort, onInstructions }: CallToActionProps) {
  const { deal, variants = [], context = 'detail', useInternalPromoSheet: hasOwnSheets = true } = slide;
  const { onVariantSelect, onBrowseRelated, onViewDeal, onCopyCode } = slide;
  const t = useTranslations('components.deals.dealFunnel');
  const codeFlow = useRef<PromoCodeFlowHandle>(null);
  const sizes = onVariantSelect ? getSizeOptions(deal, variants) : [];
  const code = isExpired ? undefined : firstPromoCode(deal);
  const withArticles = hasArticles(deal);
  const relatedLabel = slide.browseRelatedLabel ?? t('moreLikeThis');

  function goOnWith(copied: string) {
    codeFlow.current?.present(deal, copied);
    onCopyCode(copied);
  }

  async function copy(pressed: string) {
    if (!(await copyPromoCode(pressed, deal, onViewDeal))) return false;
    try {
      goOnWith(pressed);
    } catch (error) {
      logger.error(UI, 'Error running onCopied hook:', error);
    }
    return true;
  }

  return (
    <>
      {((onBrowseRelated && !isShort) || sizes.length > 0) && (
        <Box style={styles.links}>
          {onBrowseRelated && (
            <Pressable
              accessibilityRole="link"
              accessibilityLabel={relatedLabel}
              onPress={() => onBrowseRelated()}
              style={styles.related}
            >
              <AppText size="sm" numberOfLines={1} style={styles.relatedText}>
                {relatedLabel}
              </AppText>
              <ChevronRight size={16} color={greys.ink} />
            </Pressable>
          )}
          {sizes.length > 0 && (
            <SizesButton
              deal={deal}
              options={sizes}
              onSelect={(chosen) => onVariantSelect?.(withSiblings(chosen, deal, variants))}
            />
          )}
        </Box>
      )}
      {withArticles && (
        <SectionErrorBoundary key={`articles ${dealKey}`} name="articles">
          <ProductEditorialsButton deal={deal} isSlim={isShort} />
        </SectionErrorBoundary>
      )}
      {!(isShort && (withArticles || code)) && <DealInstructions deal={deal} onPress={onInstructions} />}
      {code ? (
        <CouponVerificationButton
          key={`${dealKey} ${code}`}
          code={code}
          asin={deal.asin}
          merchantId={deal.merchant_id}
          bitwiseType={deal.bitwise_type}
          lastVerifiedPromo={deal.last_verified_promo}
          verifierVerified={deal.promo_verifier_verified}
          verifierVerifiedAt={deal.promo_verifier_verified_at}
          verificationEnabled={deal.platform !== 'ebay'}
          onCopyAndOpen={copy}
        />
      ) : (
        <RetailerAction
          subject={dealKey}
          retailerName={getRetailerName(deal)}
          expired={isExpired}
          onPress={onViewDeal}
          testID="deal-slide-open-store"
        />
      )}
      {context === 'detail' && !isExpired && (
        <SectionErrorBoundary key={`offers ${dealKey}`} name="other buying options">
          <OtherBuyingOptions
            deal={deal}
            collectionSlug={slide.collectionSlug}
            onExternalClick={slide.onExternalClick}
          />
        </SectionErrorBoundary>
      )}
      <Disclosure />
      {hasOwnSheets && (
        <PromoCodeFlow key={`code ${dealKey}`} ref={codeFlow} onViewDeal={() => onViewDeal()} />
      )}
    </>
  );
}

function Disclosure() {
  const t = useTranslations('components.deals.productDetailContent.legal');
  return (
    <AppText size={10.5} style={styles.disclosure}>
      {t('commissionsDisclaimer')}{' '}
      <TextLink size={10.5} onPress={() => openWebPage('/affiliate-disclosure')} style={styles.readMore}>
        {t('readMore')}
      </TextLink>
    </AppText>
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 7 },
  related: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 2, minHeight: 40 },
  relatedText: { flexShrink: 1, fontWeight: '600', textDecorationLine: 'underline', color: greys.ink },
  disclosure: { marginTop: 7, textAlign: 'center', color: greys.muted },
  readMore: { textDecorationLine: 'underline', color: greys.muted },
});
