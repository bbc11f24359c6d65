import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { PixelRatio, View } from 'react-native';

import {
  DealCommentsSheet,
  type DealCommentsSheetHandle,
} from '@/components/deal-comments/DealCommentsSheet';
import { dismissCopyFailure } from '@/components/deal-handoff/copyPromoCode';
import { PromoCodeFlow, type PromoCodeFlowHandle } from '@/components/deal-handoff/PromoCodeFlow';
import { createSeedImageGate } from '@/components/deal-slide/seedImageGate';
import { PagedList, type PagedListHandle } from '@/components/design-system/PagedList';
import { getAndroidPagedItemHeight } from '@/components/top-deals/paging';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useIsFootTaken } from '@/hooks/useFootTaken';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { useStableHandler } from '@/hooks/useStableHandler';
import { asItArrives, coverPlace } from '@/lib/navigation/doublePress';
import { isSameProduct } from '@korvanta/utils/deals/dealKeys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { FunnelDealSlide } from './FunnelDealSlide';
import { useSlideActions } from './useSlideActions';
import type { FunnelItem, FunnelOrigin } from '../feed/funnelItems';
import { FunnelMoreSheet, type FunnelMoreSheetHandle } from '../FunnelMoreSheet';
import type { useFunnelFeed } from '../useFunnelFeed';

interface FunnelPagerProps {
  feed: ReturnType<typeof useFunnelFeed>;
  pageHeight: number;
  entryPath: string[];
  collectionSlug?: string;
  offersRelated: boolean;
  onOriginChange: (origin: FunnelOrigin) => void;
}

/** The next page is asked for before the list would draw from it. */
const SLIDES_AHEAD = 3;

/** The slides, one for each swipe, and the sheets that they open. */
export function FunnelPager({
  feed,
  pageHeight,
  entryPath,
  collectionSlug,
  offersRelated,
  onOriginChange,
}: FunnelPagerProps) {
  const { items, loadingVariantHashes, swapDeal } = feed;
  const { track } = useAnalytics();
  const animated = !useReducedMotion();
  const list = useRef<PagedListHandle>(null);
  const codeFlow = useRef<PromoCodeFlowHandle>(null);
  const comments = useRef<DealCommentsSheetHandle>(null);
  const moreSheet = useRef<FunnelMoreSheetHandle>(null);
  const activeIndex = useRef(0);
  const navigation = useNavigation<{ isFocused(): boolean; setParams(params: object): void }>();
  const namedHash = useRef(useLocalSearchParams<{ shown?: string }>().shown ?? items[0]?.deal.deal_hash);
  const [gate] = useState(createSeedImageGate);
  const { actions, isSharing } = useSlideActions(entryPath, collectionSlug, codeFlow, comments);
  const fittingHeight = getAndroidPagedItemHeight(pageHeight, PixelRatio.get());
  const [{ itemHeight, firstIndex }, setPaging] = useState({ itemHeight: fittingHeight, firstIndex: 0 });

  useEffect(() => gate.start(), [gate]);

  // On a busy phone the slides come well after their page, and "View on Amazon" can stand where the card was.
  useLayoutEffect(() => asItArrives(coverPlace), []);

  // A window that is turned or resized gets a new list, which opens on the same deal. An open sheet or picture
  // viewer belongs to a slide of the old one, which therefore stays until it is closed.
  const isCovered = useIsFootTaken();
  useEffect(() => {
    if (fittingHeight === itemHeight || isCovered) return;
    const firstIndex = activeIndex.current;
    const frame = requestAnimationFrame(() => setPaging({ itemHeight: fittingHeight, firstIndex }));
    return () => cancelAnimationFrame(frame);
  }, [fittingHeight, itemHeight, isCovered]);

  function loadAhead() {
    if (activeIndex.current >= items.length - 1 - SLIDES_AHEAD) void feed.loadMore();
  }

  function beginDrag() {
    gate.release();
    loadAhead();
  }

  /**
   * So that a reload, a copied address and the way back from a shop lead to the deal on screen. One without a hash leaves
   * the name that stands there: an address without any is a link's.
   */
  function nameInAddress(deal?: ProductDeal) {
    const shown = deal?.deal_hash;
    if (!shown || shown === namedHash.current || !navigation.isFocused()) return;
    namedHash.current = shown;
    navigation.setParams({ shown });
  }

  const followVisible = useStableHandler((item: FunnelItem, index: number) => {
    if (index > 0) gate.release();
    if (index !== activeIndex.current) dismissCopyFailure();
    // The slides have just opened. After a change of filters, the address still names one of those before.
    else nameInAddress(item.deal);
    activeIndex.current = index;
    feed.trackActiveIndex(index);
    loadAhead();
    onOriginChange(item.origin);
    const { asin, deal_hash } = item.deal;
    track('viewed_funnel_item', { position: index, origin: item.origin, deal: { asin, deal_hash } });
  });

  const browseRelated = useStableHandler((deal: ProductDeal, index: number) =>
    moreSheet.current?.present(deal, index),
  );

  const chooseVariant = useStableHandler((index: number, variant: ProductDeal) => {
    swapDeal(index, variant);
    nameInAddress(variant);
  });

  function goToSimilar(deal: ProductDeal) {
    const known = items.findIndex((item) => isSameProduct(item.deal, deal));
    const index = known >= 0 ? known : activeIndex.current + 1;
    if (known < 0) feed.insertAfter(activeIndex.current, deal, 'similar');
    // On the next frame, when the list holds all its slides.
    requestAnimationFrame(() => list.current?.scrollToOffset({ offset: index * itemHeight, animated }));
  }

  return (
    <>
      {/* On the last slide a swipe moves nothing, and a browser reports no drag. */}
      <View onTouchEnd={loadAhead} style={{ height: itemHeight }}>
        <PagedList
          key={itemHeight}
          ref={list}
          items={items}
          pageHeight={itemHeight}
          firstPage={firstIndex}
          renderPage={(item, index) => (
            <FunnelDealSlide
              item={item}
              index={index}
              itemHeight={itemHeight}
              actions={actions}
              isSharing={isSharing}
              isLoadingVariants={loadingVariantHashes.has(item.deal.deal_hash ?? '')}
              seedImageGate={gate}
              onVariantSelect={chooseVariant}
              onBrowseRelated={offersRelated ? browseRelated : undefined}
            />
          )}
          visibleShare={0.6}
          onPageChange={followVisible}
          onScrollBeginDrag={beginDrag}
          onMomentumScrollEnd={() => nameInAddress(items[activeIndex.current]?.deal)}
          testID="deal-funnel-pager"
        />
      </View>
      <PromoCodeFlow
        ref={codeFlow}
        onViewDeal={(deal) =>
          actions.onViewDeal(deal, items.find((item) => isSameProduct(item.deal, deal))?.origin)
        }
      />
      <DealCommentsSheet ref={comments} />
      <FunnelMoreSheet
        ref={moreSheet}
        slides={items}
        onVariantSelect={chooseVariant}
        onSimilarSelect={goToSimilar}
      />
    </>
  );
}
