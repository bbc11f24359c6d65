import { memo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { DealSlide } from '@/components/deal-slide/DealSlide';
import { TOP_DEALS_SLIDE_CONFIG } from '@/components/deal-slide/dealSlideProps';
import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';
import { tints } from '@/components/design-system/tints';
import { useStableHandler } from '@/hooks/useStableHandler';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { useTopDealsLayoutDebug } from '@/stores/dev-settings-store';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { TOP_DEALS_LAYOUT_DEBUG_COLORS } from './constants';

export interface TopDealHandlers {
  /** The button is busy until what this returns has settled. */
  onViewDeal: (deal: ProductDeal, way: { sourcePathBreakdown: string[] }) => unknown;
  onShare: (deal: ProductDeal) => unknown;
  onReport: (deal: ProductDeal) => void;
  onComments: (deal: ProductDeal) => void;
  /** The code is on the clipboard by then. */
  onCopyPromo: (deal: ProductDeal, code: string) => void;
  onBrowseRelated: (deal: ProductDeal, dealIndex: number) => void;
}

/** What admins see on a deal. */
export interface TopDealMarkers {
  showSponsoredBadge?: boolean;
  showTop50Frequency?: boolean;
  showExploreSourceBadge?: boolean;
}

interface ProductItemProps extends TopDealHandlers, TopDealMarkers {
  deal: ProductDeal;
  dealIndex?: number;
  itemHeight: number;
  collectionSlug: string;
  analyticsSource: string;
}

/** One deal of the top tab. */
export const ProductItem = memo(function ProductItem(props: ProductItemProps) {
  const { deal, dealIndex = 0, collectionSlug, analyticsSource } = props;
  const t = useTranslations('components.top.productItem');
  const showsEdges = useTopDealsLayoutDebug();
  // A second press can come before the busy state is drawn.
  const shareRunning = useRef(false);
  const [sharedDeal, setSharedDeal] = useState<ProductDeal>();
  const getPath = useStableHandler(() => [analyticsSource, collectionSlug]);
  const getSource = useStableHandler(() => analyticsSource);
  const viewDeal = useStableHandler(() => props.onViewDeal(deal, { sourcePathBreakdown: getPath() }));
  const browseRelated = useStableHandler(() => props.onBrowseRelated(deal, dealIndex));

  async function share() {
    if (shareRunning.current) return;
    shareRunning.current = true;
    setSharedDeal(deal);
    try {
      await props.onShare(deal);
    } catch (error) {
      logger.error({ context: LOG_CONTEXTS.UI }, 'Error sharing deal:', error);
    }
    shareRunning.current = false;
    setSharedDeal(undefined);
  }

  return (
    <Box style={{ height: props.itemHeight }}>
      <DealSlide
        {...TOP_DEALS_SLIDE_CONFIG}
        deal={deal}
        collectionSlug={collectionSlug}
        isGeneratingShareLink={sharedDeal === deal}
        showSponsoredBadge={props.showSponsoredBadge}
        showTop50Frequency={props.showTop50Frequency}
        onViewDeal={viewDeal}
        onShare={share}
        onReport={() => props.onReport(deal)}
        onComments={() => props.onComments(deal)}
        onCopyCode={(code) => props.onCopyPromo(deal, code)}
        onBrowseRelated={browseRelated}
        getAnalyticsSource={getSource}
        getAnalyticsSourcePathBreakdown={getPath}
        surveyNamesShopper
      />
      {props.showExploreSourceBadge && (
        <AppText size={11} style={styles.explore}>
          {t('exploreSourceBadge')}
        </AppText>
      )}
      {showsEdges && <Box style={styles.edges} />}
    </Box>
  );
});

const styles = StyleSheet.create({
  explore: {
    position: 'absolute',
    top: 6,
    right: 6,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 6,
    backgroundColor: tints.deepOrange,
    fontWeight: '700',
    color: '#FFFFFF',
    pointerEvents: 'none',
  },
  edges: {
    ...StyleSheet.absoluteFill,
    borderTopWidth: 3,
    borderBottomWidth: 3,
    borderTopColor: TOP_DEALS_LAYOUT_DEBUG_COLORS.itemTop,
    borderBottomColor: TOP_DEALS_LAYOUT_DEBUG_COLORS.itemBottom,
    pointerEvents: 'none',
  },
});
