import { memo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { DealSlide } from '@/components/deal-slide/DealSlide';
import { TOP_DEALS_SLIDE_CONFIG } from '@/components/deal-slide/dealSlideProps';
import type { SeedImageGate } from '@/components/deal-slide/seedImageGate';
import { Box } from '@/components/design-system/Box';
import { useStableHandler } from '@/hooks/useStableHandler';
import { isFoodDeal } from '@korvanta/utils/deals/foodDeals';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { getColourOptions } from '@korvanta/utils/deals/variantOptions';

import type { SlideActions } from './useSlideActions';
import type { FunnelItem } from '../feed/funnelItems';

interface FunnelDealSlideProps {
  item: FunnelItem;
  index: number;
  itemHeight: number;
  actions: SlideActions;
  isSharing: boolean;
  isLoadingVariants: boolean;
  seedImageGate: SeedImageGate;
  onVariantSelect: (index: number, variant: ProductDeal) => void;
  /** Absent on a page that offers nothing related. */
  onBrowseRelated?: (deal: ProductDeal, index: number) => void;
}

const HEADER_HEIGHT = 48;
/** Its instructions are longer than a screen. */
const FOOD_DEAL = { enableScrollView: true, imageHeight: 280 };

/** One page of the pager, below the floating header. */
export const FunnelDealSlide = memo(function FunnelDealSlide({
  item,
  index,
  actions,
  ...props
}: FunnelDealSlideProps) {
  const { deal, origin } = item;
  const t = useTranslations('components.deals.dealFunnel');
  const insets = useSafeAreaInsets();
  const colourCount = getColourOptions(deal).length;
  const viewDeal = useStableHandler(() => actions.onViewDeal(deal, origin));
  const browseRelated = useStableHandler(() => props.onBrowseRelated?.(deal, index));

  return (
    <Box style={{ height: props.itemHeight, paddingTop: Math.max(insets.top, 12) + HEADER_HEIGHT }}>
      <DealSlide
        {...TOP_DEALS_SLIDE_CONFIG}
        {...(isFoodDeal(deal) && FOOD_DEAL)}
        deal={deal}
        variants={deal.variants}
        context={origin === 'seed' ? 'reel' : 'carousel'}
        titleBelowImage={origin === 'seed'}
        bottomContentInset={Math.max(insets.bottom, 12)}
        isLoadingVariants={props.isLoadingVariants}
        isGeneratingShareLink={props.isSharing}
        seedImageGate={props.seedImageGate}
        deferCarouselImages={index > 0}
        browseRelatedLabel={
          colourCount > 0 ? t('variantsAvailable', { count: colourCount }) : t('moreLikeThis')
        }
        onBrowseRelated={props.onBrowseRelated && browseRelated}
        onVariantSelect={(variant) => props.onVariantSelect(index, variant)}
        onViewDeal={viewDeal}
        onShare={() => actions.onShare(deal)}
        onReport={() => actions.onReport(deal)}
        onComments={() => actions.onComments(deal)}
        onCopyCode={(code) => actions.onCopyCode(deal, code)}
        getAnalyticsSource={actions.getAnalyticsSource}
        getAnalyticsSourcePathBreakdown={actions.getAnalyticsSourcePathBreakdown}
      />
    </Box>
  );
});
